/*
 * Puts a scene on the screen, wires its build buttons and turns taps into running tasks. Setup
 * stores the view model and copies the scene template, Initialize wires the buttons, and ShowTasks
 * brings the scene to its completed state. ConstructionButtons handles the reveal and TaskPlayback
 * the sequences; EndSequences replaces both along with the cancellation source, so that a new
 * showing starts from a clean state. Three flags track the construction view, and a request to
 * hide it during a reveal is parked in _onConstructionViewShown.
 */
using Engine.Particles;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials;
using Tilewind.Services.Haptics;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Shows a scene with its build buttons, and plays its tasks.</summary>
/// <remarks>
/// The construction view goes from hidden over requested and revealing to up. A request to hide it that comes before it is up is
/// carried out at the end of the reveal. It stays up while a single task or a batch plays.
/// </remarks>
public sealed class EpisodeScreenViewPresenter : ScreensViewPresenter, IEpisodeScreenViewPresenter
{
    /// <summary>
    /// ShowConstructionView holds the speech bubble timer under this id and HideConstructionView
    /// resumes it under the same one, so the two must match.
    /// </summary>
    private const string ConstructionHolder = "Construction";
    private const double LongestHideWaitSeconds = 3;

    [Authored]
    internal Transform _sceneHolder = null!;

    [Authored]
    internal UiButton _bgButton = null!;

    /// <summary>Lies behind the build buttons of whichever scene is shown.</summary>
    [Authored]
    internal PressedDetector _bgPressedDetector = null!;

    [Authored]
    internal PopButton _exitButton = null!;

    [Authored]
    internal PopButton _postcardButton = null!;

    [Authored]
    internal BuildButton _batchBuildButton = null!;

    [Authored]
    internal StarFlight _starFlight = null!;

    [Authored]
    internal EpisodeIntro _intro = null!;

    [Authored]
    internal ParticleEffect _skipStoryFx = null!;

    [Authored]
    internal EpisodeScreenSettings _settings = new();

    /// <summary>
    /// The tasks last offered on the batch button. A tap plays exactly these, and an empty list
    /// turns the tap into a check for missing stars.
    /// </summary>
    private IReadOnlyList<SceneTaskConfig> _availableTasksForBatchBuild = [];
    /// <summary>
    /// The template and uid of the last Setup, compared by the next one to decide whether the view
    /// can be kept.
    /// </summary>
    private SceneObject? _sceneViewPrefab;
    private string? _lastSceneUid;
    /// <summary>
    /// True from the end of a reveal until HideConstructionView. Taps on build buttons start tasks
    /// only while it is set.
    /// </summary>
    private bool _isConstructionView;
    /// <summary>
    /// Bridges the time between StartShowConstructionView and ShowConstructionView, in which a hide
    /// request must already wait although nothing is being revealed yet.
    /// </summary>
    private bool _constructionShowRequested;
    private bool _isShowingConstructionIsInProgress;
    /// <summary>
    /// Actions parked by WhenRevealed. They run once when the reveal ends, and are dropped if the
    /// showing ends first.
    /// </summary>
    private Action? _onConstructionViewShown;

    /// <summary>Ends the sequences of a showing, a replay among them.</summary>
    private CancellationTokenSource _sequences = new();
    private GenericHudManager _genericHudManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private ITutorialPlaybackController _tutorials = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private NotReadyTaskBubble _notReadyBubble = null!;
    private TaskPlayback _playback = null!;

    public event Action? NotEnoughStarsClicked;

    public event Action<string>? OnTaskStart;

    public event Action<string>? OnTaskComplete;

    public event Action<IReadOnlyList<SceneTaskConfig>>? OnBatchTasksComplete;

    public event Action? OnConstructionHide;

    public event Action? OnConstructionHideComplete;

    public event Action? OnExitButtonClicked;

    public event Action? OnPostcardClicked;

    /// <summary>Null, because the screen is drawn without a camera: its world positions are screen points.</summary>
    public ViewCamera? ScreenCamera => SceneObject.Get<UiCanvas>()!.Camera;

