/*
 * Books an attempt's result into lives, streaks, events, wallet and map progress, and then
 * publishes it. OnLevelResultPredicted is the gate: ResultReceived lets one result through per
 * attempt, and one of BookWin, BookWithoutPlay, BookFailedShuffle and BookLoss handles it. Predict
 * sends results that no move caused through the same gate. PassOnResult comes last because
 * SaveLastLevelPlayed stores NextStageReached and the level's stage, both of which BookWin may
 * have changed.
 */
using System.Globalization;
using Tilewind.App.Logging;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.Levels.Play.MainMap;

// Booking the result of an attempt, exactly once.
public partial class LevelController
{
    protected override void OnLevelResultPredicted(LevelResultPredicted message)
    {
        if (ResultReceived || _levelHolder.level is not { } level)
            return;

        // Set before any booking, so that a second prediction raised by a listener along the way
        // stops at the check above.
        ResultReceived = true;
        LevelOutcome outcome = message.Arg0;

        // Create the modal now, so that it is ready when the board has come to rest.
        if (outcome == LevelOutcome.Win)
            GetSuccessController();

        // Read before booking, since BookWin compares it with the stage that the level has after
        // WinLevel.
        int stageBefore = _locationManager.GetLevelStage(level.LevelUid);
        if (ProcessNonGameEventManagers)
            RoyaleEventMatch3Manager?.RestorePenalizableScore();

        // The order of the cases matters. A win counts even if no move started play, and a board
        // that gets stuck before the first move is booked as not played, so it never reaches
        // BookFailedShuffle.
        if (outcome == LevelOutcome.Win)
            BookWin(level, stageBefore);
        else if (!IsStartedLevelPlay)
            BookWithoutPlay(level);
        else if (outcome == LevelOutcome.ShuffleFailed)
            BookFailedShuffle(level);
        else
            BookLoss(level);

        PassOnResult(level, outcome);
    }

    /// <summary>Publishes the level's result to the rest of the game.</summary>
    protected virtual void PassOnResult(ILevel level, LevelOutcome outcome)
    {
        TellFinished(level, outcome);
        SaveLastLevelPlayed(outcome);
    }

    /// <summary>Books a result that was not caused by a move.</summary>
    private void Predict(LevelOutcome outcome, bool allowsRecording = false)
    {
        // Calls the handler directly rather than through the dispatcher, so the ResultReceived
        // check applies here as well.
        LevelResultPredicted message = new() { AllowRecording = allowsRecording };
        message.Set(outcome);
        OnLevelResultPredicted(message);
    }

    protected virtual void BookWin(ILevel level, int stageBefore)
    {
        // Listeners hear of the win before the level, the location or the player has changed.
        TellWon(level);
        IPlayer player = _playerManager!.Player!;
        level.WinLevel(_locationManager);
        _locationManager.MainProgressionLocation.IncWins();
        player.IncCurrentWinStreak();
        // Has to follow WinLevel. Going from stage 1 to 2 gives true; a replay that stays at 2
        // gives false.
        NextStageReached = stageBefore < level.Stage;
        WinOtherEvents();
        ButlerGiftManager.IncrementStreak();
        CanSendChallenge = ChallengeTriviaManager.ProcessOnLevelWin(level, (Stage)stageBefore);
        SdbManager.ProcessOnLevelWin(level, stageBefore);
        _locationManager.OnLevelPassed(level.Config.Uid, NextStageReached, level.GrindReplays, IsStartedLevelPlay);
        // Rewards and event scores are labelled with the stage that was played, not with the one
        // just reached.
        PayRewards(level, stageBefore);
        ScoreEvents(level, stageBefore);
        EndStreakOfLosses(player);
    }

    protected void TellWon(ILevel level)
    {
        LevelWonEvent won = _eventDispatcher.GetMessage<LevelWonEvent>();
        won.Set(level.GetNumPlayed());
        _eventDispatcher.TriggerEvent(won);
    }

    /// <summary>
    /// Handles the managers outside the game event collection. Levels that these events do not
    /// count leave them untouched, and a missing manager is skipped.
    /// </summary>
    protected void WinOtherEvents()
    {
        if (!ProcessNonGameEventManagers)
            return;

        RaceEventMatch3Manager?.ProcessOnLevelWin();
        RoyaleEventMatch3Manager?.ProcessOnLevelWin();
        TeamCoopEventMatch3Manager?.ProcessOnLevelWin();
    }

    protected void EndStreakOfLosses(IPlayer player)
    {
        // Before play has started there is no life to return.
        if (IsStartedLevelPlay)
            GiveLifeBack();

        player.TryIncrementFirstTryWinsCount();
        // Copied after the attempt to increment, so the profile matches the player's count whether
        // or not it grew.
        _accountManager.Profile.FirstTryWins = player.FirstTryWinsCount;
        _livesManager.ResetLossStreak();
    }

    /// <summary>
    /// Managers are told of an exit and not of a loss. The butler streak still ends, but the
    /// player's win streak, the location's losses and the lives manager's loss streak stay as they
    /// were.
    /// </summary>
    private void BookWithoutPlay(ILevel level)
    {
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnExit());
        if (ProcessNonGameEventManagers)
        {
            RaceEventMatch3Manager?.ProcessOnExit(isStartedLevelPlay: false);
            RoyaleEventMatch3Manager?.ProcessOnExit(isStartedLevelPlay: false);
            TeamCoopEventMatch3Manager?.ProcessOnExit(isStartedLevelPlay: false);
        }

