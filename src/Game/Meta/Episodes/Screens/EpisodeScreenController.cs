/*
 * Runs one showing of the scene screen from OnShow to EndShowing. OnShow creates the cancellation
 * token and the SceneCompletion, fills the view model, subscribes to view, HUD, modals and events,
 * and then starts either a replay or the current scene. A tapped task is recorded and paid for
 * when its animation starts; when it ends, ContinueAfterTask brings the building buttons back.
 * Mode lives in the scenes manager and so outlasts a reload, which is how OnViewScene and
 * LeaveReplay tell the next OnShow what to display.
 */
using System.Collections;
using System.Globalization;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content.Cities;
using Tilewind.Core.Time;
using Tilewind.Meta.Episodes.Journal;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Loading;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Drives the screen on which the player restores the current scene, or watches a finished one again.</summary>
/// <remarks>
/// <see cref="IEpisodicScenesManager.ScreenMode"/> is its state: the scene with the HUD, the construction view, a batch of tasks,
/// the completion of the scene (<see cref="SceneCompletion"/>) or a replay. Its sequences run side by side, ordered only by that
/// mode and a few flags, and are cancelled when the screen hides or reloads.
/// </remarks>
public sealed class EpisodeScreenController : FlowScreenController<IEpisodeScreenViewPresenter>, IEpisodeScreenController
{
    /// <summary>Followed by a scene's uid, the key of the interaction that records that its intro was seen.</summary>
    public const string IntroName = "intro_";

    /// <summary>
    /// OnViewScene holds the speech bubble timer under this name and ShowCurrentScene resumes it,
    /// so both must use the same one.
    /// </summary>
    private const string ReplayHolder = "Replay";
    private const string FallbackMusicId = "Main";

    private readonly EpisodeScreenViewModel _episodeScreenViewModel = new();

    /// <summary>The started tasks whose stars are flying, or whose pause afterwards still runs.</summary>
    private readonly HashSet<string> _currentTasks = [];
    private GenericHudManager _genericHudManager = null!;
    private IEpisodeTaskManager _episodeTaskManager = null!;
    private EpisodeResourceManager _episodeAssetsProvider = null!;
    private IEpisodicScenesManager _episodicScenesManager = null!;
    private IEventDispatcher? _eventDispatcher;
    private IGameEventManager _gameEventManager = null!;
    private TimeManager _timeManager = null!;
    private IGenericModalsBlocker _genericModalsBlocker = null!;
    /// <summary>
    /// Set from OnShow until EndShowing, which takes null to mean that no showing is active.
    /// </summary>
    private SceneCompletion? _completion;
    /// <summary>
    /// The HUD block held while the construction view is up, or null. Only one is held at a time,
    /// however often the view is shown.
    /// </summary>
    private IDisposable? _constructionBlock;
    /// <summary>
    /// Replaced by each OnShow. Delays and waits take its token, so they belong to the showing in
    /// which they began.
    /// </summary>
    private CancellationTokenSource _showing = new();
    /// <summary>
    /// Keeps repeated calls of IsReady from creating a second modal; OnHide resets it together with
    /// _loadingModalClosed.
    /// </summary>
    private bool _isLoadingModalShown;
    private bool _loadingModalClosed;

    /// <summary>The run that is in progress began with the scene's intro, which no popup may follow.</summary>
    private bool _showingIntro;
    /// <summary>
    /// Decided in OnShow from the previous screen, but used only when the flow has ended.
    /// </summary>
    private bool _scheduleSpeechBubbles;

    public override bool ShouldHideHud => Mode is not (EpisodeScreenMode.Default or EpisodeScreenMode.Intro);

    private EpisodeScreenMode Mode
    {
        get => _episodicScenesManager.ScreenMode;
        set => _episodicScenesManager.ScreenMode = value;
    }

    private string CurrentScene => PlayerManager.Player!.CurrentEpisodeScene ?? EpisodicScenesManager.DefaultEpisodicScene;

    /// <summary>
    /// The static value wins over the player's own scene, which lets a replay show a different one.
    /// CurrentScene serves only while it is null.
    /// </summary>
    private string SceneToLoad => IEpisodicScenesManager.SceneToLoad ?? CurrentScene;

