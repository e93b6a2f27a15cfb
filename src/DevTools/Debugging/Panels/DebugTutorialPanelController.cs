/*
 * Builds two toggles that start from the flags read from PlayerProfileLocal and pass each later
 * switch straight to the matching setter, so the panel itself holds no state.
 */
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Player;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Switches tutorials and story dialogs on and off.</summary>
internal sealed class DebugTutorialPanelController : DebugPanelController
{
    protected override void OnInit(DebugRows rows)
    {
        rows.Toggle("Play tutorials", PlayerProfileLocal.IsTutorialEnabled(), PlayerProfileLocal.SetTutorialEnabled);
        rows.Toggle("Play the narrative", PlayerProfileLocal.IsNarrativeEnabled(), PlayerProfileLocal.SetNarrativeEnabled);
    }
}