    public float CTADelay => _settings.CtaDelay;

    public float DelayBetweenTasks => _settings.DelayBetweenTasks;

    public float DelayForBuildAllButton => _settings.DelayForBuildAllButton;

    public float EditModeTopBarDelay => _settings.EditModeTopBarDelay;

    public float RewardAnimationDuration => _settings.RewardAnimationDuration;

    public float CameraMomentDuration => _settings.CameraMomentDuration;

    public float StarFlyDuration => _starFlight._starFlyDuration;

    public float SnapshotDelay => SceneView?.SnapshotDelay ?? 0;

    public string SnapshotTaskSoundId => _settings.SnapshotTaskSoundId;

    public UiButton PostcardButton => _postcardButton.Button;

    public bool IsBatchCancelled { get; internal set; }

    public bool IrisOutroCompleted
    {
        get => _intro.IrisOutroCompleted;
        set => _intro.IrisOutroCompleted = value;
    }

    /// <summary>
    /// Without a scene the first comparison is null against true, which holds, so only a reveal can
    /// then make this false.
    /// </summary>
    public bool CanHideConstruction => SceneView?.IsSingleTaskMode != true && !IsRevealing;

    /// <summary>The build buttons of the shown scene, in the order of its tasks.</summary>
    public IReadOnlyList<BuildButton> BuildButtons => SceneView.OrNull()?.BuildButtons ?? [];

    /// <summary>Null before the first scene.</summary>
    internal EpisodeSceneView? SceneView { get; private set; }

    /// <summary>Null while the screen is hidden.</summary>
    internal EpisodeScreenViewModel? ViewModel { get; private set; }

    /// <summary>
    /// Null until OnContextInitialized has run EndSequences, and a new object after each later run,
    /// so callers should read the property afresh rather than keep its value.
    /// </summary>
    internal ConstructionButtons Buttons { get; private set; } = null!;

    /// <summary>Ends with the showing.</summary>
    internal CancellationToken SequenceToken => _sequences.Token;

    private bool IsRevealing => _constructionShowRequested || _isShowingConstructionIsInProgress;

    public void Setup(string sceneUid, EpisodeScreenViewModel viewModel, SceneObject? sceneTemplate, bool forceReload)
    {
        ViewModel = viewModel;
        viewModel.Vibrations = _vibrations;
        viewModel.IsTutorialSpeaking = () => _tutorials.IsTutorialShouldBlockNonImmediatePopupsDisplay;
        viewModel.SpeechBubblesAutoShowInterval = _settings.SpeechBubblesAutoShowInterval;
        viewModel.DelayBetweenSpeechBubbles = _settings.DelayBetweenSpeechBubbles;
        // The old view must go first, because the copy below is made only while SceneView is null.
        if (forceReload || ShouldReloadSceneView(sceneUid, sceneTemplate))
            TryDestroyCurrentSceneView();

        // A null template leaves the screen without a scene. As the null is remembered, the next
        // Setup with a real template differs from it and copies that template even for the same
        // uid.
        if (SceneView is null && sceneTemplate is not null)
        {
            SceneView = Templates.Copy(sceneTemplate, _sceneHolder, active: true).Get<EpisodeSceneView>();
            Initialize();
        }

        (_sceneViewPrefab, _lastSceneUid) = (sceneTemplate, sceneUid);
    }

    /// <summary>
    /// The order matters: the worn scene is the base, the completed tasks are laid over it, and
    /// only then does the scene view receive the model. The worn scene is requested even before the
    /// check for a missing model.
    /// </summary>
    public void ShowTasks()
    {
        _playback.ShowWornScene();
        if (ViewModel is null || SceneView is null)
            return;

        _playback.ShowCompletedTasks(ViewModel.CompletedTasks);
        SceneView.Init(ViewModel);
    }

    public void Replay()
    {
        ShowExitButton();
        // Initialize made a background tap hide the construction view. A replay has none to hide,
        // so the tap is disconnected until the next Initialize.
        _bgButton.RemoveOnClickListeners();
        HideBuildButtons(immediate: true);
        _playback.ReplayScene().ForgetInFlow();
    }