    /// <summary>
    /// A timestamp below zero counts as not seen. ShowIntro writes the current time while the intro
    /// still plays, so this turns false before the intro is over.
    /// </summary>
    private bool ShouldShowIntro => PlayerManager.Player!.GetLastInteractionTimestamp(IntroName + SceneToLoad) < 0;

    private bool IsStoryModeBlocked =>
        Mode == EpisodeScreenMode.Replay || _genericModalsBlocker.IsBlocked()
            || ModalsManager.IsShowingAModal(includingQueue: false);

    public override void Init(IContext context)
    {
        base.Init(context);
        RegisterPostFXAction(new FlowAction(PlayTutorial));
        RegisterPostFXAction(new FlowAction(ExecuteDeeplink));
        RegisterPostFXAction(new FlowAction(InvokeParamsCallback));
        RegisterPostFXAction(new FlowAction(HandleOpenData));
        RegisterPostFXAction(new FlowAction(ShowHighPriorityAutoPopups));
        RegisterPostFXAction(new FlowAction(InvokeInterruptionCallback));
        RegisterPostFXAction(new FlowAction(HandleLevelExit));
        RegisterPostFXAction(new FlowAction(HandleLevelLose));
        RegisterPostFXAction(new FlowAction(PostFxInterruptionAwaiter));
        RegisterPostFXAction(new FlowAction(InvokeInterruptionCallback));
        RegisterPostFXAction(new FlowAction(ShowAutoPopups));
        RegisterPostFXAction(new FlowAction(ContinueLevelFlow));
        RegisterPostFXAction(new FlowAction(CheckAndProceedQuickActions));

        // Pins the scene: a null becomes the player's current scene, while one already chosen, as
        // for a replay, stays.
        IEpisodicScenesManager.SceneToLoad = SceneToLoad;
        _episodicScenesManager.UICurrentSceneUid = CurrentScene;
    }

    /// <summary>While the scene's bundles are missing, shows their download and is not ready until the player goes on.</summary>
    public override bool IsReady()
    {
        if (!base.IsReady())
            return false;

        if (!_isLoadingModalShown)
        {
            // These checks repeat on each call until one passes or the modal is created. After
            // that only the closing of the modal makes the screen ready.
            if (ScreensManager.GetPreviousScreenType() == ScreenType.LoadingScreen
                || _episodeAssetsProvider.AreBundlesLoaded(nameof(ScreenType.EpisodeScreen), ScreenType.EpisodeScreen))
                return true;

            _isLoadingModalShown = true;
            var modal = ModalsBuilder.CreateModalView<AssetsLoadingModalController>(ModalsType.AssetsLoadingModal)!;
            modal.Setup(_episodeAssetsProvider, () => _loadingModalClosed = true);
            modal.ConfigureForTransition();
            modal.ShowModal();
        }

        return _loadingModalClosed;
    }

    /// <summary>Drops a tap on the HUD that is sliding away for the construction view.</summary>
    /// <remarks>Its modal would wait until the building ends, and could then lead away from the scene's completion.</remarks>
    public override void InterruptFlow(InterruptionData? interruptionData = null)
    {
        bool isBuilding =
            Mode is EpisodeScreenMode.Construction or EpisodeScreenMode.AutoTask or EpisodeScreenMode.SceneCompletion;
        // Only interruptions that carry an action are dropped; those without one still reach the
        // base class while the player builds.
        if (!isBuilding || interruptionData?.Action is null)
            base.InterruptFlow(interruptionData);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        // Covers a controller that is disposed without being hidden, and does nothing if OnHide
        // has already ended the showing.
        EndShowing();
    }

    protected override void OnInitializeByContext(EngineContext context)
    {
        base.OnInitializeByContext(context);
        context.AddServiceToRegister<IEpisodeScreenController>(this);
    }

    protected override void OnContextInitialized()
    {
        base.OnContextInitialized();
        IContext context = Context!;
        _genericHudManager = context.Resolve<GenericHudManager>();
        _episodeTaskManager = context.Resolve<IEpisodeTaskManager>();
        _episodeAssetsProvider = context.Resolve<EpisodeResourceManager>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _timeManager = context.Resolve<TimeManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _genericModalsBlocker = context.Resolve<IGenericModalsBlocker>();
    }

