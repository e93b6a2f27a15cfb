/*
 * Runs attempts at a level, from the opening of the screen to the modal or screen that follows.
 * RegisterSpecificServices and OnContextInitialized build the helpers that the other methods rely
 * on; OnShow then schedules RunGame, and RetryLevelAfterLose calls it again with a fresh
 * PlayAttempt. State shared across methods lives in Attempt: OnFirstMove marks play as started,
 * and OnLevelResultPredicted lets _results book once. EndLevel has a separate gate,
 * GameController.IsLevelEnded. It hands over to _offers while more moves may be bought, and
 * otherwise runs Finish, Report and the settling of boosters in that order.
 */
using System.Collections;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.App.Performance;
using Tilewind.Config;
using Tilewind.Debug;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Stakes;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Assist.LevelAim;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Plays the levels of the main map: it starts each attempt, ends it once, and opens what follows.</summary>
/// <remarks>
/// An attempt begins with <see cref="RunGame"/>, and counts from its first move on. Its result is booked as soon as it is known
/// (<see cref="OnLevelResultPredicted"/>), while the board may still be moving. At rest, the level ends
/// (<see cref="OnLevelEnded"/>), unless the player gets more moves first.
/// </remarks>
public class LevelController : LevelControllerBase
{
    /// <summary>The booster that is offered when a level is lost.</summary>
    public const string ItemUid = InventoryBoosters.ShovelBooster;

    /// <summary>The moves that come with that offer.</summary>
    public const int MovesAddCount = 5;

    /// <summary>The introductory level, which has no menu and cannot be left.</summary>
    private const string UidWithoutMenu = "special0";

    private const int NoAssistAim = -1;
    private const int PrewarmedEventEffects = 5;
    /// <summary>
    /// Upper bound for the authored delay below, so that a mistyped value cannot hold the player on
    /// a fallen board.
    /// </summary>
    private const float LongestFallSeconds = 10;

    /// <summary>The seconds that the board falls away before the next screen or modal appears.</summary>
    [Authored]
    internal float _gridFallNextScreenTransitionDelay = 1.2f;

    /// <summary>
    /// These three are created with the controller because RegisterSpecificServices hands them to
    /// the context being built. They stay the same through all retries.
    /// </summary>
    private readonly AssistSystem _assistSystem = new();
    private readonly Match3BoostProgressProvider _match3BoostProgress = new();
    private readonly ILevelAnalyticsReporter _levelAnalyticsReporter = new LevelAnalyticsReporter();

    /// <summary>
    /// This and the helpers below are null until OnContextInitialized fills them, so nothing that
    /// runs earlier may use them.
    /// </summary>
    private LevelStarter _levelStarter = null!;
    private LevelResultBooker _results = null!;
    private PreLevelBoosters _boosters = null!;
    private LevelOpeningStory _story = null!;
    private ExtraMoves _extraMoves = null!;
    private MoreMovesOffers _offers = null!;
    private SuccessModalOpener _success = null!;
    private LevelAftermath _aftermath = null!;

    public ViewCamera LevelCamera => Proxy.LevelCamera;

    public LevelTitle LevelTitle => Proxy.LevelTitle;

    public UiButton MenuButton => Proxy.MenuButton;

    public UiText EventTitle => Proxy.EventTitle;

    public PaletteApplier PaletteApplier => Proxy.PaletteApplier;

    /// <summary>
    /// Resolved in OnContextInitialized and not available before.
    /// </summary>
    public IConfig Config { get; private set; } = null!;

    /// <summary>What follows the attempts at this level.</summary>
    public LevelCompanions Companions { get; private set; } = null!;

    /// <summary>
    /// Replaced on every retry. Read it from here each time instead of keeping a reference, or
    /// flags will be set on an attempt that is over.
    /// </summary>
    public PlayAttempt Attempt { get; private set; } = null!;

    /// <summary>All that a loss would take now. Whatever warns the player reads it from here.</summary>
    public IReadOnlyList<LevelStake> Stakes =>
        [.. Attempt.LifeAtStake is { } life ? [life] : (LevelStake[])[], .. Companions.Stakes];

    /// <summary>Brings the level to any state at once.</summary>
    public IForceWinLosable Forcing { get; private set; } = null!;

    public override bool IsEditor => false;

    /// <summary>Whether races, royales and team events count this level.</summary>
    protected virtual bool ProcessNonGameEventManagers => true;

