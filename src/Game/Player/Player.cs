using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Trivia;
using Tilewind.Player.State;

namespace Tilewind.Player;

/// <summary>Wraps a saved player's record and fills in its missing parts. It never saves by itself.</summary>
public partial class Player : IPlayer
{
    public Player(PBPlayer record)
    {
        PlayerDO = record;
        CompleteRecord(record);
        Inventory = new Inventory(record.Inventory!);
        ObjectivesProgress = new ObjectivesProgress(record.ObjectivesInProgress!);
        PassportInfo = new PassportInfo(record.PassportGameEventRecords!);
        SocialInfo = new SocialInfo(record.SocialData!);
        GameEventStateProxy = new GameEventStateProxy(record.GameEventStates!, record.GameEventPersistentState!);
        RaceEventStateProxy = new GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig>(record.RaceEventStates);
        RoyaleEventStateProxy = new GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig>(record.RoyaleEventStates);
        TeamEventStateProxy = new GenericEventStateProxy<PBTeamCoopEventState, TeamEventConfig>(record.TeamEventStates);
        TeamDataCacheProxy = new TeamDataCacheProxy(record.TeamDataCache!);
        POIRewardsInfo = new POIRewardsInfo(record);
        ChallengeTriviaStateProxy = new ChallengeTriviaStateProxy(record);
        SdbStateProxy = new SdbStateProxy(record);
    }

    public PBPlayer PlayerDO { get; }

    public IInventory Inventory { get; }

    public IObjectivesProgress ObjectivesProgress { get; set; }

    public ISocialInfo SocialInfo { get; }

    public GameEventStateProxy GameEventStateProxy { get; }

    public GenericEventStateProxy<PBRaceEventState, RaceGameEventConfig> RaceEventStateProxy { get; }

    public GenericEventStateProxy<PBRoyaleEventState, RoyaleGameEventConfig> RoyaleEventStateProxy { get; }

    public GenericEventStateProxy<PBTeamCoopEventState, TeamEventConfig> TeamEventStateProxy { get; }

    public ChallengeTriviaStateProxy ChallengeTriviaStateProxy { get; }

    public SdbStateProxy SdbStateProxy { get; }

    public TeamDataCacheProxy TeamDataCacheProxy { get; }

    public PassportInfo PassportInfo { get; }

    public POIRewardsInfo POIRewardsInfo { get; }

    public bool SdbMigrated { get; private set; }

    public int DaysSinceLastVisit { get; set; }
}