    protected override void OnShow()
    {
        // A reload shows the screen again without hiding it first.
        EndShowing();
        _showing = new CancellationTokenSource();
        // Must follow the new token source, whose token it receives, and precede Subscribe, which
        // calls into it.
        _completion = new SceneCompletion(Context!, View!, _episodeScreenViewModel, HideConstructionViewAsync, _showing.Token);
        // A bit test: any bit shared with the loading screen or the level screens is enough.
        _scheduleSpeechBubbles = (ScreensManager.GetPreviousScreenType() & (ScreenType.LoadingScreen | ScreenType.Levels)) != 0;

        bool isReplay = Mode == EpisodeScreenMode.Replay;
        // In a replay SceneToLoad keeps the scene that OnViewScene chose. Otherwise it returns to
        // the player's own, so that a finished replay leaves nothing behind.
        if (!isReplay)
            IEpisodicScenesManager.SceneToLoad = _episodicScenesManager.UICurrentSceneUid = CurrentScene;

        UpdateView();
        Subscribe();
        // Outside a replay this also lifts a block that an interrupted intro may have left.
        _genericHudManager.BlockByIntro(isReplay);
        _showingIntro = false;
        if (isReplay)
        {
            View!.ShowPostcard();
            View.Replay();
        }
        else
        {
            ShowCurrentScene();
        }

        // The flow comes last, because its first steps run at once and look at the mode and the intro.
        base.OnShow();
    }

    protected override void OnHide()
    {
        base.OnHide();
        EndShowing();
        _genericHudManager.BlockByIntro(false);
        // The next visit has to check the bundles afresh.
        _isLoadingModalShown = _loadingModalClosed = false;
    }

    protected override void OnTransitionCompleted()
    {
        base.OnTransitionCompleted();
        string? musicId =
            Config.Get<ScenesConfig>()?.TryGetValue(SceneToLoad, out ScenesConfig row) == true ? row.BgMusicId : null;
        // The fallback plays in three cases: the scene has no config row, its row names no music,
        // or the named music can't be started.
        if (string.IsNullOrEmpty(musicId) || !AudioProxy.TryPlayMusic(musicId, loop: true))
            AudioProxy.TryPlayMusic(FallbackMusicId, loop: true);

        if (!PlayerProfileLocal.GetLastLevelPlayedData().Lose)
            AudioProxy.PlayRandomSound("VO_Opening_", loop: false);
    }

    /// <summary>
    /// _showingIntro is needed beside ShouldShowIntro, which is already false once the running
    /// intro has been recorded.
    /// </summary>
    protected override void RefreshAutoPopupsSkip() => SkipLevelFlow = SkipAutoPopups =
        _showingIntro || ShouldShowIntro || IsShowingReward || Mode is EpisodeScreenMode.Replay or EpisodeScreenMode.Construction;

    protected override void OnFxFlowStarted()
    {
        base.OnFxFlowStarted();

        // Both modes are without a HUD for the effects to wait for, and were not reached from a level.
        if (Mode is EpisodeScreenMode.Replay or EpisodeScreenMode.Construction)
            return;

        // The currency flight goes first, so the loss effect is added only when no level has
        // currency to drop.
        if (LastLevelPlayedData.LevelUidForCurrencyDropAnimation.Length > 0)
            AddFxActions(new TriggerCurrencyFlightFlowAction(Context!, LastLevelPlayedData));
        else if (LastLevelPlayedData.Lose)
            AddFxActions(new TriggerProgressLoseFlowAction(Context!));
    }

    protected override void OnFxFlowEnded()
    {
    }

    private void UpdateView()
    {
        string sceneUid = SceneToLoad;
        _episodeScreenViewModel.SceneUid = sceneUid;
        _episodeScreenViewModel.SceneTaskConfigs = _episodeTaskManager.GetOrCreateConfigsOf(sceneUid);
        _episodeScreenViewModel.CompletedTasks = _episodeTaskManager.GetProgressOf(sceneUid);
        // Needs the SceneUid set above, and must come before Setup, which hands the model to the
        // view.
        RefreshPhaseAndStars();

        SceneObject? template = _episodeAssetsProvider.GetGenericAsset<SceneObject>("scene");
        // The reload request is used up by this call and cleared after it, so the next showing
        // keeps its scene object unless someone asks again.
        View!.Setup(sceneUid, _episodeScreenViewModel, template, _episodicScenesManager.ShouldReloadScene);
        _episodicScenesManager.ShouldReloadScene = false;
    }