        ButlerGiftManager.ResetStreak();
        SdbManager.ProcessOnLevelLose(isStartedLevelPlay: false);
        level.ExitWithoutPlaying();
    }

    /// <summary>
    /// Books a board that has no possible moves. That is not the player's fault, so the attempt does not count.
    /// </summary>
    protected virtual void BookFailedShuffle(ILevel level)
    {
        GiveLifeBack();
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnShuffleFailed());
        if (ProcessNonGameEventManagers)
            RaceEventMatch3Manager?.ProcessOnShuffleFailed();

        ButlerGiftManager.ProcessOnShuffleFailed();
        // Takes back the IncrementNumPlayed that RunGame made for this attempt.
        level.DecrementNumPlayed();
        SdbManager.ProcessOnShuffleFailed();
    }

    /// <summary>
    /// Unlike a win or a failed shuffle, this does not call GiveLifeBack, so a life taken for the
    /// attempt stays spent.
    /// </summary>
    protected virtual void BookLoss(ILevel level)
    {
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnLevelLose());
        LoseOtherEvents();
        _locationManager.MainProgressionLocation.IncLoses();
        _playerManager!.Player!.ResetWinStreak();
        ButlerGiftManager.ResetStreak();
        _livesManager.AddLossToStreak();
        SdbManager.ProcessOnLevelLose(isStartedLevelPlay: true);
        level.LoseLevel(Config!);
    }

    /// <summary>
    /// Mirrors WinOtherEvents, with the same switch and the same tolerance for missing managers.
    /// </summary>
    protected void LoseOtherEvents()
    {
        if (!ProcessNonGameEventManagers)
            return;

        RaceEventMatch3Manager?.ProcessOnLevelLose();
        RoyaleEventMatch3Manager?.ProcessOnLevelLose();
        TeamCoopEventMatch3Manager?.ProcessOnLevelLose();
    }

    /// <summary>Gives back the life that the attempt has cost, if any.</summary>
    protected void GiveLifeBack()
    {
        if (!HasCostLife)
            return;

        // Cleared first, so a second call for the same attempt returns above and no second life is
        // given.
        HasCostLife = false;
        // The cap on lives is ignored only if the attempt began with additional lives.
        _livesManager.AddLife(new LivesData { Hidden = true, IsIgnoreCap = IsStartedLevelWithAdditionalLives });
    }

    protected void PayRewards(ILevel level, int stage)
    {
        // The invariant culture keeps the analytics text the same whatever the device's language
        // is.
        string stageText = stage.ToString(CultureInfo.InvariantCulture);
        WalletTransactionController.MakeTransaction(new Transaction()
            .Earn(level.RewardsDictionary)
            .SetAnalyticsData(CurrencyFlow.Level.Name, level.LevelUid, stageText)
            .AddTag(TransactionTag.LevelReward));
    }

    /// <summary>Gives each event the score that the level earned for it.</summary>
    protected void ScoreEvents(ILevel level, int stage)
    {
        foreach (IGameEventMatch3Manager manager in GameEventM3ManagerCollection)
        {
            // The score is final only after this call. It and the event's id are then read before
            // ProcessOnLevelWin, which may change the manager's state.
            manager.FinalizeScore();
            int score = manager.CollectedScores;
            string eventUid = manager.ActiveGameEventUid;
            manager.ProcessOnLevelWin();
            // Skips only the icons: a manager with a score of 0 or without an event id has already
            // processed the win above.
            if (score <= 0 || string.IsNullOrEmpty(eventUid))
                continue;

            ShowEventScore(level, stage, eventUid, manager.GetGameplayType(), score);
        }
    }

    /// <summary>Schedules the flight of an event's icons. The event has been given the score already.</summary>
    protected void ShowEventScore(ILevel level, int stage, string eventUid, GameEventGameplayType gameplayType, int score) =>
        WalletTransactionController.MakeOnlyVisualTransaction(new Transaction()
            .AddTag(TransactionTag.LevelReward)
            .SetAnalyticsData(CurrencyFlow.Level.Name, level.LevelUid, stage.ToString(CultureInfo.InvariantCulture))
            .SetExtraData(eventUid)
            .Earn(InventoryItems.GetGameEventScoreUid(gameplayType), score));

    private void TellFinished(ILevel level, LevelOutcome outcome)
    {
        LevelFinishedEvent finished = _eventDispatcher.GetMessage<LevelFinishedEvent>();
        // The message carries the level, the win flag and the outcome, so all three are set before
        // it goes out. LevelPlayStateChanged follows it, once listeners know the result.
        finished.Set(level.Config.Uid);
        finished.isWin = outcome == LevelOutcome.Win;
        finished.outcome = outcome;
        _eventDispatcher.TriggerEvent(finished);
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<LevelPlayStateChanged>());
    }

    /// <summary>Stores the level's result for the map to present.</summary>
    private void SaveLastLevelPlayed(LevelOutcome outcome)
    {
        if (_levelHolder.level is not { } level)
        {
            QzvDebug.LogError(LogCat.Match3, "Curr level is null!");
            return;
        }

        // The level is read after booking. A win that moves it from stage 0 to 1 stores LevelStage
        // 1 and ProgressUpdate true.
        new LastLevelPlayedData
        {
            LastPlayedMarkerUid = level.Config.Uid,
            AnimationsBaseLevelUid = level.Config.Uid,
            LevelUid = level.Config.Uid,
            LevelStage = level.Stage,
            LevelOutcome = outcome,
            ProgressUpdate = NextStageReached,
            Location = level.Config.LocationUid,
            LevelNum = level.GetNum(Config!),
            LastScenePlayed = _playerManager!.Player?.CurrentEpisodeScene,
        }.Save();
    }
}