    public Task SkipBatchTasks() => _playback.SkipBatch();

    public void CancelBatch() => IsBatchCancelled = true;

    public void ShowBatchBuildButton(IReadOnlyList<SceneTaskConfig> tasks, BatchBuildMode mode)
    {
        _availableTasksForBatchBuild = [.. tasks];
        _batchBuildButton.ShowBatchHammer(active: tasks.Count > 0, mode);
        _batchBuildButton.OnHammerClick(OnBatchTapped);
        int cost = tasks.Sum(static task => task.StarCost);
        // Tasks of 2 and 3 stars show a price of 5. With no tasks on offer the sum is 0, and the
        // button shows the price of the phase's first task instead, which OnBatchTapped then
        // compares with the player's stars. An empty phase leaves it at 0.
        _batchBuildButton.StarCost = cost == 0 && ViewModel!.PhaseTasks is [var first, ..] ? TaskOf(first).StarCost : cost;
    }

    public void HideBatchBuildButton() => _batchBuildButton.Hide(immediate: false);

    /// <summary>
    /// From here on hide requests are parked, so a call to ShowConstructionView has to follow to
    /// release them.
    /// </summary>
    public void StartShowConstructionView() => _constructionShowRequested = true;

    public async Task ShowConstructionView(bool withDelay)
    {
        _constructionShowRequested = false;
        // A second call during a reveal leaves at once. The parked actions stay with the first
        // call, which runs them when its reveal ends.
        if (_isShowingConstructionIsInProgress)
            return;

        // With no scene, or while a batch plays, the reveal is skipped, but the parked actions
        // below still run and nobody is left waiting.
        if (SceneView is { IsAutoTaskMode: false })
        {
            HoldSpeechBubblesTimer(ConstructionHolder);
            _isShowingConstructionIsInProgress = true;
            await Buttons.Reveal(withDelay);
            // Both flags must be settled before the parked actions run, because
            // HideConstructionView does nothing unless the view is up and no reveal is in
            // progress.
            _isConstructionView = true;
            _isShowingConstructionIsInProgress = false;
        }

        Action? waiting = _onConstructionViewShown;
        // Emptied before the call, so that an action parked by one of these actions is kept for
        // the next reveal instead of being wiped.
        _onConstructionViewShown = null;
        waiting?.Invoke();
    }

    /// <summary>
    /// HideAll either hides the view at once or parks the request. In the first case the loop has
    /// no turn and the task ends without waiting; otherwise it looks once a frame whether the
    /// reveal is over.
    /// </summary>
    public async Task HideConstruction()
    {
        HideAll();
        double latest = FrameTime.Now + LongestHideWaitSeconds;
        while (IsRevealing && FrameTime.Now < latest)
            await Frames.Next(LifeToken);

        // Asks for the state and not the clock, so a reveal that ends on the very last frame is
        // not logged as an error.
        if (!IsRevealing)
            return;

        QzvDebug.LogError(
            LogCat.Flow,
            $"Construction view is not hidden after {LongestHideWaitSeconds} seconds. Cancelling the request. "
            + $"_isShowingConstructionIsInProgress: {_isShowingConstructionIsInProgress}, "
            + $"_constructionShowRequested: {_constructionShowRequested}");
    }

    public void UpdateBuildButtons() => Buttons.Update();

    public void HideBuildButtons(bool immediate) => Buttons.HideAll(immediate);

    public Task ShowIntro(Action onShowHud, Action onComplete) =>
        _intro.PlayAsync(SceneView, ViewModel!, onShowHud, onComplete, _sequences.Token);

    public void ShowExitButton()
    {
        // OnTaskTapped set this mode when it hid the button. Clearing it here lets the
        // construction view be hidden again.
        SceneView?.IsSingleTaskMode = false;
        _exitButton.Show();
    }

    public void HideExitButton() => _exitButton.Hide(() =>
    {
        // Read when the button has gone, not when the hiding starts. A tapped task also hides the
        // button, but the view stays up then and the event must not be raised.
        if (!_isConstructionView)
            OnConstructionHideComplete?.Invoke();
    });

