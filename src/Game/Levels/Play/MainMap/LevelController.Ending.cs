/*
 * Takes an attempt from its outcome to the next screen or modal. EndLevel is the gate: it either
 * offers more moves and leaves the level open, or marks it as ended and runs Finish, Report and
 * CleanUpBoosters in that order. Finish chooses the path: a win opens the success modal, a loss
 * drops the board and later offers a retry, and an exit shows the fallback screen. That screen
 * also serves wherever a modal cannot be created. The booster lists filled during play are settled
 * and emptied at the end.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Races;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play.MainMap;

// The end of an attempt, and where the player goes from there.
public partial class LevelController
{
    private const string LeaderboardLockUid = "level_leaderboard";
    /// <summary>
    /// Upper limit for the authored delay, so that a mistyped value cannot hold the player on a
    /// fallen board for long.
    /// </summary>
    private const float LongestFallSeconds = 10;
    private const double SuccessDissolveSeconds = 0.2;

    /// <summary>The seconds that the board falls away before the next screen or modal appears.</summary>
    [Authored]
    internal float _gridFallNextScreenTransitionDelay = 1.2f;

    protected override void OnLevelEnded(LevelEndedEvent message) =>
        EndLevel(message.LevelOutcome, message.AllowShowOutOfMovesModal, message.ShuffleCount);

    /// <summary>Continues after a final loss.</summary>
    protected virtual void HandlePostLevelLose()
    {
        // When the royale manager returns true, opening the retry modal is left to the callback it
        // was given; when it returns false, the modal opens here at once.
        if (!CanRetryLevelAfterLose)
            ShowFallbackScreen();
        else if (!_royaleEventManager.TryAutoShowEvent(EventAutoshowCondition.Match3, ShowRetryModal))
            ShowRetryModal();
    }

    /// <summary>Called when the player confirms leaving the level without another attempt.</summary>
    protected virtual void OnConfirmedLevelExitWithoutRetry()
    {
        // Overwrites the outcome in the player's record: an attempt that was lost and then left
        // without a retry is remembered as an exit.
        PlayerProfileLocal.GetLastLevelPlayedData().LevelOutcome = LevelOutcome.Exit;
        ShowFallbackScreen();
    }

    protected void ShowFallbackScreen()
    {
        ScreenType screen = FallbackScreen;
        // Read before the transition is enforced and the new screen requested, so that the log
        // entry describes the state before the change.
        string previous = _screensManager.GetTrackingPreviousScreenType();
        LoadingProcessTracker.LogShowScreen(screen.ToString(), previous, "LevelFallbackScreen");
        _screensManager.EnforceTransition();
        _screensBuilder.ShowScreen(screen, onScreenChange: null);
    }

    /// <summary>Shows the success modal in place of the board, in front of the level's background.</summary>
    protected virtual void OnSuccess()
    {
        // Checked before anything is hidden, so that without a modal the level simply gives way to
        // the fallback screen.
        if (GetSuccessController() is not { } success)
        {
            ShowFallbackScreen();
            return;
        }

        Transform popupRoot = _popupManager.GetRootTransform();
        // The parent of this controller stays active when the controller's own object is switched
        // off below, so views placed under it remain visible.
        Transform screenRoot = Transform.Parent!;
        ILevel level = _levelHolder.level!;
        // Has to come before SetActive(false), which hides everything that is still beneath this
        // object, the background included.
        BackgroundImageController.MoveUpInHierarchy();

        // A player who skips the end must not hear the rest of it behind the modal.
        Services.SimulationPlayer.Hide();
        SceneObject.SetActive(false);
        GameScreen.Dissolve(SuccessDissolveSeconds);
        // The last two arguments move a view between roots: the first puts it on the screen root
        // through ShowOnScreen, the second returns it to the popup root and skips a view that is
        // gone.
        success.Setup(
            GameEventM3ManagerCollection,
            RaceEventMatch3Manager!,
            _resourceProvider,
            _currencyIconsLoader,
            level,
            GoalsSystem!.AccumulativeNonLimitedScore,
            _stageOnStart,
            CanSendChallenge,
            _carrotsManager.GetCarrotsDataForLevel(level.LevelUid),
            _levelSuccessAdManager.GetLevelSuccessAdData(),
            view => ShowOnScreen(view, screenRoot),
            view => view.OrNull()?.Transform.SetParent(popupRoot, keepWorldPlace: false));
        success.ShowModal();
    }

    /// <summary>Offers the level once more.</summary>
    protected void ShowRetryModal<TController>(ModalsType type, bool playHaptic = false)
        where TController : StartLevelController
    {
        _startLevelController = ModalsBuilder.CreateModalView<TController>(type);
        if (_startLevelController is null)
        {
            ShowFallbackScreen();
            return;
        }

        // The two callbacks are the ways out of the modal: another attempt, which runs as an
        // unawaited task, or leaving, which a subclass can override.
        _startLevelController.SetupAsRetryLevel(
            GoalViewHelper,
            GoalsSystem!,
            _levelHolder.level!,
            () => RetryLevelAfterLose().Forget(),
            OnConfirmedLevelExitWithoutRetry);
        _startLevelController.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
    }

    private void EndLevel(LevelOutcome outcome, bool allowsMoreMoves = false, int shuffleCount = 0)
    {
        // Messages that come late must not change what the map shows of the level.
        if (GameController.IsLevelEnded || _levelHolder.level is not { } level)
            return;

        // Runs before the offer of more moves, so an attempt that is continued passes through here
        // again when it finally ends, as does SaveLastLevelPlayed.
        _levelStarter.ResetLevel();
        if (outcome is LevelOutcome.Exit or LevelOutcome.ExitWithoutPlaying)
            TellUnfinished(level, outcome);

        SaveLastLevelPlayed(outcome);
        // The "or" joins the two patterns, so allowsMoreMoves applies to both outcomes. OutOfMoves
        // with the flag set stops at the offer with IsLevelEnded still false, so a later call can
        // end the level; without the flag it goes on to Finish as a loss.
        if (allowsMoreMoves && outcome is LevelOutcome.OutOfMoves or LevelOutcome.ShuffleFailed)
        {
            OfferMoreMoves(outcome, skipBanner: false);
            return;
        }

        // Set before Finish, so that a call to EndLevel caused by the steps below returns at the
        // guard above.
        GameController.IsLevelEnded = true;
        // A copy with the report names, since CleanUpBoosters empties the source list. The names
        // are built before Finish, while the attempt's booster state is untouched.
        List<string> boosters = [.. _spentAutoBoostersAtStart.Select(NameForReport)];
        Finish(level, outcome);
        Report(level, outcome, shuffleCount, boosters);
        CleanUpBoosters(outcome);
    }

    private void Finish(ILevel level, LevelOutcome outcome)
    {
        switch (outcome)
        {
            case LevelOutcome.Lose or LevelOutcome.OutOfMoves or LevelOutcome.ShuffleFailed:
                Predict(outcome);
                LetBoardFall(isDebug: false);
                // The authored delay is kept within 0 to 10 seconds: 1.2 stays 1.2, -1 becomes 0
                // and 15 becomes 10.
                Tweens.Delay(
                    Math.Clamp(_gridFallNextScreenTransitionDelay, 0, LongestFallSeconds),
                    HandlePostLevelLose,
                    this);
                break;
            case LevelOutcome.Win:
                OnSuccess();
                break;
            case LevelOutcome.Exit:
                Predict(outcome);
                ShowFallbackScreen();
                break;
            case LevelOutcome.ExitWithoutPlaying:
                // There is no result, and none may come late.
                ResultReceived = true;
                SdbManager.ProcessOnLevelLose(isStartedLevelPlay: false);
                // Takes the attempt off the level's play count, as no first move was made.
                level.DecrementNumPlayed();
                ShowFallbackScreen();
                break;
        }
    }

    private void Report(ILevel level, LevelOutcome outcome, int shuffleCount, List<string> boosters)
    {
        int remainingMoves = GameController.RemainingMoves;
        AssistState start = new(GoalsSystem!.OriginalGoals, GameController.OriginalGrid!);
        // Progress is the state at the start minus what is left now: a goal of 20 with 5 left
        // counts as 15. Both grids and the goals must still exist, although Finish has already
        // run.
        AssistState progress = start - new AssistState(GoalsSystem.GoalProgressLeft, GameController.Grid!);
        AssistParams assistParams = _assistSystem.GetAssistParams(remainingMoves, level.TurnsLimit, progress, start);
        _playerManager!.OnLevelEnded(level, outcome, remainingMoves, _purchasePlus5Counter, assistParams);
        _levelAnalyticsReporter.ReportLevelEnded(outcome, level, shuffleCount, boosters, start, progress);
    }

    /// <summary>Refunds the boosters that the player brought into a level that does not count.</summary>
    private void CleanUpBoosters(LevelOutcome outcome)
    {
        // A failed shuffle returns paid boosters and never charges the unpaid ones. Leaving before
        // the first move charges nothing either. With any other outcome, boosters still waiting
        // are paid now, for instance if the level ends before a first move was counted.
        if (outcome == LevelOutcome.ShuffleFailed)
            _paidBoosters.ForEach(_boosterManager.RestoreEquippedAutoBooster);
        else if (outcome != LevelOutcome.ExitWithoutPlaying)
            _unpaidBoosters.ForEach(PayBooster);

        // The lists are emptied and the boosters unequipped only after the settlement above, which
        // works on equipped boosters.
        _paidBoosters.Clear();
        _unpaidBoosters.Clear();
        _playerManager!.PlayerInventory!.UnequipAllAutoBoosters();
        _boosterManager.OnLevelEndCleanup();
        _spentAutoBoostersAtStart.Clear();
    }

    /// <summary>
    /// Only sends the message; whoever listens moves the board. The flag tells a real loss from a
    /// developer's preview.
    /// </summary>
    private void LetBoardFall(bool isDebug)
    {
        LevelExitFromOutOfMovesEvent message = _eventDispatcher.GetMessage<LevelExitFromOutOfMovesEvent>();
        message.IsDebug = isDebug;
        _eventDispatcher.TriggerEvent(message);
    }

    private void TellUnfinished(ILevel level, LevelOutcome outcome)
    {
        LevelEndedUnfinishedEvent message = _eventDispatcher.GetMessage<LevelEndedUnfinishedEvent>();
        message.Set(level.Config.Uid, outcome);
        _eventDispatcher.TriggerEvent(message);
    }

    private void ShowRetryModal() => ShowRetryModal<StartLevelController>(ModalsType.LevelStart);

    private void ShowOnScreen(SceneObject? view, Transform screenRoot)
    {
        // Set even if the view is gone, because the screen now shows content laid out for the
        // resolution of the popups.
        _canvasScaler.Reference = _popupManager.GetCanvasScalerResolution();
        if (!view.IsAlive())
            return;

        // Rotation and scale are reset first; keepWorldPlace is false, so these local values hold
        // under the new parent.
        view.Transform.LocalRotation = Quaternion.Identity;
        view.Transform.LocalScale = Vector3.One;
        view.Transform.SetParent(screenRoot, keepWorldPlace: false);
    }

    private LevelSuccessController? GetSuccessController()
    {
        bool isLocked = _lockManager.IsLocked(LeaderboardLockUid, LockItemType.Other, out bool isKnown);
        // The leaderboard version needs a lock that is both known and open. A locked or an unknown
        // one leads to the version without it.
        ModalsType modal = isKnown && !isLocked ? ModalsType.LevelSuccess : ModalsType.LevelSuccessNoLB;
        return ModalsBuilder.CreateModalView<LevelSuccessController>(modal);
    }
}
