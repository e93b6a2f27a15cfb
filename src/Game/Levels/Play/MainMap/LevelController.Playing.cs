/*
 * Takes a level from the showing of its screen to a running board. OnShow resets the result flags,
 * subscribes to the level's events and schedules RunGame for the next frame; RetryLevelAfterLose
 * clears more flags and calls RunGame directly, without the story. RunGame prepares the story and
 * the managers before it starts the board and the assist system. Once the tiles are revealed,
 * ShowNarrative locks input for a prepared dialog, and OnNarrativeEnded unlocks it. OnHide clears
 * the board and removes the subscriptions.
 */
using System.Collections;
using FBConfig;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Performance;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Races;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Play.MainMap;

// From the showing of the screen to the first move.
public partial class LevelController
{
    private const int NoAssistAim = -1;
    private const int PrewarmedEventEffects = 5;

    public override void OnShow()
    {
        base.OnShow();
        SceneObject.SetActive(true);
        _levelRevealer.HideInstant();
        // The routine yields once before it calls RunGame, so the palette, the flags and the
        // subscriptions below are in place when the attempt starts.
        StartRoutine(RunGameNextFrame());
        FrameRateAdjuster.AdjustFrameRateInMatch3();
        LogStart("Starting Level: ");
        ResultReceived = false;
        NextStageReached = false;
        _stagePaletteApplier.Apply(_levelHolder.level!.GetPaletteStage());
        SubscribeToLevel();
    }

    public override void OnHide()
    {
        base.OnHide();
        FrameRateAdjuster.AdjustFrameRateInGame();
        GameController.GridController.Clear(cleanupPools: false);
        GameController.Clear();
        UnsubscribeFromLevel();
        // Puts back the resolution remembered at opening, so that a change made during the level
        // does not outlast the screen.
        _canvasScaler.Reference = _referenceResolutionOnOpen;
        BackgroundImageController.RestoreParentInHierarchy();
    }

    /// <summary>Starts an attempt.</summary>
    public override void RunGame(bool skipLevelStartNarrative)
    {
        base.RunGame(skipLevelStartNarrative);
        // The call comes a frame after OnShow or after an awaited retry, so the screen may have
        // been destroyed in between.
        if (Destroyed)
        {
            QzvDebug.LogError(LogCat.Match3, "RunGame: LevelController go was already destroyed");
            return;
        }

        ILevel level = _levelHolder.level!;
        LevelTitle.SceneObject.SetActive(true);
        SetupNarrative(level, skipLevelStartNarrative);
        _purchasePlus5Counter = 0;
        level.IncrementNumPlayed();
        // Kept now because a win can raise level.Stage before the attempt is over.
        _stageOnStart = level.Stage;
        ChallengeTriviaManager.ProcessOnLevelStart();
        SdbManager.ProcessOnLevelStart();
        EventTitle.Enabled = false;
        TellStarted(level);
        _levelRevealer.Reveal(onDone: null);
        GameController.Run(instantReveal: false, PrewarmEventsFx);
        _assistSystem.RefreshForLevel(level, NoAssistAim, overrideAssistUid: null);
        _levelAnalyticsReporter.LevelStarted(level, Config!, GameEventM3ManagerCollection.GetFirstActiveGameEventUid());

        // The streak can only raise the value. With a default of 2, a streak value of 3 gives 3,
        // while a streak value of 1 leaves 2.
        float value = M3Settings.DiscoBallEffectDefaultValue;
        SetSuperDiscoBallValue(SdbManager.SdbActiveWhenLevelStart ? Math.Max(value, SdbManager.SdbEffectValue) : value);
    }

    public override void SetSuperDiscoBallValue(float value)
    {
        base.SetSuperDiscoBallValue(value);
        // Reported together with the random generation values of that moment, on each change and
        // not just at the start.
        _levelAnalyticsReporter.RegisterSuperDiscoBallValueUpdate(RandomSystem.GetRandomGenerationValues(), value);
    }

