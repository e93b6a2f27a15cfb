using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Levels.SideMap;

// What a round changes: the event and what counts everywhere, never the progress on the main map.
public sealed partial class SideMapEventLevelController
{
    protected override void OnFirstMove() => CountAttempt(isForRaces: false);

    protected override void BookWin(ILevel level, int stageBefore)
    {
        int stage = level.Stage;
        TellWon(level);
        PayRewards(level, stage);
        WinOtherEvents();
        ButlerGiftManager.IncrementStreak();
        CanSendChallenge = ChallengeTriviaManager.ProcessOnLevelWin(level, (Stage)stage);
        SdbManager.ProcessOnLevelWin(level, stage);
        CountForTheWeek();
        ScoreEvents(level, stage);
        GameEventM3ManagerCollection.ForEveryManager(static manager =>
            (manager.ActiveGameEvent as CompetitionGameEvent)?.TryCompleteRelativeEvent());
        ScoreEndOfContent(level, stage);
        EndStreakOfLosses(_playerManager!.Player!);
    }

    /// <summary>The attempt does not count; for the events it was never played.</summary>
    protected override void BookFailedShuffle(ILevel level)
    {
        GiveLifeBack();
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnExit());
        RaceEventMatch3Manager?.ProcessOnShuffleFailed();
        ButlerGiftManager.ProcessOnShuffleFailed();
        SdbManager.ProcessOnShuffleFailed();
    }

    protected override void BookLoss(ILevel level)
    {
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnLevelLose());
        LoseOtherEvents();
        _playerManager!.Player!.ResetWinStreak();
        _livesManager.AddLossToStreak();
        ButlerGiftManager.ResetStreak();
        SdbManager.ProcessOnLevelLose(isStartedLevelPlay: true);
        level.LoseLevel(Config!);
    }

    protected override void PassOnResult(ILevel level, LevelOutcome outcome)
    {
        // What listens to results counts the levels of the main map. The event's own map is told when the level ends.
    }

    private void CountForTheWeek()
    {
        if (IsStartedLevelPlay)
            WeeklyLeaderboardManager.DecrementFailedAttempt();

        int trophies = WeeklyLeaderboardManager.IsMultiplierScoreStreakActive()
            ? WeeklyLeaderboardManager.GetScoreMultiplier(includeCurrentAttempt: false)
            : 1;
        if (WeeklyLeaderboardManager.TryAddWeeklyTrophy(trophies) > 0)
            WeeklyLeaderboardManager.TrySubmitToWeeklyLeaderboard();
    }

    /// <summary>
    /// Every won level counts there. The event's manager has counted the attempt already: a second time would make one win two
    /// in a row.
    /// </summary>
    private void ScoreEndOfContent(ILevel level, int stage)
    {
        if (CurrentEvent is not { Status: GameEventStatus.Active, GameplayType: GameEventGameplayType.EndOfContent } gameEvent)
            return;

        int score = gameEvent.IsMultiplierScoreStreakActive() ? gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) : 1;
        gameEvent.AddScore(score, append: true);
        if (gameEvent.ShouldAutoSubmit)
            gameEvent.SubmitCurrentScore();

        ShowEventScore(level, stage, gameEvent.Uid, GameEventGameplayType.EndOfContent, score);
    }
}
