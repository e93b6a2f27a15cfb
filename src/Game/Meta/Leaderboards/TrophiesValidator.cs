/*
 * Recomputes a profile's trophy total from the saved level states. The constructor does the whole
 * job when its conditions hold, so creating an instance is the call; CalculateTrophies can also be
 * called directly and then skips those conditions.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;

namespace Tilewind.Meta.Leaderboards;

/// <summary>Counts the trophies again from the saved levels, if the profile has none or the caller insists.</summary>
public sealed class TrophiesValidator
{
    public TrophiesValidator(PBPlayer? playerDO, Profile? profile, int maxProgressionLevel, bool force)
    {
        // A profile with 12 trophies is recounted only with force, one with 0 either way.
        if (profile is not null && playerDO is not null && (profile.Trophies < 1 || force))
            CalculateTrophies(playerDO, profile, maxProgressionLevel);
    }

    public static void CalculateTrophies(PBPlayer? playerDO, Profile profile, int maxProgressionLevel)
    {
        // Missing input is logged and leaves the profile's trophies as they were.
        if (playerDO is null)
            QzvDebug.LogError(LogCat.General, "PlayerDO is null, couldn't calculate level tiers scores");
        else if (playerDO.LevelStates is null)
            QzvDebug.LogError(LogCat.General, "LevelStates weren't initialized in PLayerDO");
        else
            profile.SetTrophies(Profile.GetTrophiesBasedOnLevelStates(playerDO), maxProgressionLevel);
    }
}