    public void ShowPostcard() => _postcardButton.Show();

    public void HidePostcard() => _postcardButton.Hide();

    public void ImpactPostcard() => _postcardButton.Impact();

    public void SetupSpeechBubbles(Transform? container)
    {
        // Bubbles that already sit in the container must stop here, because clearing its children
        // below would destroy them.
        if (SceneView?.SpeechBubblesContainer is not { } bubbles || container is null || bubbles.Parent == container)
            return;

        // Both canvases have the same size and scale, so the bubbles keep their places on the scene.
        bubbles.SceneObject.SetActive(true);
        container.DestroyChildren();
        // The bubbles now live outside the scene's tree, so destroying the scene no longer
        // destroys them. TryDestroyCurrentSceneView and OnDestroyed do that separately.
        bubbles.SetParent(container, keepWorldPlace: false);
    }

    public void ShowSpeechBubbles(string taskUid) => SceneView?.ShowTaskSpeechBubbles(taskUid).ForgetInFlow();

    public void ScheduleSpeechBubbles() => SceneView?.ScheduleSpeechBubbles(ViewModel?.CompletedTasks).ForgetInFlow();

    public void HoldSpeechBubblesTimer(string holderId) => SceneView?.HoldSpeechBubblesTimer(holderId);

    public void ResumeSpeechBubblesTimer(string holderId) => SceneView?.ResumeSpeechBubblesTimer(holderId);

    public void HideAllBubbles()
    {
        SceneView?.HideAllBubbles();
        _overlayDialogManager.HideAllOverlayDialogs();
    }

    /// <summary>
    /// An event can be raised only from within its own class, so this and the next method open the
    /// two to the rest of the assembly.
    /// </summary>
    internal void RaiseTaskComplete(string taskUid) => OnTaskComplete?.Invoke(taskUid);