    private void RefreshPhaseAndStars()
    {
        // The spread makes a copy, so the view model shows later changes of the phase only after
        // another refresh. CompleteTasks and ShowConstructionView therefore call this again.
        _episodeScreenViewModel.PhaseTasks = [.. _episodeTaskManager.GetCurrentPhaseTasksOf(_episodeScreenViewModel.SceneUid)];
        _episodeScreenViewModel.AvailableStars = PlayerManager.StarCount;
    }

    private void ShowCurrentScene()
    {
        View!.HidePostcard();
        View.SetupSpeechBubbles(_genericHudManager.SpeechBubblesContainer);
        View.ShowTasks();
        _episodicScenesManager.MarkVisited(SceneToLoad);
        // Construction can be left over from before the reload, and the building then resumes
        // without an intro. The other modes left over are reset to Default below.
        if (Mode == EpisodeScreenMode.Construction)
        {
            ShowConstructionView(withDelay: true).ForgetInFlow();
            return;
        }

        Mode = EpisodeScreenMode.Default;
        View.ResumeSpeechBubblesTimer(ReplayHolder);
        if (ShouldShowIntro)
            ShowIntro();
        else
            View.HideBuildButtons(immediate: true);
    }

    private void ShowIntro()
    {
        // The flag starts as false only when an outro has to be waited for; OnIrisOutro then sets
        // it. The request to wait is cleared so that it holds for one intro.
        View!.IrisOutroCompleted = !_episodicScenesManager.ShouldWaitForOutro;
        _episodicScenesManager.ShouldWaitForOutro = false;
        _showingIntro = true;
        _genericHudManager.BlockByIntro(true);
        View.ShowIntro(() => _genericHudManager.BlockByIntro(false), OnIntroCompleted).ForgetInFlow();
        // Recorded at the start and not at the end, so an intro that is cut short does not count
        // as unseen. OnIntroCompleted marks the player's data dirty.
        PlayerManager.Player!.UpdateLastInteractionTimestamp(IntroName + SceneToLoad, _timeManager.CurrentTimeStamp());
    }

    private void OnIntroCompleted()
    {
        // Lifts the block even if the view did not call the earlier callback that does the same.
        _genericHudManager.BlockByIntro(false);
        PlayerManager.MarkDirty(force: false);
        // The player may have begun to build during the intro, and the buttons must stay then.
        if (Mode == EpisodeScreenMode.Default)
            View!.HideBuildButtons(immediate: false);
    }

    /// <summary>Reopens the travel journal for a player who came from there.</summary>
    private IEnumerator HandleOpenData(Action? breakCallback)
    {
        if (SkipAutoPopups || Mode != EpisodeScreenMode.Default || !_episodicScenesManager.OpenData.IsFromZazevovoziz)
            yield break;

        // Cleared before the journal opens, so that the next run of the flow does not open it
        // again.
        _episodicScenesManager.OpenData = default;
        ModalsBuilder.ShowTravelJournal();
        breakCallback?.Invoke();
    }

    /// <summary>
    /// Reads the token at the call, so a delay keeps the token of its own showing even after OnShow
    /// has made a new one.
    /// </summary>
    private Task Delay(float seconds) => Frames.Delay(seconds, _showing.Token);

    /// <summary>
    /// With a delay, this opens the view in full: stars first, then the batch and exit buttons.
    /// Without one, it only keeps the view up after a task, and the buttons wait for a later call.
    /// </summary>
    private async Task ShowConstructionView(bool withDelay)
    {
        // A view that is already up goes on between two tasks, whatever holds the modals back.
        if (Mode != EpisodeScreenMode.Construction && IsStoryModeBlocked)
            return;

        IEpisodeScreenViewPresenter view = View!;
        view.StartShowConstructionView();
        SkipAutoPopups = true;
        Mode = EpisodeScreenMode.Construction;
        // Keeps the existing block on repeated calls; a second one would replace the first without
        // disposing of it.
        _constructionBlock ??= _genericHudManager.Block();
        _genericHudManager.TryToHide(ignoreForceShowing: true);
        if (withDelay && !_completion!.IsSceneCompleted)
        {
            await Delay(view.EditModeTopBarDelay);
            _genericHudManager.ShowStarsInEditMode();
        }

        RefreshPhaseAndStars();
        // The mode is checked again because a batch or the completion of the scene may have begun
        // during the delay.
        if (withDelay && Mode == EpisodeScreenMode.Construction && !_completion!.IsSceneCompleted)
        {
            TryToShowBatchBuildButton();
            // Not awaited, so the view opens while the exit button still waits for its own delay.
            ShowExitButtonAfterDelay().ForgetInFlow();
        }

        // Removing the handler first leaves exactly one, although this method runs again after
        // each task.
        view.OnConstructionHide -= OnConstructionHide;
        view.OnConstructionHide += OnConstructionHide;
        await view.ShowConstructionView(withDelay);
    }

