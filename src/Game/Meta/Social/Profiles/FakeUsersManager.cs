using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Social.Profiles;

/// <summary>Made-up players, for screens that need more faces than there are.</summary>
public sealed class FakeUsersManager(IContext context)
{
    private const string NonLocalizedPrefix = "NL_";

    /// <summary>Reads the table as it is now. Rows without a name or an avatar are left out.</summary>
    public IEnumerable<UserPublicProfile> GetFakeUsersPublicProfiles()
    {
        if (context.Resolve<IConfig>().Get<FakeUsersConfig>() is not { } rows)
        {
            QzvDebug.LogError(LogCat.Social, "Fake users config dict is null");
            return [];
        }

        return rows.Values
            .Where(static row => !string.IsNullOrEmpty(row.AvatarUrl) && !string.IsNullOrEmpty(row.NameLoc))
            .Select(row => new UserPublicProfile(new Dictionary<string, object?>
            {
                ["avatar"] = row.AvatarUrl,
                ["uid"] = row.Uid,
                ["name"] = GetName(row.NameLoc),
                ["last_unlocked_location_id"] = row.LastUnlockedLocationId,
                ["highest_passed_level_id"] = row.HighestPassedLevelId,
            }));
    }

    /// <param name="key">A text id, or "NL_" and the name itself.</param>
    public string? GetName(string? key)
    {
        if (string.IsNullOrEmpty(key))
            return key;

        return key.StartsWith(NonLocalizedPrefix, StringComparison.Ordinal)
            ? key.Replace(NonLocalizedPrefix, "", StringComparison.Ordinal)
            : context.Resolve<ILocalizationManager>().getLocalizedText(key);
    }
}
