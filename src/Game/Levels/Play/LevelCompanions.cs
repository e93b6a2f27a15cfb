using Tilewind.App.Contexts;
using Tilewind.Levels.Stakes;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play;

/// <summary>The events, races and streaks that follow the attempts at a level, in the order in which they hear of them.</summary>
public sealed class LevelCompanions
{
    private readonly List<ILevelCompanion> _others = [];

    /// <param name="context">The services of the level screen.</param>
    /// <param name="areRacesIncluded">Whether races, royales and team events count the level.</param>
    public LevelCompanions(IContext context, bool areRacesIncluded)
    {
        AddEvents(context);
        RaceEventMatch3Manager = GameEventMatch3ManagerFactory.CreateRaceEventManager(context.Resolve<IRaceEventManager>());
        RoyaleEventMatch3Manager = GameEventMatch3ManagerFactory.CreateRoyaleEventManager(
            context.Resolve<IRoyaleEventManager>());
        TeamCoopEventMatch3Manager = GameEventMatch3ManagerFactory.CreateTeamCoopEventMatch3Manager(
            context.Resolve<ITeamEventManager>());
        ButlerGiftManager = context.Resolve<IButlerGiftManager>();
        ChallengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
        SdbManager = context.Resolve<SdbManager>();
        WeeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
        if (areRacesIncluded)
            _others.AddRange([RaceEventMatch3Manager, RoyaleEventMatch3Manager, TeamCoopEventMatch3Manager]);

        _others.AddRange([ButlerGiftManager, ChallengeTriviaManager, SdbManager, WeeklyLeaderboardManager]);
    }

    public GameEventMatch3ManagersCollection GameEventM3ManagerCollection { get; } = new();

    public IRaceEventMatch3Manager RaceEventMatch3Manager { get; }

    public IRoyaleEventMatch3Manager RoyaleEventMatch3Manager { get; }

    public ITeamCoopEventMatch3Manager TeamCoopEventMatch3Manager { get; }

    public IButlerGiftManager ButlerGiftManager { get; }

    public ChallengeTriviaManager ChallengeTriviaManager { get; }

    public SdbManager SdbManager { get; }

    public WeeklyLeaderboardManager WeeklyLeaderboardManager { get; }

    /// <summary>What a loss would take, in the order of its kinds. The life is up to the attempt.</summary>
    public IEnumerable<LevelStake> Stakes =>
        All.SelectMany(static companion => companion.Stakes).OrderBy(static stake => stake.Kind);

    public IEnumerable<ILevelCompanion> All => [.. GameEventM3ManagerCollection, .. _others];

    /// <summary>All but the timed events. Those hear of a win only when its rewards are paid, with their scores.</summary>
    public IReadOnlyList<ILevelCompanion> Others => _others;

    /// <summary>Replaces the timed events by those that run now.</summary>
    /// <param name="context">The services of the level.</param>
    public void FindEvents(IContext context)
    {
        GameEventM3ManagerCollection.Clear();
        AddEvents(context);
        GameEventM3ManagerCollection.InitializeByContext(context);
    }

    /// <summary>Adds the managers that the board and its panels work with.</summary>
    public void Register(Match3LevelContext context)
    {
        context.AddServiceToRegisterOverride(GameEventM3ManagerCollection);
        context.AddServiceToRegisterOverride(RaceEventMatch3Manager);
        context.AddServiceToRegisterOverride(RoyaleEventMatch3Manager);
        context.AddServiceToRegisterOverride(TeamCoopEventMatch3Manager);
    }

    /// <summary>Puts all scores at stake, and returns whether there are any.</summary>
    public bool MakeScoresPenalizable()
    {
        bool isAnything = false;
        foreach (ILevelCompanion companion in All)
            isAnything |= companion.MakeScoresPenalizable();

        return isAnything;
    }

    private void AddEvents(IContext context) => GameEventMatch3ManagerFactory.AddManagers(
        GameEventM3ManagerCollection,
        context.Resolve<IGameEventManager>(),
        context.Resolve<IScreensManager>().GetCurrentScreenType());
}
