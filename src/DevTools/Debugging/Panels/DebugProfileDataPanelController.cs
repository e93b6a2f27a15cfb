/*
 * Lists fields of the account's profile as pairs of heading and label. The values are read once in
 * OnInit, and nothing here refreshes them, so a later change to the profile shows up when the
 * panel is built again.
 */
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Player;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Shows the account's profile as it was when the panel opened.</summary>
internal sealed class DebugProfileDataPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        Profile profile = Resolve<IAccountManager>().Profile;
        Add("Name", profile.Name);
        Add("Email", profile.Email);
        Add("Provided email", profile.ProvidedEmail);
        Add("Phone", profile.PhoneNumber);
        Add("Country", profile.Country);
        Add("Highest level", profile.HighestPassedLevelId);
        Add("Last unlocked location", profile.LastUnlockedLocationId);
        Add("Trophies", $"{profile.Trophies}");

        // A null value becomes an empty label, so its heading stays visible and the gap can be
        // seen.
        void Add(string name, string? value)
        {
            DebugRows line = rows.Line();
            line.Heading(name);
            line.Label(value ?? "");
        }
    }
}