    private async Task ShowExitButtonAfterDelay()
    {
        await Delay(View!.DelayForBuildAllButton);
        // A task or batch may have started during the delay, and the button must not appear over
        // it.
        if (_currentTasks.Count == 0 && Mode == EpisodeScreenMode.Construction)
            View.ShowExitButton();
    }

    /// <summary>
    /// Releases the HUD block before the view has finished hiding. SceneCompletion receives this
    /// method too, so both ways out of building release it.
    /// </summary>
    private Task HideConstructionViewAsync()
    {
        EndConstructionBlock();
        return View!.HideConstruction();
    }

    private void EndConstructionBlock()
    {
        _constructionBlock?.Dispose();
        _constructionBlock = null;
    }

    private void OnConstructionHide() => ReturnToHud().ForgetInFlow();

    private async Task ReturnToHud()
    {
        EndConstructionBlock();
        // The view also hides during a batch or the scene's completion. Those sequences set the
        // next mode themselves, and a return to Default here would cut them off.
        if (Mode is EpisodeScreenMode.AutoTask or EpisodeScreenMode.SceneCompletion)
            return;

        SkipAutoPopups = false;
        Mode = EpisodeScreenMode.Default;
        _episodicScenesManager.OpenData = default;
        View!.HideBuildButtons(immediate: false);
        // With the HUD already up only the stars widget is missing. Otherwise the widget shown for
        // building goes first, and the HUD follows after the delay.
        if (_genericHudManager.IsHudVisible)
        {
            _genericHudManager.ShowStarsWidget();
            return;
        }

        _genericHudManager.HideStarsWidget();
        await Delay(View.EditModeTopBarDelay);
        _genericHudManager.TryToShow();
    }

    private void OnNotEnoughStars()
    {
        var modal = ModalsBuilder.CreateModalView<NotEnoughStarsController>(ModalsType.NotEnoughStarsModal)!;
        // Read before the view hides, because ReturnToHud clears the value in the manager.
        EpisodicSceneOpenData openData = _episodicScenesManager.OpenData;
        modal.Setup(earnState: false, onClose: () => ReturnToConstruction(openData).ForgetInFlow());
        modal.ShowModal();
        HudTaps.Log("edit_mode", "not_enough_stars");
        HideConstructionViewAsync().ForgetInFlow();
    }

    /// <summary>Goes on building once the modal that interrupted it has closed.</summary>
    /// <param name="openData">Where the building leads back to, which the interruption has cleared.</param>
    private async Task ReturnToConstruction(EpisodicSceneOpenData openData)
    {
        // Waits for whatever blocks, not just the modal that interrupted, so another one shown in
        // between delays the return as well.
        await Frames.Until(() => !IsStoryModeBlocked, _showing.Token);
        if (ScreensManager.IsTransitionInProgress)
            return;

        _episodicScenesManager.OpenData = openData;
        await ShowConstructionView(withDelay: true);
    }

    private void TryToShowBatchBuildButton()
    {
        if (_currentTasks.Count > 0)
            return;

        IReadOnlyList<SceneTaskConfig> tasks = _episodeTaskManager.GetAvailableTasksToFinishOf(CurrentScene);
        IReadOnlyList<SceneTaskConfig> all = _episodeScreenViewModel.SceneTaskConfigs;
        // The batch finishes the scene if its last task is the scene's last, which relies on both
        // lists having the same order. With no task available, the scene is one step from its end
        // if one task is missing: 9 completed of 10 gives 9 + 1 = 10.
        bool finishesScene = tasks.Count == 0
            ? _episodeScreenViewModel.CompletedTasks.Count + 1 == all.Count
            : tasks[^1].Uid == all[^1].Uid;
        // Three tasks that stop short of the scene's end give Moments; one task, or none, gives
        // Moment. The button is shown even for an empty list.
        BatchBuildMode mode = tasks.Count > 1 ? BatchBuildMode.Moments : BatchBuildMode.Moment;
        View!.ShowBatchBuildButton(tasks, finishesScene ? BatchBuildMode.Scene : mode);
    }

