using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Tables.Values;
using Tilewind.Player;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>Endless rounds for those who have won every level of the main map. Its first place counts as a league won.</summary>
public class EndOfContentGameEvent(
    GameEventConfig eventConfig,
    IContext context,
    IGlobalGameEventDataProvider dataProvider,
    IGlobalGameEventChangesNotifier changeNotifier) : SideMapGameEvent(eventConfig, context, dataProvider, changeNotifier)
{
    private readonly ILocationManager _locationManager = context.Resolve<ILocationManager>();

    public override GameEventGameplayType GameplayType => GameEventGameplayType.EndOfContent;

    /// <summary>The level button introduces the event, so it does not announce its start.</summary>
    public override bool ShouldShowIntroduction => false;

    public override bool ShouldEndAnnouncementBeAutoShown => IsEnded;

    public override bool ShouldAutoShowInfo => false;

    public override bool IsReadyToRelease() =>
        IsEnded ? !(IntroductionAlreadyShown && IsReadyToQualify) : base.IsReadyToRelease();

    public override bool AvailableForHighestPassedLevel() =>
        base.AvailableForHighestPassedLevel() || _locationManager.MainProgressionLocation.IsCompleted;

    protected override Dictionary<string, int>? ClaimPlace()
    {
        if (Leaderboard.GetOwnSubmittedPlace() == 1 && PlayerManager.Player?.PlayerDO.Stats is { } stats)
            AccountManager.Profile.LeaguesWon = ++stats.LeaguesWon;
        return base.ClaimPlace();
    }
}