    protected override async Task RetryLevelAfterLose()
    {
        await base.RetryLevelAfterLose();
        SceneObject.SetActive(true);
        _levelRevealer.HideInstant();
        LogStart("Re-starting Level: ");
        // Must come before RunGame, which does not clear these flags itself.
        ForgetAttempt();
        _levelStarter.NoteFreeBoosters();
        _levelExitMenuController.ResetOnRetry(_levelHolder.level!);
        SetupRendererContainers(_levelHolder.level!);
        RunGame(skipLevelStartNarrative: true);
    }

    /// <summary>
    /// If ResultReceived stayed true, OnLevelResultPredicted would ignore the new attempt's result;
    /// if IsStartedLevelPlay stayed true, leaving before a move would be booked as a loss.
    /// </summary>
    private void ForgetAttempt()
    {
        NextStageReached = false;
        IsStartedLevelPlay = false;
        HasCostLife = false;
        IsStartedLevelWithAdditionalLives = false;
        ResultReceived = false;
    }

    private IEnumerator RunGameNextFrame()
    {
        yield return null;
        RunGame(skipLevelStartNarrative: false);
    }

    /// <summary>
    /// Copes with a missing level, whose id is then left out of the text, but needs Config to be
    /// set.
    /// </summary>
    private void LogStart(string text) =>
        CrashLoggerService.Log($"{text}{_levelHolder.level?.LevelUid} config:{Config!.GetHash<ProgressionLevelConfig>()}");

    private void SetupNarrative(ILevel level, bool isToldAlready)
    {
        // The story belongs to stage 0 and to the first attempt on this screen. In other cases the
        // dialog is cleaned, so that none is left over from before.
        if (level.Stage != 0 || isToldAlready)
            _levelNarrativeController.CleanDialog();
        else
            _levelNarrativeController.Setup(level.LevelUid, NarrativeDialogsPlaces.LevelStartMatch3, OnNarrativeEnded);
    }

    /// <summary>Tells the level's story on the revealed board, which takes no input until the dialog ends.</summary>
    private void ShowNarrative(TileRevealJustFinishedEvent message)
    {
        // Input stays as it is when there is no dialog, when the game has ended during the reveal,
        // or when the profile has tutorials turned off. Locking it in those cases would leave
        // nothing to unlock it.
        if (!_levelNarrativeController.IsDialogPrepared || GameController.GameEnded || !PlayerProfileLocal.IsTutorialEnabled())
            return;

        GameController.LockInput(true);
        _levelNarrativeController.Show(ShowMode.Immediate);
    }

    private void OnNarrativeEnded()
    {
        Gestures.YieldsToUi = false;
        // A dialog can outlive the board. Input opens again only while the controller exists and
        // the game is still running.
        if (!Destroyed && !GameController.GameEnded)
            GameController.LockInput(false);
    }

    private void TellStarted(ILevel level)
    {
        LevelStarted message = _eventDispatcher.GetMessage<LevelStarted>();
        // Filled before it is triggered, because listeners read the level and the stage from it.
        message.Set(level.Config.Uid, level.Stage);
        _eventDispatcher.TriggerEvent(message);
    }

    /// <summary>Prepares the effects for event scores, so that they are ready at the first move.</summary>
    private void PrewarmEventsFx()
    {
        // The event has to be both active and of the collecting kind; any other event needs no
        // tile effects of this type.
        bool isCollecting = GameEventM3ManagerCollection.IsAnyManager(static manager =>
            manager.ActiveGameEvent is { Status: GameEventStatus.Active, GameplayType: GameEventGameplayType.Collection });
        if (isCollecting)
            RendererContainers.PrewarmEventFx(FxType.CollectEventTile, PrewarmedEventEffects);

        // Comparing with true makes a missing race manager count as no race.
        if (RaceEventMatch3Manager?.IsAnyRaceEventOfType(RaceEventType.Collect, out _) == true)
            RendererContainers.PrewarmEventFx(FxType.DiscoRushCollect, PrewarmedEventEffects);
    }
}