    private void TaskStartHandler(string taskUid)
    {
        if (Mode == EpisodeScreenMode.Replay)
            return;

        // Added before the buttons are hidden, so a pending ShowExitButtonAfterDelay finds the set
        // filled and leaves the button hidden.
        _currentTasks.Add(taskUid);
        View!.HideBatchBuildButton();
        View.HideExitButton();
        // Progress and payment are settled at the start, so leaving during the animation loses
        // neither.
        CompleteTasks([_episodeScreenViewModel.SceneTaskConfigs[_episodeScreenViewModel.IndexOf(taskUid)]]);
        View.UpdateBuildButtons();
    }

    /// <summary>Records tasks and pays for them within one frame, so that a save holds both or neither.</summary>
    private void CompleteTasks(IReadOnlyList<SceneTaskConfig> tasks)
    {
        string sceneUid = _episodeScreenViewModel.SceneUid;
        int cost = 0;
        foreach (SceneTaskConfig task in tasks)
        {
            // A task already recorded is neither paid for nor logged again. If a batch has tasks
            // of 1 and 2 stars and the first is already done, the cost is 2.
            if (_episodeScreenViewModel.CompletedTasks.Contains(task.Uid))
                continue;

            cost += task.StarCost;
            _completion!.IsProgressBarFilled = false;
            _episodeTaskManager.UpdateProgressOf(sceneUid, task.Uid);
            string position = _episodeScreenViewModel.IndexOf(task.Uid).ToString(CultureInfo.InvariantCulture);
            Analytics.LogEvent(new FunnelEvent("metagame", sceneUid, position));
        }

        // No await may come between the recording above and this payment, or a save could fall
        // between them.
        PlayerManager.SpendStar(cost);
        PlayerManager.MarkDirty(force: false);
        RefreshPhaseAndStars();
    }

    private void TaskCompleteHandler(string taskUid)
    {
        if (Mode != EpisodeScreenMode.Replay)
            ContinueAfterTask(taskUid).ForgetInFlow();
    }

    private async Task ContinueAfterTask(string taskUid)
    {
        // Keeps the view up during the pause that follows, without bringing the buttons back yet.
        ShowConstructionView(withDelay: false).ForgetInFlow();
        _eventDispatcher!.Send<UpdateSceneProgressUIEvent>();
        await Delay(View!.DelayBetweenTasks);
        _currentTasks.Remove(taskUid);
        // Tasks may overlap, and only the last one to finish brings the buttons back. If A ends
        // while B is still in the set, A does nothing here and B reopens the view later.
        if (_currentTasks.Count == 0 && !_completion!.IsSceneCompleted)
            await ShowConstructionView(withDelay: true);
    }

    private void BatchTasksCompleteHandler(IReadOnlyList<SceneTaskConfig> tasks)
    {
        // Set before anything else, so that ReturnToHud leaves the mode alone if the view hides
        // during the batch.
        Mode = EpisodeScreenMode.AutoTask;
        // Each task adds its own time if that is above zero, or else the common delay. With
        // overrides 0, 2.5 and 0 and a delay of 1, the wait is 4.5 seconds.
        float seconds = tasks.Sum(task => task.TaskTimeOverride > 0 ? task.TaskTimeOverride : View!.DelayBetweenTasks);
        CompleteTasks(tasks);
        _eventDispatcher!.Send<UpdateSceneProgressUIEvent>();
        UpdateViewAfterDelay(seconds).ForgetInFlow();
    }

    private async Task UpdateViewAfterDelay(float delaySeconds)
    {
        await Delay(delaySeconds);
        // Another sequence, such as the scene's completion, may have taken over during the wait,
        // and its mode must stand.
        if (Mode != EpisodeScreenMode.AutoTask)
            return;

        // Setting Construction before the call lets ShowConstructionView go on even if a modal is
        // open, since it refuses only when the view is not already up.
        Mode = View!.IsBatchCancelled ? EpisodeScreenMode.Default : EpisodeScreenMode.Construction;
        if (Mode == EpisodeScreenMode.Construction && !_completion!.IsSceneCompleted)
            await ShowConstructionView(withDelay: true);
    }

