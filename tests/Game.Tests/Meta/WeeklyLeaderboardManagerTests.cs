using Engine.Testing;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.Levels;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Tests.Config;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Meta;

public sealed class WeeklyLeaderboardManagerTests
{
    private static readonly LevelOutcome[] s_ends =
    [
        LevelOutcome.Win, LevelOutcome.Win, LevelOutcome.ShuffleFailed, LevelOutcome.Win, LevelOutcome.Exit, LevelOutcome.Win,
    ];

    /// <summary>Leaving a level counts as a loss, although no loss is reported.</summary>
    [Fact]
    public void Only_a_loss_ends_the_streak()
    {
        using var stage = new TestStage();
        var player = new FakePlayer();
        var time = new TimeManager();
        WeeklyLeaderboardManager weekly = Create(player, time);
        Assert.Equal((WeeklyLeaderboardStatus.OutOfBounds, 0), (weekly.Status, weekly.TryAddWeeklyTrophy(1)));

        player.WeeklyLeaderboardState.EndTimeOfLastJoinedPeriod = (time.CurrentTimeStamp() + 60) * 1000;
        int[] worth = [.. s_ends.Select(end => Play(weekly, end))];
        Assert.Equal([1, 2, 2, 5, 1, 1], worth);
        Assert.Equal(3, weekly.TryAddWeeklyTrophy(3));

        stage.Run(61);
        Assert.Equal(WeeklyLeaderboardStatus.Ended, weekly.Status);
    }

    private static int Play(WeeklyLeaderboardManager weekly, LevelOutcome end)
    {
        weekly.ProcessOnFirstMove();
        if (end == LevelOutcome.Win)
            weekly.DecrementFailedAttempt();
        else if (end == LevelOutcome.ShuffleFailed)
            weekly.ProcessOnShuffleFailed();

        return weekly.GetScoreMultiplier(includeCurrentAttempt: false);
    }

    private static WeeklyLeaderboardManager Create(FakePlayer player, TimeManager time)
    {
        var weekly = new WeeklyLeaderboardManager();
        var row = new WeeklyLeaderboardConfigT
        {
            Uid = "default",
            ScoreMultiplier = [new() { Key = 3, Value = 5 }, new() { Key = 2, Value = 2 }, new() { Key = 1, Value = 1 }],
        };
        var context = new EngineContext();
        context.AddServiceToRegister(StandIn.For<IEventDispatcher>());
        context.AddServiceToRegister(StandIn.For<ICalendar>());
        context.AddServiceToRegister<IConfig>(
            ConfigTables.Of(ConfigTables.Table<WeeklyLeaderboardConfig, WeeklyLeaderboardConfigT>(row)));
        context.AddServiceToRegister<IPlayerManager>(player);
        context.AddServiceToRegister(time);
        context.AddServiceToRegister<ILockManager>(new FakeLocks());
        context.RegisterContext(null);
        weekly.Init(context);
        return weekly;
    }
}
