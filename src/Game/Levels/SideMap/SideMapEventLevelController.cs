using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>Plays the rounds of an event with a map of its own.</summary>
public sealed class SideMapEventLevelController : LevelController
{
    private IGameEventResourceManager _gameEventResourceManager = null!;

    /// <summary>A lost round can be retried only while the event is active.</summary>
    protected override bool CanRetryLevelAfterLose => CurrentEvent is { TakesRounds: true };

    /// <summary>Returns to the event's map as long as the player can continue there.</summary>
    protected override ScreenType FallbackScreen
    {
        get
        {
            if (!ConnectivityStatusManager.ConnectivityReachable || CurrentEvent is not { } gameEvent)
                return base.FallbackScreen;

            gameEvent.TryCompleteRelativeEvent();
            gameEvent.TryProcessSpecialEvent();
            return gameEvent.Status == GameEventStatus.Active ? gameEvent.HomeScreen : base.FallbackScreen;
        }
    }

    private SideMapGameEvent? CurrentEvent => _gameEventManager.GetCurrentSideMapEvent() as SideMapGameEvent;

    public override void OnShow()
    {
        base.OnShow();
        PaletteApplier.Apply(_gameEventResourceManager.GetSettings(CurrentEvent?.Uid)?.Palette);
    }

    public override void RunGame(bool skipLevelStartNarrative)
    {
        base.RunGame(skipLevelStartNarrative);
        if (Destroyed)
            return;

        LevelTitle.SceneObject.SetActive(false);
        EventTitle.Enabled = true;
    }

    protected override void OnContextInitialized(IContext previousContext, IContext context)
    {
        base.OnContextInitialized(previousContext, context);
        _gameEventManager = previousContext.Resolve<IGameEventManager>();
        EventTitle.Text = CurrentEvent?.NameText ?? "";
        _gameEventResourceManager = previousContext.Resolve<IGameEventResourceManager>();
    }

    protected override Type GetBackgroundGetterType(IContext previousContext) => typeof(EventBasedBackgroundImageGetter);

    protected override void HandlePostLevelLose()
    {
        if (CanRetryLevelAfterLose)
            ShowRetryModal<SideMapStartLevelController>(ModalsType.RoundStart, playHaptic: true);
        else
            ShowFallbackScreen();
    }

    protected override void OnConfirmedLevelExitWithoutRetry() => ShowFallbackScreen();

    protected override void OnFirstMove() => CountAttempt(isForRaces: false);

    // The results below change the event and what counts everywhere, never the progress on the main map.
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
        ScoreRound(level, stage);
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
        // Result listeners only count main-map levels. The event's map is notified when the level ends.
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

    /// <summary>Adds the score of a won round. <see cref="SideMapGameEvent.AddScore"/> submits it.</summary>
    /// <remarks>The event's manager has already counted the attempt; counting it again would add two to the streak.</remarks>
    private void ScoreRound(ILevel level, int stage)
    {
        if (CurrentEvent is not { Status: GameEventStatus.Active } gameEvent)
            return;

        int score = gameEvent.IsMultiplierScoreStreakActive() ? gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) : 1;
        gameEvent.AddScore(score, append: true);
        ShowEventScore(level, stage, gameEvent.Uid, gameEvent.GameplayType, score);
    }
}