    private void ExitButtonClickHandler()
    {
        // Read first, because hiding the view or leaving the screen clears it.
        EpisodicSceneOpenData openData = _episodicScenesManager.OpenData;
        ScreenType from = openData.IsFromZazevovoziz ? openData.FromScreen : ScreenType.None;
        bool returnsToSideMap = _gameEventManager.IsActiveSideMap(from);
        if (Mode == EpisodeScreenMode.Replay)
        {
            LeaveReplay(returnsToSideMap ? from : null);
            return;
        }

        // Only plain building leads back to the side map. During a batch or the completion, the
        // button just hides the view and the sequence goes on.
        bool leavesScreen = Mode == EpisodeScreenMode.Construction && returnsToSideMap;
        // The mode outlasts this screen, so leaving it at Construction would open the building
        // view at the next visit.
        if (leavesScreen)
            Mode = EpisodeScreenMode.Default;

        HideConstructionViewAsync().ForgetInFlow();
        if (leavesScreen)
            ReturnToSideMap(from);
    }

    /// <summary>The way back has been gone then, and must not open the journal at the next visit of the main map.</summary>
    private void ReturnToSideMap(ScreenType screen)
    {
        _episodicScenesManager.OpenData = default;
        ScreensBuilder.ShowScreen(screen, onScreenChange: null);
    }

    /// <summary>
    /// A null side map means the player stays on this screen, which then reloads with the current
    /// scene.
    /// </summary>
    private void LeaveReplay(ScreenType? sideMap)
    {
        // The change would be refused, and the replayed scene would stay with the HUD over it.
        if (ScreensManager.IsTransitionInProgress)
            return;

        _genericHudManager.BlockByIntro(false);
        // Mode and scene must be set before the reload, because OnShow reads them to choose
        // between a replay and the player's own scene.
        Mode = EpisodeScreenMode.Default;
        IEpisodicScenesManager.SceneToLoad = _episodicScenesManager.UICurrentSceneUid = CurrentScene;
        if (sideMap is { } screen)
            ReturnToSideMap(screen);
        else
            Reload();
    }

    private void Reload()
    {
        // A postcard of this scene must not stay over the next one.
        ModalsManager.HideAllModals();
        ScreensManager.EnforceTransition();
        ScreensBuilder.ReloadScreen(onReloadComplete: null);
    }

    private void OnViewScene(ViewEpisodicSceneEvent request)
    {
        if (ScreensManager.IsTransitionInProgress)
            return;

        // Set only after the check above, since a refused change would leave the current scene
        // marked as a replay.
        Mode = EpisodeScreenMode.Replay;
        IEpisodicScenesManager.SceneToLoad = request.Arg0;
        _episodicScenesManager.CheckToReloadSceneObject(request.Arg0);
        _episodicScenesManager.OpenData = new EpisodicSceneOpenData(request.Arg1, request.Arg2);
        View!.HoldSpeechBubblesTimer(ReplayHolder);
        View.HideAllBubbles();
        Reload();
    }

    private void OnBuildScene(BuildEpisodicSceneEvent request)
    {
        if (ScreensManager.IsTransitionInProgress)
            return;

        // A completed scene has nothing left to build, so the request moves on from it instead of
        // opening the construction view.
        if (_episodeTaskManager.IsSceneCompleted(CurrentScene))
        {
            _completion!.GoOnFromCompletedScene();
            return;
        }

        _episodicScenesManager.OpenData = new EpisodicSceneOpenData(request.Arg1, request.Arg2);
        ShowConstructionView(withDelay: true).ForgetInFlow();
    }

    private void OnProgressBarClicked(EpisodicProgressBarClickEvent message)
    {
        // A completed scene is handled in whatever mode the screen is in, while building starts
        // only from Default, so a tap during a batch or replay does not open the view.
        if (_episodeTaskManager.IsSceneCompleted(CurrentScene))
            _completion!.GoOnFromCompletedScene();
        else if (Mode == EpisodeScreenMode.Default && !ScreensManager.IsTransitionInProgress)
            ShowConstructionView(withDelay: true).ForgetInFlow();
    }

