/*
 * Puts a made-up league event with levels of the test's choice into a running game. `Start` adds a
 * config under a new uid, then an active state under the same uid, and then makes the event and
 * hands it to the manager. After that the test steers it through `TimeLeft` and `SetStatus`, since
 * the overrides leave fetching, showing itself and changes of status out.
 */
using Engine.Scene;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Config.Resolvers;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Tests.Config;

namespace Tilewind.Desktop.Tests;

/// <summary>An event with a map of its own, which is running when it is made and has no league group.</summary>
internal sealed class IslandEvent : EndOfContentGameEvent
{
    private readonly string[] _levels;

    private IslandEvent(GameEventConfig row, IContext context, GameEventManager manager, string[] levels)
        : base(row, context, manager, manager) => _levels = levels;

    public TimeSpan TimeLeft { get; set; } = TimeSpan.FromHours(5);

    public int WinsInARow => State!.MultiplierStreak;

    public override bool HasNoResources => true;

    public override bool CanFetchData => false;

    public override bool ShouldNeverAutoShow => true;

    /// <summary>
    /// Goes round the given levels: with three of them, round 4 plays index 4 % 3 = 1. At least one
    /// level is needed, as the remainder by zero throws.
    /// </summary>
    public override string? CurrentLevel => _levels[CurrentRound % _levels.Length];

    /// <summary>Adds the event to a game that shows its map.</summary>
    public static IslandEvent Start(GameRun game, int multiplier, params string[] levels)
    {
        var manager = (GameEventManager)game.Resolve<IGameEventManager>();

        // The digits drop out of the name of its pack, so it borrows the pictures of a real event.
        string uid = $"isles90{manager.GetEvents(static gameEvent => gameEvent is IslandEvent).Count()}";
        // The uid ends in the number of island events that are there already, so the first is
        // `isles900` and the next `isles901`, and their configs and states stay apart.
        IConfigResolver table = ConfigTables.Table<CompetitionGameEventConfig, CompetitionGameEventConfigT>(
            new CompetitionGameEventConfigT
            {
                Uid = uid,
                QualificationReward = "regular=1",
                FailureReward = "regular=1",
                LeagueRatiosFb = [new()],
            });
        ((Config.Config)game.Resolve<IConfig>()).AddConfig(table.GetName(), table, isUpdate: false);

        // Made before the event, so that it finds itself running and the player qualified.
        PBGameEventState state = manager.GameEventStateProxy.CreateGameEventState(uid)!;
        state.Status = (int)GameEventStatus.Active;
        state.CompetitiveState = new PBCompetitiveGameEventState { QualifiedToJoin = true };
        // A multiplier above 1 turns the score streak on; with 1 the value is still listed but the
        // streak is off.
        GameEventConfig row = SampleEvent.Pack(new GameEventConfigT
        {
            Uid = uid,
            DisplayName = "PASSPORT_LEAGUES_WON",
            ShortName = "PASSPORT_LEAGUES_WON",
            IsDoubleScoreStreakEnabled = multiplier > 1,
            ScoreMultiplierFb = [new() { Key = 0, Value = multiplier }],
        });
        var islands = new IslandEvent(row, new SceneObject("Services").Add<RootServices>().Found!, manager, levels);
        manager.AddEvent(islands);
        return islands;
    }

    public void SetStatus(GameEventStatus status) => State!.Status = (int)status;

    public override TimeSpan GetTimeLeft(string? text = null) => TimeLeft;

    public override void TryProcessState()
    {
        // The test sets the status.
    }
}