    internal void RaiseBatchTasksComplete(IReadOnlyList<SceneTaskConfig> tasks) => OnBatchTasksComplete?.Invoke(tasks);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _genericHudManager = context.Resolve<GenericHudManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _tutorials = context.Resolve<ITutorialPlaybackController>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _notReadyBubble = new NotReadyTaskBubble(context, _settings);
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _starFlight.Init(context);
        _intro.Init(context);
        // Comes last because it passes the vibrations and the dispatcher resolved above to the new
        // playback. Buttons and _playback are null before it.
        EndSequences();
    }

    protected override void OnShow()
    {
        base.OnShow();
        IsBatchCancelled = true;
        // OnHide unsubscribed the build buttons, so a view that was kept has to be wired again.
        if (SceneView is not null)
            Initialize();
    }

    protected override void OnHide()
    {
        base.OnHide();
        SceneView.OrNull()?.ForceHideAllBubbles();
        IsBatchCancelled = true;
        Clear();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clear();
        SceneView?.SpeechBubblesContainer.OrNull()?.SceneObject.Destroy();
    }

    /// <summary>
    /// Reads the token at the call, so a delay that is under way when the showing ends is
    /// cancelled, while later ones follow the new source.
    /// </summary>
    internal Task Delay(float seconds) => Frames.Delay(seconds, _sequences.Token);

    private SceneTaskConfig TaskOf(string taskUid) => ViewModel!.SceneTaskConfigs[ViewModel.IndexOf(taskUid)];

    private bool ShouldReloadSceneView(string sceneUid, SceneObject? sceneTemplate) =>
        sceneTemplate != _sceneViewPrefab || sceneUid != _lastSceneUid;

    private void TryDestroyCurrentSceneView()
    {
        if (SceneView is null)
            return;

        // Initialize may have moved the detector into the scene, where it would be destroyed along
        // with it and be missing for the next scene.
        _bgPressedDetector.Transform.SetParent(_sceneHolder, keepWorldPlace: false);
        SceneView.SpeechBubblesContainer.OrNull()?.SceneObject.DestroyNow();
        SceneView.Atlas?.ReleasePages();
        SceneView.SceneObject.DestroyNow();
        SceneView = null;
    }

    /// <summary>Starts a showing of the scene, with nothing running and no button shown.</summary>
    private void Initialize()
    {
        // Has to be first: it creates the Buttons object that the loop below uses to hide the
        // build buttons.
        EndSequences();
        SceneView!.SpeechBubblesContainer.OrNull()?.SceneObject.SetActive(true);
        SceneView.IsAutoTaskMode = SceneView.IsSingleTaskMode = false;

        // The event is read at the tap and not now, so handlers that subscribe after this line are
        // still reached.
        _postcardButton.Button.ReplaceOnClick(() => OnPostcardClicked?.Invoke());
        _postcardButton.HideNow();
        _exitButton.Button.ReplaceOnClick(() => OnExitButtonClicked?.Invoke());
        _exitButton.HideNow();
        _batchBuildButton.Hide(immediate: true);
        foreach ((int index, BuildButton button) in BuildButtons.Index())
        {
            Buttons.Hide(button, immediate: true);
            // The position of a button is also that of its task in SceneTaskConfigs, so the index
            // is all that a tap needs to pass on.
            button.OnHammerClick(() => OnTaskTapped(index));
        }

        _bgButton.ReplaceOnClick(HideAll);
        _bgPressedDetector.Init(() => OnBackgroundHeld(true), () => OnBackgroundHeld(false));
        if (BuildButtons is [var first, ..])
        {
            _bgPressedDetector.Transform.SetParent(first.Transform.Parent, keepWorldPlace: false);
            // As a sibling behind the buttons, the detector gets the presses that miss them and
            // does not cover them.
            _bgPressedDetector.Transform.MoveToBack();
        }
    }

    private void EndSequences()
    {
        // Cancelled before it is replaced, so running sequences stop on the old token and new ones
        // start with a fresh one.
        _sequences.Cancel();
        _sequences = new CancellationTokenSource();
        // A reveal that is cut short may not reach the lines that reset its flags, and a flag left
        // set would park hide requests in the next showing.
        _isConstructionView = _constructionShowRequested = _isShowingConstructionIsInProgress = false;
        _onConstructionViewShown = null;
        Buttons = new ConstructionButtons(this, ShowNotEnoughStars, ShowNotReadyTask);
        _playback = new TaskPlayback(this, _vibrations, _eventDispatcher);
        _intro.OrNull()?.Stop();
    }

    private void Clear()
    {
        EndSequences();
        foreach (BuildButton button in BuildButtons.Append(_batchBuildButton))
            button.Unsubscribe();

        // Setup has to supply a new model before the next showing can use its tasks or stars.
        ViewModel = null;
        OnConstructionHide = null;
        OnTaskStart = OnTaskComplete = null;
        OnBatchTasksComplete = null;
    }

    /// <summary>A long press shows the scene without the HUD.</summary>
    private void OnBackgroundHeld(bool isHeld)
    {
        if (_isConstructionView || IsRevealing)
            return;

        if (isHeld)
        {
            // The detector's name serves as the holder id in both branches, so the release resumes
            // the hold that the press made.
            HoldSpeechBubblesTimer(_bgPressedDetector.Name);
            _genericHudManager.TryToHide(ignoreForceShowing: false);
        }
        else
        {
            ResumeSpeechBubblesTimer(_bgPressedDetector.Name);
            _genericHudManager.TryToShow();
        }
    }

    /// <summary>Runs an action now, or once at the end of the reveal.</summary>
    private void WhenRevealed(Action action)
    {
        if (!IsRevealing)
        {
            action();
            return;
        }

        // Removing before adding keeps an action from being parked twice. Two background taps
        // during a reveal leave one HideConstructionView, since delegates of the same method and
        // object are equal.
        _onConstructionViewShown -= action;
        _onConstructionViewShown += action;
    }

    private void HideBuildButtonsWhenReady() => WhenRevealed(() => HideBuildButtons(immediate: false));

    private void HideAll() => WhenRevealed(HideConstructionView);

    private void HideConstructionView()
    {
        // Checked when the action runs, which may be long after the request: a task or batch that
        // has started since keeps the view up.
        if (!_isConstructionView || IsRevealing || SceneView is not { IsAutoTaskMode: false, IsSingleTaskMode: false })
            return;

        ResumeSpeechBubblesTimer(ConstructionHolder);
        // Cleared before HideExitButton, whose callback raises OnConstructionHideComplete only
        // when it finds this false.
        _isConstructionView = false;
        HideBatchBuildButton();
        HideExitButton();
        Action? listeners = OnConstructionHide;
        // Handlers serve for a single hide. Detaching them before the call lets one of them
        // subscribe again for the next hide.
        OnConstructionHide = null;
        listeners?.Invoke();
    }

    /// <summary>
    /// Stays silent when the stars suffice: with 3 stars a price of 4 raises the event and a price
    /// of 3 does not.
    /// </summary>
    private void ShowNotEnoughStars(BuildButton button)
    {
        // The construction view can't make way for the modal while a task plays.
        if (ViewModel!.AvailableStars < button.StarCost && !SceneView!.IsSingleTaskMode)
            NotEnoughStarsClicked?.Invoke();
    }

    private void ShowNotReadyTask(Transform anchor)
    {
        // The bubble's anchor identifies its button, and the button's position gives the task. An
        // anchor of no button makes First throw.
        int index = BuildButtons.Index().First(entry => entry.Item._floatingTextHolder == anchor).Index;
        _notReadyBubble.Show(anchor, ViewModel!.SceneTaskConfigs[index], ViewModel);
        HudTaps.Log("edit_mode", "not_ready_task");
    }

    private void OnTaskTapped(int index)
    {
        BuildButton button = BuildButtons[index];
        // A running batch, a task already started or a lack of stars ends the tap without sound or
        // haptics. Stars equal to the price are enough.
        if (SceneView!.IsAutoTaskMode || Buttons.IsActivated(button)
            || ViewModel!.AvailableStars < button.StarCost)
            return;

        HideAllBubbles();
        _vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        AudioProxy.PlaySound("GenericButtonTap");
        // Before the view is up the tap gives feedback only. The lock is reset so that the button
        // can be tapped again.
        if (!_isConstructionView)
        {
            button.ResetLock();
            return;
        }

        // Set before OnTaskStart is raised, so a handler that asks to hide the construction view
        // finds it held by the task.
        SceneView.IsSingleTaskMode = true;
        HudTaps.Log("edit_mode", Buttons.IsCamera(index) ? "camera_button" : "hammer_button");
        if (Buttons.IsCamera(index))
            button.AnimateCameraInteraction();
        else
            button.AnimateHammerInteraction();

        Buttons.Activate(button);
        IsBatchCancelled = false;
        OnTaskStart?.Invoke(ViewModel.SceneTaskConfigs[index].Uid);
        HideBatchBuildButton();
        HideExitButton();
        _playback.PlayTask(index).ForgetInFlow();
    }

    private void OnBatchTapped()
    {
        if (!_isConstructionView)
        {
            _batchBuildButton.ResetLock();
            return;
        }

        if (SceneView!.IsAutoTaskMode)
            return;

        // No affordable task: the batch button now carries the price of the phase's first task,
        // and that is what is compared with the stars.
        if (_availableTasksForBatchBuild.Count == 0)
        {
            ShowNotEnoughStars(_batchBuildButton);
            return;
        }

        // Marked before playback starts, which makes OnTaskTapped refuse these buttons.
        foreach (SceneTaskConfig task in _availableTasksForBatchBuild)
            Buttons.Activate(BuildButtons[ViewModel!.IndexOf(task.Uid)]);

        HideAllBubbles();
        SceneView.IsAutoTaskMode = true;
        _batchBuildButton.AnimateHammerInteraction();
        HideBuildButtonsWhenReady();
        HideExitButton();
        _playback.PlayBatch(_availableTasksForBatchBuild).ForgetInFlow();
    }
}