    private void OnPostcardClicked()
    {
        // Kept in a local, so the condition follows the showing in which the postcard was tapped;
        // the field may hold a newer source by then.
        CancellationToken showing = _showing.Token;
        ModalsBuilder.ShowSnapshotAsync(
            _episodicScenesManager,
            _episodeScreenViewModel.SceneUid,
            () => !showing.IsCancellationRequested && !ScreensManager.IsTransitionInProgress).ForgetInFlow();
    }

    private void OnFlowEnded()
    {
        // The run that contained the intro is over, so popups may follow in the next one.
        _showingIntro = false;
        if (_scheduleSpeechBubbles && Mode != EpisodeScreenMode.Replay)
            View!.ScheduleSpeechBubbles();
    }

    private void OnHudShown(bool isShown)
    {
        // The HUD and the construction view exclude each other, so only the appearance of the HUD
        // matters; it also releases the block.
        if (!isShown)
            return;

        View!.HidePostcard();
        HideConstructionViewAsync().ForgetInFlow();
    }

    /// <summary>
    /// The type name identifies the holder, and OnModalHidden must pass the same name to release
    /// it.
    /// </summary>
    private void OnModalShown(IController modal) => View!.HoldSpeechBubblesTimer(modal.GetType().Name);

    private void OnModalHidden(IController modal) => View!.ResumeSpeechBubblesTimer(modal.GetType().Name);

    private void OnIrisOutro(TransitionIrisOutroEvent message) => View!.IrisOutroCompleted = message.Arg0;

    /// <summary>
    /// Runs once for each showing, after _completion exists. A listener added here needs its
    /// removal in EndShowing, or a reload would make it fire twice.
    /// </summary>
    private void Subscribe()
    {
        FlowEndedEvent += OnFlowEnded;
        View!.OnExitButtonClicked += ExitButtonClickHandler;
        View.OnTaskStart += TaskStartHandler;
        View.OnTaskComplete += TaskCompleteHandler;
        View.OnBatchTasksComplete += BatchTasksCompleteHandler;
        View.OnPostcardClicked += OnPostcardClicked;
        View.NotEnoughStarsClicked += OnNotEnoughStars;
        _genericHudManager.HudShown += OnHudShown;
        ModalsManager.ModalShown += OnModalShown;
        ModalsManager.ModalHidden += OnModalHidden;
        _eventDispatcher!.AddListener<ViewEpisodicSceneEvent>(OnViewScene);
        _eventDispatcher.AddListener<BuildEpisodicSceneEvent>(OnBuildScene);
        _eventDispatcher.AddListener<EpisodicProgressBarClickEvent>(OnProgressBarClicked);
        _eventDispatcher.AddListener<TransitionIrisOutroEvent>(OnIrisOutro);
        _completion!.Subscribe();
    }

    /// <summary>Stops the sequences of this showing and removes its listeners.</summary>
    private void EndShowing()
    {
        if (_completion is null)
            return;

        // Cancelled before the fields are reset, so that waiting sequences do not carry on with a
        // showing that is being taken apart.
        _showing.Cancel();
        _currentTasks.Clear();
        _completion.Unsubscribe();
        _completion = null;
        EndConstructionBlock();

        FlowEndedEvent -= OnFlowEnded;
        _genericHudManager.HudShown -= OnHudShown;
        ModalsManager.ModalShown -= OnModalShown;
        ModalsManager.ModalHidden -= OnModalHidden;
        // Removes this controller's event listeners in one call, so those added in Subscribe need
        // no single removal.
        _eventDispatcher!.Unsubscribe(this);
        if (View is null)
            return;

        View.OnExitButtonClicked -= ExitButtonClickHandler;
        View.OnTaskStart -= TaskStartHandler;
        View.OnTaskComplete -= TaskCompleteHandler;
        View.OnBatchTasksComplete -= BatchTasksCompleteHandler;
        View.OnPostcardClicked -= OnPostcardClicked;
        View.NotEnoughStarsClicked -= OnNotEnoughStars;
        // Added in ShowConstructionView and not in Subscribe. Removing a handler that was never
        // added has no effect.
        View.OnConstructionHide -= OnConstructionHide;
    }
}
