using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Trivia;
using Tilewind.Player.State;

namespace Tilewind.Player;

/// <summary>The player's state. Whoever changes it marks it as dirty at the <see cref="IPlayerManager"/>.</summary>
public partial interface IPlayer
{
    /// <summary>The record that is saved.</summary>
    PBPlayer PlayerDO { get; }

    IInventory Inventory { get; }

    IObjectivesProgress ObjectivesProgress { get; }

    ISocialInfo SocialInfo { get; }

    GameEventStateProxy GameEventStateProxy { get; }

    GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig> RaceEventStateProxy { get; }

    GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig> RoyaleEventStateProxy { get; }

    GenericEventStateProxy<PBTeamCoopEventState, TeamEventConfig> TeamEventStateProxy { get; }

    ChallengeTriviaStateProxy ChallengeTriviaStateProxy { get; }

    SdbStateProxy SdbStateProxy { get; }

    TeamDataCacheProxy TeamDataCacheProxy { get; }

    PassportInfo PassportInfo { get; }

    POIRewardsInfo POIRewardsInfo { get; }

    /// <summary>The count of wins was taken over from an older save just now.</summary>
    bool SdbMigrated { get; }

    /// <summary>Not saved.</summary>
    int DaysSinceLastVisit { get; set; }
}
