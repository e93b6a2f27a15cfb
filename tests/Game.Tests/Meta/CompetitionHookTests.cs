/*
 * Plays a level from setup to its end through the match-3 hooks of a competition event and checks
 * what the event is told, and in which order. The hooks come from GameEventMatch3ManagerFactory,
 * and Cup is the event behind them, writing a word to Calls for each notification. Finish turns
 * the LevelEnd of a row into the matching hook call. The words joined by spaces are then compared
 * as one string, so a missing, extra or misplaced call fails the test.
 */
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Meta;

public sealed class CompetitionHookTests
{
    /// <summary>What is at stake comes back before the result counts.</summary>
    [Theory]
    [InlineData(LevelEnd.Won, "attempt set-aside restore won +6 submit")]
    [InlineData(LevelEnd.Lost, "attempt set-aside restore reset submit")]
    [InlineData(LevelEnd.Left, "attempt set-aside restore reset")]
    [InlineData(LevelEnd.Stuck, "attempt set-aside restore uncounted")]
    public void An_event_hears_how_a_level_ends(LevelEnd end, string calls)
    {
        using var stage = new TestStage();
        var cup = new Cup();
        // The same Cup is given both inside the list and alone, so whichever way the event is
        // asked for, the calls land in one log.
        IGameEventManager events = StandIn.For<IGameEventManager>(new List<GameEventBase> { cup }, cup, true);
        GameEventMatch3ManagersCollection managers =
            GameEventMatch3ManagerFactory.CreateManagersCollection(events, ScreenType.LevelScreen);
        var context = new EngineContext();
        context.AddServiceToRegister(events);
        context.AddServiceToRegister(managers);
        context.RegisterContext(null);

        // The hooks run in the order of a real level: setup, first move, scores put at stake,
        // points collected, end. Moving the score after the end would leave nothing to multiply
        // for a win.
        managers.ForEveryManager(static manager => manager.Setup(StandIn.For<ILevel>()));
        managers.ForEveryManager(static manager => manager.ProcessOnFirstMove());
        Assert.True(managers.IsAnyManager(static manager => manager.MakeScoresPenalizable()));
        // Three points are collected and Cup doubles them, which is where the +6 in the row for a
        // win comes from. In the other rows no score is added to the event.
        managers.ForEveryManager(static manager => manager.AddGameEventScore(3));
        managers.ForEveryManager(manager => Finish(manager, end));

        Assert.Equal(calls, string.Join(' ', cup.Calls));
        // Whatever the ending, the manager must drop its collected points, or they could count
        // again.
        Assert.Equal(0, managers.GetFirstManager(static _ => true)!.CollectedScores);
    }

    /// <summary>
    /// Stuck takes the default arm, so a value added to LevelEnd would silently be treated as a
    /// failed shuffle until it gets its own arm.
    /// </summary>
    private static void Finish(IGameEventMatch3Manager manager, LevelEnd end)
    {
        Action finish = end switch
        {
            LevelEnd.Won => manager.ProcessOnLevelWin,
            LevelEnd.Lost => manager.ProcessOnLevelLose,
            LevelEnd.Left => manager.ProcessOnExit,
            _ => manager.ProcessOnShuffleFailed,
        };
        finish();
    }

    public enum LevelEnd
    {
        Won,
        Lost,
        Left,
        Stuck,
    }

    private sealed class Cup : CompetitionGameEvent
    {
        /// <summary>
        /// The log is the sole result that the test reads from Cup. Its words must stay free of
        /// spaces to keep the joined string unambiguous.
        /// </summary>
        public List<string> Calls { get; } = [];

        public override string Uid => "cup";

        public override string ShortNameText => "Cup";

        public override GameEventStatus Status => GameEventStatus.Active;

        public override IReadOnlyList<LeaderboardItem>? CachedOpponents => null;

        public override bool IntroductionAlreadyShown => true;

        public override bool IsReadyToQualify => true;

        public override bool IsQualifiedToJoin => true;

        public override bool IsQualificationRewardCollected => true;

        public override bool IsUpdatingDataNow => false;

        public override bool ShouldAutoSubmit => true;

        public override int ScoreThatWouldBeLost => 0;

        public override bool IsMultiplierScoreStreakActive() => true;

        /// <summary>
        /// Any factor other than 1 would show that the multiplier is applied; with 2, the 3
        /// collected points arrive in AddScore as 6.
        /// </summary>
        public override int GetScoreMultiplier(bool includeCurrentAttempt) => 2;

        public override void IncrementFailedAttempt() => Calls.Add("attempt");

        /// <summary>
        /// The flag separates two endings that both take back the failed attempt: a win logs "won",
        /// a failed shuffle "uncounted". After a loss or an exit this is not called, so the attempt
        /// stays counted.
        /// </summary>
        public override void DecrementFailedAttempt(bool isShuffleFailed) => Calls.Add(isShuffleFailed ? "uncounted" : "won");

        public override void CachePenalizablePart() => Calls.Add("set-aside");

        public override void RestorePenalizablePart() => Calls.Add("restore");

        public override void AddScore(int amount, bool append) => Calls.Add($"+{amount}");

        public override void SubmitCurrentScore() => Calls.Add("submit");

        /// <summary>
        /// Expected after a loss and after leaving, but just the loss is followed by a submit.
        /// </summary>
        public override bool TryResetScore()
        {
            Calls.Add("reset");
            return true;
        }

        /// <summary>
        /// No expected string contains "time", "special" or "known", so a call to this method or
        /// the two below fails the test.
        /// </summary>
        public override void TryCompleteRelativeEvent() => Calls.Add("time");

        public override void TryProcessSpecialEvent() => Calls.Add("special");

        public override void MarkIntroDone() => Calls.Add("known");
    }
}