    public override void Init(IContext previousContext)
    {
        M3Debug.Disabled = true;
        base.Init(previousContext);
        // Both messages wait for base.Init, since the second one sends the Context that must exist
        // by then.
        _eventDispatcher.Send<LevelCameraInitialized, ViewCamera>(LevelCamera);
        _eventDispatcher.Send<LevelContextInitialized, IContext>(Context!);
    }

    public override void OnShow()
    {
        base.OnShow();
        SceneObject.SetActive(true);
        Proxy.LevelRevealer.HideInstant();
        // The routine yields for one frame first, so the palette and the subscriptions below are
        // ready when RunGame starts.
        StartRoutine(RunGameNextFrame());
        FrameRateAdjuster.AdjustFrameRateInMatch3();
        LogStart("Starting Level: ");
        Proxy.StagePaletteApplier.Apply(_levelHolder.level!.GetPaletteStage());
        SubscribeToLevel();
    }

    public override void OnHide()
    {
        base.OnHide();
        FrameRateAdjuster.AdjustFrameRateInGame();
        // The grid is emptied but its pools are kept.
        GameController.GridController.Clear(cleanupPools: false);
        GameController.Clear();
        UnsubscribeFromLevel();
        // Undoes what the success modal did to the canvas scale, so that it does not carry over to
        // the next screen.
        _success.RestoreScale();
        BackgroundImageController.RestoreParentInHierarchy();
    }

    /// <summary>Starts an attempt.</summary>
    public override void RunGame(bool skipLevelStartNarrative)
    {
        // Checked before anything else: the call comes a frame after OnShow or at the end of an
        // awaited retry, and the screen may be gone by then.
        if (Destroyed)
        {
            QzvDebug.LogError(LogCat.Match3, "RunGame: LevelController go was already destroyed");
            return;
        }

        ILevel level = _levelHolder.level!;
        LevelTitle.SceneObject.SetActive(true);
        _story.Setup(level, skipLevelStartNarrative);
        // Counts the attempt before any move is made. Finish takes it back if the player leaves
        // without playing.
        level.IncrementNumPlayed();
        // Has to run before SdbActiveWhenLevelStart is read further down, so that the companions
        // have taken note of this start.
        foreach (ILevelCompanion companion in Companions.All)
            companion.ProcessOnLevelStart();

        EventTitle.Enabled = false;
        LevelStarted started = _eventDispatcher.GetMessage<LevelStarted>();
        started.Set(level.Config.Uid, level.Stage);
        _eventDispatcher.TriggerEvent(started);
        Proxy.LevelRevealer.Reveal(onDone: null);
        // PrewarmEventsFx is passed as a callback, so the board decides when the effects are
        // prepared.
        GameController.Run(instantReveal: false, PrewarmEventsFx);
        _assistSystem.RefreshForLevel(level, NoAssistAim, overrideAssistUid: null);
        _levelAnalyticsReporter.LevelStarted(
            level, Config, Companions.GameEventM3ManagerCollection.GetFirstActiveGameEventUid());

        float value = M3Settings.DiscoBallEffectDefaultValue;
        SdbManager streak = Companions.SdbManager;
        // The larger value wins, so an active streak never weakens the effect: with a default of
        // 2, a streak value of 3 gives 3 and a streak value of 1 gives 2.
        SetSuperDiscoBallValue(streak.SdbActiveWhenLevelStart ? Math.Max(value, streak.SdbEffectValue) : value);
    }

    public override void SetSuperDiscoBallValue(float value)
    {
        base.SetSuperDiscoBallValue(value);
        // Each change is reported with the current random generation values, including the one
        // RunGame makes at the start.
        _levelAnalyticsReporter.RegisterSuperDiscoBallValueUpdate(RandomSystem.GetRandomGenerationValues(), value);
    }

    /// <summary>Opens the menu through which the player can leave the level.</summary>
    public void OnControlMenuClicked()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        // The tap is heard even when the game has ended, but no menu opens then.
        if (GameController.GameEnded)
            return;

