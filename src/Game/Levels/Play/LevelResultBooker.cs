using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;

namespace Tilewind.Levels.Play;

/// <summary>Books what an attempt at a level changes for the player: progress, streaks, rewards and event scores.</summary>
/// <remarks>Everything is booked in one frame, so that a save holds all of it or nothing.</remarks>
public abstract class LevelResultBooker(IContext context, LevelCompanions companions)
{
    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();

    protected LevelCompanions Companions { get; } = companions;

    protected IPlayerManager PlayerManager { get; } = context.Resolve<IPlayerManager>();

    protected ILivesManager LivesManager { get; } = context.Resolve<ILivesManager>();

    protected IEventDispatcher EventDispatcher { get; } = context.Resolve<IEventDispatcher>();

    protected IConfig Config { get; } = context.Resolve<IConfig>();

    protected IWalletTransactionController WalletTransactionController { get; } =
        context.Resolve<IWalletManager>().TransactionController;

    /// <summary>Tells the companions of the first move.</summary>
    public virtual void BookFirstMove()
    {
        foreach (ILevelCompanion companion in Companions.All)
            companion.ProcessOnFirstMove();
    }

    /// <summary>Books the result of an attempt. Call it once for each.</summary>
    public virtual void Book(PlayAttempt attempt, ILevel level, LevelOutcome outcome)
    {
        if (outcome == LevelOutcome.Win)
            BookWin(attempt, level);
        else if (!attempt.IsStartedLevelPlay)
            BookWithoutPlay(level);
        else if (outcome == LevelOutcome.ShuffleFailed)
            BookFailedShuffle(attempt, level);
        else
            BookLoss(level);
    }

    /// <summary>Stores the level's result for the map to present.</summary>
    public void SaveLastLevelPlayed(PlayAttempt attempt, ILevel level, LevelOutcome outcome) => new LastLevelPlayedData
    {
        LastPlayedMarkerUid = level.Config.Uid,
        AnimationsBaseLevelUid = level.Config.Uid,
        LevelUid = level.Config.Uid,
        LevelStage = level.Stage,
        LevelOutcome = outcome,
        ProgressUpdate = attempt.NextStageReached,
        Location = level.Config.LocationUid,
        LevelNum = level.GetNum(Config),
        LastScenePlayed = PlayerManager.Player?.CurrentEpisodeScene,
    }.Save();

    protected abstract void BookWin(PlayAttempt attempt, ILevel level);

    /// <summary>
    /// Books a board that has no possible moves. That is not the player's fault, so the attempt does not count.
    /// </summary>
    protected virtual void BookFailedShuffle(PlayAttempt attempt, ILevel level)
    {
        attempt.GiveLifeBack();
        foreach (ILevelCompanion companion in Companions.All)
            companion.ProcessOnShuffleFailed();
    }

    protected virtual void BookLoss(ILevel level)
    {
        foreach (ILevelCompanion companion in Companions.All)
            companion.ProcessOnLevelLose();

        PlayerManager.Player!.ResetWinStreak();
        LivesManager.AddLossToStreak();
        level.LoseLevel(Config);
    }

    protected void TellWon(ILevel level)
    {
        LevelWonEvent won = EventDispatcher.GetMessage<LevelWonEvent>();
        won.Set(level.GetNumPlayed());
        EventDispatcher.TriggerEvent(won);
    }

    protected void EndStreakOfLosses(PlayAttempt attempt)
    {
        IPlayer player = PlayerManager.Player!;
        attempt.GiveLifeBack();
        player.TryIncrementFirstTryWinsCount();
        _accountManager.Profile.FirstTryWins = player.FirstTryWinsCount;
        LivesManager.ResetLossStreak();
    }

    protected void PayRewards(ILevel level, int stage) => WalletTransactionController.MakeTransaction(new Transaction()
        .Earn(level.RewardsDictionary)
        .SetAnalyticsData(CurrencyFlow.Level.Name, level.LevelUid, stage.ToString(CultureInfo.InvariantCulture))
        .AddTag(TransactionTag.LevelReward));

    /// <summary>Gives each timed event the score that the level earned for it.</summary>
    protected void ScoreEvents(ILevel level, int stage)
    {
        foreach (IGameEventMatch3Manager manager in Companions.GameEventM3ManagerCollection)
        {
            manager.FinalizeScore();
            int score = manager.CollectedScores;
            string eventUid = manager.ActiveGameEventUid;
            manager.ProcessOnLevelWin();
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

    private void BookWithoutPlay(ILevel level)
    {
        foreach (ILevelCompanion companion in Companions.All)
            companion.ProcessOnExit();

        level.ExitWithoutPlaying();
    }
}