        // Stakes go in as a function, so the menu can ask again for what is at risk at that
        // moment, whereas IsStartedLevelPlay is fixed when the menu opens. LeaveLevel reads the
        // attempt afresh.
        Proxy.LevelExitMenuController.Init(
            Context!,
            Attempt.IsStartedLevelPlay,
            () => Stakes,
            _levelHolder.level!,
            LeaveLevel);
        Proxy.LevelExitMenuController.ShowExitMenu();
    }

    public void SetMenuButtonInteractable(bool isInteractable)
    {
        // The button may already be destroyed when a late caller gets here.
        if (MenuButton.IsAlive())
            MenuButton.Interactable = isInteractable;
    }

    /// <summary>Ends the attempt, unless it has ended, and opens what follows.</summary>
    /// <param name="allowsMoreMoves">Whether a player without moves may buy more first.</param>
    public void EndLevel(LevelOutcome outcome, bool allowsMoreMoves = false, int shuffleCount = 0)
    {
        // Messages that come late must not change what the map shows of the level.
        if (GameController.IsLevelEnded || _levelHolder.level is not { } level)
            return;

        // Done for every outcome, even if the level then stays open for an offer of moves.
        _levelStarter.ResetLevel();
        // Only a player who leaves causes this message; wins and losses do not.
        if (outcome is LevelOutcome.Exit or LevelOutcome.ExitWithoutPlaying)
        {
            LevelEndedUnfinishedEvent message = _eventDispatcher.GetMessage<LevelEndedUnfinishedEvent>();
            message.Set(level.Config.Uid, outcome);
            _eventDispatcher.TriggerEvent(message);
        }

        // Comes before the offer, so the outcome is stored even when this method returns without
        // ending the level.
        _results.SaveLastLevelPlayed(Attempt, level, outcome);
        // The "or" belongs to the pattern, so allowsMoreMoves is required for both outcomes.
        // OutOfMoves with false goes straight to Finish. On this path IsLevelEnded stays false,
        // which lets a later call end the level.
        if (allowsMoreMoves && outcome is LevelOutcome.OutOfMoves or LevelOutcome.ShuffleFailed)
        {
            // No moves are sold for a board that is stuck. The page only says what the player keeps, so save that first.
            if (outcome == LevelOutcome.ShuffleFailed)
            {
                // This marks the result as received, so the Predict call in Finish books nothing
                // more if the level ends afterwards.
                Predict(outcome);
                _playerManager!.MarkDirty(force: true);
            }

            _offers.OfferMoreMoves(outcome, skipBanner: false);
            return;
        }

        // Set before Finish, whose messages could otherwise lead back here and end the level a
        // second time.
        GameController.IsLevelEnded = true;
        // Taken before Finish, because booking a failed shuffle refunds the boosters and Settle
        // deals with them at the end, while the report needs those used in the attempt.
        List<string> boosters = _boosters.NamesForReport;
        Finish(level, outcome);
        Report(level, outcome, shuffleCount, boosters);
        _boosters.Settle(outcome);
    }

    /// <summary>Lets the board fall without a loss.</summary>
    public void DebugPlayFallGridAnimation() => LetBoardFall(isDebug: true);

    protected override void RegisterSpecificServices(Match3LevelContext context, IContext previousContext)
    {
        // Companions and Attempt are made here and not in OnContextInitialized, since the
        // companions register themselves in the context that is being built. Services can so far
        // be resolved only from the previous context.
        Companions = new LevelCompanions(previousContext, ProcessNonGameEventManagers);
        Attempt = new PlayAttempt(_livesManager);
        context.AddServiceToRegisterOverride<IMatch3SharedResourceProvider>(
            previousContext.Resolve<Match3ResourceProvider>());
        context.AddServiceToRegisterOverride<IMatch3BoostProgressProvider>(_match3BoostProgress);
        context.AddServiceToRegisterOverride<IAssistParamsProvider>(_assistSystem);
        context.AddServiceToRegisterOverride<ILevelRevealer>(Proxy.LevelRevealer);
        context.AddServiceToRegisterOverride<ILevelSkipper>(Proxy.LevelSkipper);
        // The tag tells this camera apart from any other one in the context.
        context.AddServiceToRegisterOverride(LevelCamera, Match3Constants.LevelCameraTag);
        Companions.Register(context);
        context.AddServiceToRegisterOverride(_levelAnalyticsReporter);
    }

    protected override void OnContextInitialized(IContext previousContext, IContext context)
    {
        // The reveal of the board opens play.
        GameController.LockInput(true);
        // The order below follows the dependencies: the offers need _extraMoves, Forcing needs the
        // offers, and the level skipper at the end needs Forcing.
        Config = context.Resolve<IConfig>();
        _levelStarter = context.Resolve<LevelStarter>();
        _results = CreateResultBooker(context);
        _boosters = new PreLevelBoosters(context);
        _story = new LevelOpeningStory(context);
        _extraMoves = new ExtraMoves(context);
        _offers = new MoreMovesOffers(this, _extraMoves, context);
        _success = new SuccessModalOpener(context, Proxy.CanvasScaler);
        // The retry is started and not awaited, because the aftermath takes a plain action.
        _aftermath = CreateAftermath(context, () => RetryLevelAfterLose().Forget());
        Forcing = new LevelForcing(this, _offers, context);

        ILevel level = _levelHolder.level!;
        MenuButton.ReplaceOnClick(OnControlMenuClicked);
        // The button works on every level except the introductory one.
        SetMenuButtonInteractable(level.LevelUid != UidWithoutMenu);
        LevelTitle.Setup(context.Resolve<ILocalizationManager>(), level);
        Gestures.YieldsToUi = true;
        DebugHooks.Tools?.Attach(this, context);
        Proxy.LevelSkipper.Init(Forcing);
    }

    /// <summary>
    /// Called from OnContextInitialized once Companions is set but before the boosters, the story
    /// and the offers exist, so an override must not touch those.
    /// </summary>
    protected virtual LevelResultBooker CreateResultBooker(IContext context) => new MainMapResultBooker(context, Companions);

    /// <param name="retry">Starts another attempt.</param>
    protected virtual LevelAftermath CreateAftermath(IContext context, Action retry) => new(context, retry);

    protected override async Task RetryLevelAfterLose()
    {
        // Awaited first, so the events have finished their own work before FindEvents looks for
        // those that are running.
        await Context!.Resolve<IGameEventManager>().ProcessBeforeRetryAsync();
        await base.RetryLevelAfterLose();
        SceneObject.SetActive(true);
        Proxy.LevelRevealer.HideInstant();
        LogStart("Re-starting Level: ");
        // Needed before RunGame. With the old attempt still in place, ResultReceived would be true
        // and the new result would be dropped.
        Attempt = new PlayAttempt(_livesManager);
        FindEvents();
        _levelStarter.NoteFreeBoosters();
        Proxy.LevelExitMenuController.ResetOnRetry(_levelHolder.level!);
        SetupRendererContainers(_levelHolder.level!);
        RunGame(skipLevelStartNarrative: true);
    }

    protected override void OnRemainingMovesChanged(RemainingMovesChanged message)
    {
        base.OnRemainingMovesChanged(message);
        // A result is already fixed, so later changes of the counter, while the board settles,
        // should not keep the panel moving.
        if (Attempt.ResultReceived)
            TurnsPanel.StopAnimation();

        // The first change that makes leaving costly counts as the first move. OnFirstMove sets
        // IsStartedLevelPlay, so this happens once per attempt.
        if (!Attempt.IsStartedLevelPlay && ShouldShowQuitWarning())
            OnFirstMove();
    }

    /// <summary>Takes what the attempt costs. From here on it counts as lost until it is won.</summary>
    protected virtual void OnFirstMove()
    {
        _results.BookFirstMove();
        bool isAnythingSpent = Attempt.SpendLife();
        // The compound assignment calls PayAll even if a life was spent; a short-circuiting "or"
        // would leave the boosters unpaid in that case.
        isAnythingSpent |= _boosters.PayAll();
        // MakeScoresPenalizable stands first for the same reason: placed after isAnythingSpent it
        // would be skipped whenever something had been spent. The message goes out only if at
        // least one of the three changed something.
        if (Companions.MakeScoresPenalizable() || isAnythingSpent)
            _eventDispatcher.Send<LevelPlayStateChanged>();

        Attempt.IsStartedLevelPlay = true;
    }

    /// <summary>Books the result of the attempt, exactly once.</summary>
    protected override void OnLevelResultPredicted(LevelResultPredicted message)
    {
        if (Attempt.ResultReceived || _levelHolder.level is not { } level)
            return;

        // Set before booking, so a prediction raised while the result is being booked is ignored.
        Attempt.ResultReceived = true;
        LevelOutcome outcome = message.Arg0;

        // Create the modal now, so that it is ready when the board has come to rest.
        if (outcome == LevelOutcome.Win)
            _success.Prepare();

        _results.Book(Attempt, level, outcome);
        // A stuck board gives back the boosters that were paid for at the first move. Other
        // outcomes leave them to Settle.
        if (outcome == LevelOutcome.ShuffleFailed)
            _boosters.Refund();
    }

    /// <summary>
    /// The message decides whether moves may be offered first, so the board's own ending and a
    /// direct call of EndLevel share one path.
    /// </summary>
    protected override void OnLevelEnded(LevelEndedEvent message) =>
        EndLevel(message.LevelOutcome, message.AllowShowOutOfMovesModal, message.ShuffleCount);

    private void SubscribeToLevel()
    {
        // Removing first keeps a repeated OnShow from adding the same listeners twice, which would
        // handle each message twice.
        UnsubscribeFromLevel();
        _eventDispatcher.AddListener<MoreMovesAddedEvent>(OnMoreMovesAdded);
        _eventDispatcher.AddListener<MoreMovesCancelledEvent>(OnMoreMovesCancelled);
        _eventDispatcher.AddListener<EquippedAutoBoostAppliedEvent>(OnEquippedAutoBoostApplied);
        _eventDispatcher.AddListener<TileRevealJustFinishedEvent>(OnTileRevealFinished);
    }

    /// <summary>
    /// Must name the same handlers as SubscribeToLevel: one left out would still be called after
    /// the screen is hidden.
    /// </summary>
    private void UnsubscribeFromLevel()
    {
        _eventDispatcher.RemoveListener<MoreMovesAddedEvent>(OnMoreMovesAdded);
        _eventDispatcher.RemoveListener<MoreMovesCancelledEvent>(OnMoreMovesCancelled);
        _eventDispatcher.RemoveListener<EquippedAutoBoostAppliedEvent>(OnEquippedAutoBoostApplied);
        _eventDispatcher.RemoveListener<TileRevealJustFinishedEvent>(OnTileRevealFinished);
    }

    /// <summary>
    /// The attempt is passed with each call, because a retry replaces it while _extraMoves stays.
    /// </summary>
    private void OnMoreMovesAdded(MoreMovesAddedEvent message) => _extraMoves.OnAdded(message, Attempt);

    private void OnMoreMovesCancelled(MoreMovesCancelledEvent message) => _offers.OnMoreMovesCancelled(message.Outcome);

    private void OnEquippedAutoBoostApplied(EquippedAutoBoostAppliedEvent message)
    {
        // Ignores boosters that report after the level has ended or that carry no id. Whether play
        // has started goes along, since PayAll runs only at the first move.
        if (!GameController.IsLevelEnded && !string.IsNullOrEmpty(message.Arg0))
            _boosters.OnApplied(message, GameController.Level!.LevelUid, Attempt.IsStartedLevelPlay);
    }

    private void OnTileRevealFinished(TileRevealJustFinishedEvent message) => _story.Show();

    /// <summary>Lets another attempt count for the events that run by now, and no longer for those that have ended.</summary>
    private void FindEvents()
    {
        // The companions look for events first, so that the tiles and the goal icons loaded next
        // match what is running now.
        Companions.FindEvents(Context!);
        TileResources.RefreshForLevel(_levelHolder.level!);
        GoalPanel.LoadEventIcons(Context!);
    }

    private IEnumerator RunGameNextFrame()
    {
        yield return null;
        RunGame(skipLevelStartNarrative: false);
    }

    /// <summary>
    /// A missing level leaves a gap in the text instead of failing, but Config must be resolved.
    /// </summary>
    private void LogStart(string text) =>
        CrashLoggerService.Log($"{text}{_levelHolder.level?.LevelUid} config:{Config.GetHash<ProgressionLevelConfig>()}");

    /// <summary>Prepares the effects for event scores, so that they are ready at the first move.</summary>
    private void PrewarmEventsFx()
    {
        // Both conditions must hold for one and the same event: it is active, and it is of the
        // collecting kind.
        bool isCollecting = Companions.GameEventM3ManagerCollection.IsAnyManager(static manager =>
            manager.ActiveGameEvent is { Status: GameEventStatus.Active, GameplayType: GameEventGameplayType.Collection });
        if (isCollecting)
            RendererContainers.PrewarmEventFx(FxType.CollectEventTile, PrewarmedEventEffects);

        // Collecting races use an effect of their own, prepared independently of the one above, so
        // both kinds may be warmed up for one level.
        if (Companions.RaceEventMatch3Manager.IsAnyRaceEventOfType(RaceEventType.Collect, out _))
            RendererContainers.PrewarmEventFx(FxType.DiscoRushCollect, PrewarmedEventEffects);
    }

    /// <summary>
    /// The exit menu's callback. Leaving after the first move is an Exit, which is booked as a
    /// result; leaving earlier is ExitWithoutPlaying, which is not booked and does not count as a
    /// play.
    /// </summary>
    private void LeaveLevel()
    {
        // The last move may have decided the level while the menu was open.
        if (!Attempt.ResultReceived)
            EndLevel(Attempt.IsStartedLevelPlay ? LevelOutcome.Exit : LevelOutcome.ExitWithoutPlaying);
    }

    /// <summary>
    /// Books what is still open and starts the way out. A win is not predicted here, so its booking
    /// depends on the prediction that came before.
    /// </summary>
    private void Finish(ILevel level, LevelOutcome outcome)
    {
        switch (outcome)
        {
            case LevelOutcome.Lose or LevelOutcome.OutOfMoves or LevelOutcome.ShuffleFailed:
                // Does nothing if the result was predicted during play. It matters when the level
                // ends without such a message.
                Predict(outcome);
                LetBoardFall(isDebug: false);
                // The authored 1.2 passes unchanged, 20 would become 10, and a negative value
                // becomes 0.
                float fallSeconds = Math.Clamp(_gridFallNextScreenTransitionDelay, 0, LongestFallSeconds);
                Tweens.Delay(fallSeconds, _aftermath.HandlePostLevelLose, this);
                break;
            case LevelOutcome.Win:
                // If the success modal cannot be shown, the fallback screen keeps the player from
                // being stuck on a finished board.
                if (!_success.TryShow(SceneObject, level, Companions))
                    _aftermath.ShowFallbackScreen();

                break;
            case LevelOutcome.Exit:
                // Leaving in the middle of play has no prediction from the board, so it is booked
                // here, before the next screen opens.
                Predict(outcome);
                _aftermath.ShowFallbackScreen();
                break;
            case LevelOutcome.ExitWithoutPlaying:
                // There is no result, and none may come late.
                Attempt.ResultReceived = true;
                // Takes back the count that RunGame added for this attempt.
                level.DecrementNumPlayed();
                _aftermath.ShowFallbackScreen();
                break;
        }
    }

    /// <summary>Books a result that was not caused by a move.</summary>
    internal void Predict(LevelOutcome outcome, bool allowsRecording = false)
    {
        // Goes straight to the handler and not through the dispatcher, so other listeners do not
        // see this message, and the ResultReceived check still prevents a double booking.
        LevelResultPredicted message = new() { AllowRecording = allowsRecording };
        message.Set(outcome);
        OnLevelResultPredicted(message);
    }

    private void LetBoardFall(bool isDebug)
    {
        LevelExitFromOutOfMovesEvent message = _eventDispatcher.GetMessage<LevelExitFromOutOfMovesEvent>();
        // Listeners get the same message for a real loss and for the debug call, and can tell them
        // apart only by this flag.
        message.IsDebug = isDebug;
        _eventDispatcher.TriggerEvent(message);
    }

    private void Report(ILevel level, LevelOutcome outcome, int shuffleCount, List<string> boosters)
    {
        int remainingMoves = GameController.RemainingMoves;
        // The state at the start comes from the original goals and grid, and the progress is what
        // remains after taking away the present state. A goal of 20 with 5 left shows a progress
        // of 15.
        AssistState start = new(GoalsSystem!.OriginalGoals, GameController.OriginalGrid!);
        AssistState progress = start - new AssistState(GoalsSystem.GoalProgressLeft, GameController.Grid!);
        AssistParams assistParams = _assistSystem.GetAssistParams(remainingMoves, level.TurnsLimit, progress, start);
        // The player's record and the analytics are given the same outcome, but only the first
        // receives the remaining moves, the count of bought moves and the assist parameters.
        // Analytics gets the shuffles, the boosters and both states.
        _playerManager!.OnLevelEnded(level, outcome, remainingMoves, Attempt.PurchasePlus5Counter, assistParams);
        _levelAnalyticsReporter.ReportLevelEnded(outcome, level, shuffleCount, boosters, start, progress);
    }
}
