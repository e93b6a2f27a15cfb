using Engine.Particles;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Episodes.Scenes;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Scripting.Scenes;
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

    /// <summary>The indexes of the buttons that the construction view shows.</summary>
    private readonly List<int> _showingButtons = [];

    /// <summary>The buttons whose task has been started during this showing.</summary>
    private readonly HashSet<BuildButton> _currentActivatedButtons = [];
    private readonly HashSet<string> _batchDoneTasks = [];
    private IReadOnlyList<SceneTaskConfig> _availableTasksForBatchBuild = [];
    private EpisodeSceneView? _sceneView;
    private SceneObject? _sceneViewPrefab;
    private string? _lastSceneUid;
    private EpisodeScreenViewModel? _viewModel;
    private bool _isConstructionView;
    private bool _constructionShowRequested;
    private bool _isShowingConstructionIsInProgress;
    private Action? _onConstructionViewShown;

    /// <summary>Ends the sequences of a showing, a replay among them.</summary>
    private CancellationTokenSource _sequences = new();
    private GenericHudManager _genericHudManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private ITutorialPlaybackController _tutorials = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private NotReadyTaskBubble _notReadyBubble = null!;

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

    public float SnapshotDelay => _sceneView?.SnapshotDelay ?? 0;

    public string SnapshotTaskSoundId => _settings.SnapshotTaskSoundId;

    public UiButton PostcardButton => _postcardButton.Button;

    public bool IsBatchCancelled { get; private set; }

    public bool IrisOutroCompleted
    {
        get => _intro.IrisOutroCompleted;
        set => _intro.IrisOutroCompleted = value;
    }

    public bool CanHideConstruction => _sceneView?.IsSingleTaskMode != true && !IsRevealing;

    /// <summary>The build buttons of the shown scene, in the order of its tasks.</summary>
    public IReadOnlyList<BuildButton> BuildButtons => _sceneView.OrNull()?.BuildButtons ?? [];

    private bool IsRevealing => _constructionShowRequested || _isShowingConstructionIsInProgress;

    public void Setup(string sceneUid, EpisodeScreenViewModel viewModel, SceneObject? sceneTemplate, bool forceReload)
    {
        _viewModel = viewModel;
        viewModel.Vibrations = _vibrations;
        viewModel.IsTutorialSpeaking = () => _tutorials.IsTutorialShouldBlockNonImmediatePopupsDisplay;
        viewModel.SpeechBubblesAutoShowInterval = _settings.SpeechBubblesAutoShowInterval;
        viewModel.DelayBetweenSpeechBubbles = _settings.DelayBetweenSpeechBubbles;
        if (forceReload || ShouldReloadSceneView(sceneUid, sceneTemplate))
            TryDestroyCurrentSceneView();

        if (_sceneView is null && sceneTemplate is not null)
        {
            _sceneView = Templates.Copy(sceneTemplate, _sceneHolder, active: true).Get<EpisodeSceneView>();
            Initialize();
        }

        (_sceneViewPrefab, _lastSceneUid) = (sceneTemplate, sceneUid);
    }

    public void ShowTasks()
    {
        SendTaskCompleted(StandardSceneGraph.StartingState);
        if (_viewModel is null || _sceneView is null)
            return;

        ShowCompletedTasks(_viewModel.CompletedTasks);
        _sceneView.Init(_viewModel);
    }

    public void Replay()
    {
        ShowExitButton();
        _bgButton.RemoveOnClickListeners();
        HideBuildButtons(immediate: true);
        ReplayScene().ForgetInFlow();
    }

    public async Task SkipBatchTasks()
    {
        _skipStoryFx.Play();
        await Delay(_settings.SkipStartDelay);
        IsBatchCancelled = true;
        _sceneView!.IsAutoTaskMode = false;
        ShowCompletedTasks(_viewModel!.CompletedTasks.Except(_batchDoneTasks));
    }

    public void CancelBatch() => IsBatchCancelled = true;

    public void ShowBatchBuildButton(IReadOnlyList<SceneTaskConfig> tasks, BatchBuildMode mode)
    {
        _availableTasksForBatchBuild = [.. tasks];
        _batchBuildButton.ShowBatchHammer(active: tasks.Count > 0, mode);
        _batchBuildButton.OnHammerClick(OnBatchTapped);
        int cost = tasks.Sum(static task => task.StarCost);
        _batchBuildButton.StarCost = cost == 0 && _viewModel!.PhaseTasks is [var first, ..] ? TaskOf(first).StarCost : cost;
    }

    public void HideBatchBuildButton() => _batchBuildButton.Hide(immediate: false);

    public void StartShowConstructionView() => _constructionShowRequested = true;

    public async Task ShowConstructionView(bool withDelay)
    {
        _constructionShowRequested = false;
        if (_isShowingConstructionIsInProgress)
            return;

        if (_sceneView is { IsAutoTaskMode: false })
        {
            HoldSpeechBubblesTimer(ConstructionHolder);
            _isShowingConstructionIsInProgress = true;
            await RevealBuildButtons(withDelay);
            _isConstructionView = true;
            _isShowingConstructionIsInProgress = false;
        }

        Action? waiting = _onConstructionViewShown;
        _onConstructionViewShown = null;
        waiting?.Invoke();
    }

    public async Task HideConstruction()
    {
        HideAll();
        double latest = FrameTime.Now + LongestHideWaitSeconds;
        while (IsRevealing && FrameTime.Now < latest)
            await Frames.Next(LifeToken);

        if (!IsRevealing)
            return;

        QzvDebug.LogError(
            LogCat.Flow,
            $"Construction view is not hidden after {LongestHideWaitSeconds} seconds. Cancelling the request. "
            + $"_isShowingConstructionIsInProgress: {_isShowingConstructionIsInProgress}, "
            + $"_constructionShowRequested: {_constructionShowRequested}");
    }

    public void UpdateBuildButtons()
    {
        foreach (int index in _showingButtons.Where(index => !IsCompleted(index)))
            ShowBuildButton(index);
    }

    public void HideBuildButtons(bool immediate)
    {
        foreach (BuildButton button in BuildButtons)
            HideBuildButton(button, immediate);
    }

    public Task ShowIntro(Action onShowHud, Action onComplete) =>
        _intro.PlayAsync(_sceneView, _viewModel!, onShowHud, onComplete, _sequences.Token);

    public void ShowExitButton()
    {
        _sceneView?.IsSingleTaskMode = false;
        _exitButton.Show();
    }

    public void HideExitButton() => _exitButton.Hide(() =>
    {
        if (!_isConstructionView)
            OnConstructionHideComplete?.Invoke();
    });

    public void ShowPostcard() => _postcardButton.Show();

    public void HidePostcard() => _postcardButton.Hide();

    public void ImpactPostcard() => _postcardButton.Impact();

    public void SetupSpeechBubbles(Transform? container)
    {
        if (_sceneView?.SpeechBubblesContainer is not { } bubbles || container is null || bubbles.Parent == container)
            return;

        // Both canvases have the same size and scale, so the bubbles keep their places on the scene.
        bubbles.SceneObject.SetActive(true);
        container.DestroyChildren();
        bubbles.SetParent(container, keepWorldPlace: false);
    }

    public void ShowSpeechBubbles(string taskUid) => _sceneView?.ShowTaskSpeechBubbles(taskUid).ForgetInFlow();

    public void ScheduleSpeechBubbles() => _sceneView?.ScheduleSpeechBubbles(_viewModel?.CompletedTasks).ForgetInFlow();

    public void HoldSpeechBubblesTimer(string holderId) => _sceneView?.HoldSpeechBubblesTimer(holderId);

    public void ResumeSpeechBubblesTimer(string holderId) => _sceneView?.ResumeSpeechBubblesTimer(holderId);

    public void HideAllBubbles()
    {
        _sceneView?.HideAllBubbles();
        _overlayDialogManager.HideAllOverlayDialogs();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _genericHudManager = context.Resolve<GenericHudManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _tutorials = context.Resolve<ITutorialPlaybackController>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _notReadyBubble = new NotReadyTaskBubble(context, _settings);
        _starFlight.Init(context);
        _intro.Init(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        IsBatchCancelled = true;
        if (_sceneView is not null)
            Initialize();
    }

    protected override void OnHide()
    {
        base.OnHide();
        _sceneView.OrNull()?.ForceHideAllBubbles();
        IsBatchCancelled = true;
        Clear();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clear();
        _sceneView?.SpeechBubblesContainer.OrNull()?.SceneObject.Destroy();
    }

    private Task Delay(float seconds) => Frames.Delay(seconds, _sequences.Token);

    private SceneTaskConfig TaskOf(string taskUid) => _viewModel!.SceneTaskConfigs[_viewModel.IndexOf(taskUid)];

    private BuildButton ButtonOf(string taskUid) => BuildButtons[_viewModel!.IndexOf(taskUid)];

    private bool IsCompleted(int index) => _viewModel!.CompletedTasks.Contains(_viewModel.SceneTaskConfigs[index].Uid);

    private bool IsCamera(int index) => index == BuildButtons.Count - 1;

    private float PauseAfter(SceneTaskConfig task) => task.TaskTimeOverride > 0 ? task.TaskTimeOverride : DelayBetweenTasks;

    private void PlayMediumHaptic() => _vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);

    private bool ShouldReloadSceneView(string sceneUid, SceneObject? sceneTemplate) =>
        sceneTemplate != _sceneViewPrefab || sceneUid != _lastSceneUid;

    private void TryDestroyCurrentSceneView()
    {
        if (_sceneView is null)
            return;

        _bgPressedDetector.Transform.SetParent(_sceneHolder, keepWorldPlace: false);
        _sceneView.SpeechBubblesContainer.OrNull()?.SceneObject.DestroyNow();
        _sceneView.Atlas?.ReleasePages();
        _sceneView.SceneObject.DestroyNow();
        _sceneView = null;
    }

    /// <summary>Starts a showing of the scene, with nothing running and no button shown.</summary>
    private void Initialize()
    {
        EndSequences();
        _sceneView!.SpeechBubblesContainer.OrNull()?.SceneObject.SetActive(true);
        _sceneView.IsAutoTaskMode = _sceneView.IsSingleTaskMode = false;

        _postcardButton.Button.ReplaceOnClick(() => OnPostcardClicked?.Invoke());
        _postcardButton.HideNow();
        _exitButton.Button.ReplaceOnClick(() => OnExitButtonClicked?.Invoke());
        _exitButton.HideNow();
        _batchBuildButton.Hide(immediate: true);
        foreach ((int index, BuildButton button) in BuildButtons.Index())
        {
            HideBuildButton(button, immediate: true);
            button.OnHammerClick(() => OnTaskTapped(index));
        }

        _bgButton.ReplaceOnClick(HideAll);
        _bgPressedDetector.Init(() => OnBackgroundHeld(true), () => OnBackgroundHeld(false));
        if (BuildButtons is [var first, ..])
        {
            _bgPressedDetector.Transform.SetParent(first.Transform.Parent, keepWorldPlace: false);
            _bgPressedDetector.Transform.MoveToBack();
        }
    }

    private void EndSequences()
    {
        _sequences.Cancel();
        _sequences = new CancellationTokenSource();
        _isConstructionView = _constructionShowRequested = _isShowingConstructionIsInProgress = false;
        _onConstructionViewShown = null;
        _batchDoneTasks.Clear();
        _currentActivatedButtons.Clear();
        _showingButtons.Clear();
        _intro.OrNull()?.Stop();
    }

    private void Clear()
    {
        EndSequences();
        foreach (BuildButton button in BuildButtons.Append(_batchBuildButton))
            button.Unsubscribe();

        _viewModel = null;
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
            HoldSpeechBubblesTimer(_bgPressedDetector.Name);
            _genericHudManager.TryToHide(ignoreForceShowing: false);
        }
        else
        {
            ResumeSpeechBubblesTimer(_bgPressedDetector.Name);
            _genericHudManager.TryToShow();
        }
    }

    private async Task RevealBuildButtons(bool withDelay)
    {
        float pause = _settings.PlusButtonsShowDelay;
        _showingButtons.Clear();
        for (int index = 0; index < Math.Min(BuildButtons.Count, _viewModel!.SceneTaskConfigs.Count); index++)
        {
            if (_currentActivatedButtons.Contains(BuildButtons[index]) || IsCompleted(index))
                continue;

            ShowBuildButton(index);
            _showingButtons.Add(index);
            if (_showingButtons.Count >= _settings.OnScreenButtonsCount)
                break;

            if (!withDelay)
                continue;

            await Delay(pause);
            pause *= _settings.PlusButtonsAcceleration;
        }

        await Delay(_settings.DelayForInfo);
        foreach (int index in _showingButtons)
        {
            BuildButton button = BuildButtons[index];
            button.SetClickLockState(false);
            if (IsCamera(index))
                button.ShowCameraInfo();
            else
                button.ShowHammerInfo();
        }
    }

    private void ShowBuildButton(int index)
    {
        SceneTaskConfig task = _viewModel!.SceneTaskConfigs[index];
        BuildButton button = BuildButtons[index];
        button.StarCost = task.StarCost;
        bool affordable = _viewModel.AvailableStars >= task.StarCost;
        bool ready = _viewModel.PhaseTasks.Contains(task.Uid);
        if (IsCamera(index))
            button.ShowCamera(affordable, ready);
        else
            button.ShowHammer(affordable, ready);

        RemoveTapHandlers(button);
        button.NotEnoughStarsClicked += ShowNotEnoughStars;
        button.NotReadyTaskClicked += ShowNotReadyTask;
    }

    private void HideBuildButton(BuildButton button, bool immediate)
    {
        RemoveTapHandlers(button);
        button.Hide(immediate);
    }

    private void RemoveTapHandlers(BuildButton button)
    {
        button.NotEnoughStarsClicked -= ShowNotEnoughStars;
        button.NotReadyTaskClicked -= ShowNotReadyTask;
    }

    /// <summary>Runs an action now, or once at the end of the reveal.</summary>
    private void WhenRevealed(Action action)
    {
        if (!IsRevealing)
        {
            action();
            return;
        }

        _onConstructionViewShown -= action;
        _onConstructionViewShown += action;
    }

    private void HideBuildButtonsWhenReady() => WhenRevealed(() => HideBuildButtons(immediate: false));

    private void HideAll() => WhenRevealed(HideConstructionView);

    private void HideConstructionView()
    {
        if (!_isConstructionView || IsRevealing || _sceneView is not { IsAutoTaskMode: false, IsSingleTaskMode: false })
            return;

        ResumeSpeechBubblesTimer(ConstructionHolder);
        _isConstructionView = false;
        HideBatchBuildButton();
        HideExitButton();
        Action? listeners = OnConstructionHide;
        OnConstructionHide = null;
        listeners?.Invoke();
    }

    private void ShowNotEnoughStars(BuildButton button)
    {
        // The construction view can't make way for the modal while a task plays.
        if (_viewModel!.AvailableStars < button.StarCost && !_sceneView!.IsSingleTaskMode)
            NotEnoughStarsClicked?.Invoke();
    }

    private void ShowNotReadyTask(Transform anchor)
    {
        int index = BuildButtons.Index().First(entry => entry.Item._floatingTextHolder == anchor).Index;
        _notReadyBubble.Show(anchor, _viewModel!.SceneTaskConfigs[index], _viewModel);
        HudTaps.Log("edit_mode", "not_ready_task");
    }

    private void OnTaskTapped(int index)
    {
        BuildButton button = BuildButtons[index];
        if (_sceneView!.IsAutoTaskMode || _currentActivatedButtons.Contains(button)
            || _viewModel!.AvailableStars < button.StarCost)
            return;

        HideAllBubbles();
        PlayMediumHaptic();
        AudioProxy.PlaySound("GenericButtonTap");
        if (!_isConstructionView)
        {
            button.ResetLock();
            return;
        }

        _sceneView.IsSingleTaskMode = true;
        HudTaps.Log("edit_mode", IsCamera(index) ? "camera_button" : "hammer_button");
        if (IsCamera(index))
            button.AnimateCameraInteraction();
        else
            button.AnimateHammerInteraction();

        _currentActivatedButtons.Add(button);
        IsBatchCancelled = false;
        OnTaskStart?.Invoke(_viewModel.SceneTaskConfigs[index].Uid);
        HideBatchBuildButton();
        HideExitButton();
        PlayTask(index).ForgetInFlow();
    }

    private async Task PlayTask(int index)
    {
        await _starFlight.StartStarFlyAnimation(BuildButtons[index], onStarLanded: null, _sequences.Token);
        await OnStarAnimationComplete(index);
    }

    /// <summary>Changes the scene for a task whose last star has landed.</summary>
    private async Task OnStarAnimationComplete(int index)
    {
        BuildButton button = BuildButtons[index];
        HideBuildButton(button, immediate: false);
        AudioProxy.PlaySound(_settings.SceneTaskCompleteSoundId);
        await Delay(_settings.CompleteTaskDelay);
        OnTaskComplete?.Invoke(_viewModel!.SceneTaskConfigs[index].Uid);
        await Delay(_settings.TaskDelay);
        button.InvokeClick();
        PlayMediumHaptic();

        // No exit button follows the last task to end the mode.
        if (_viewModel!.CompletedTasks.Count == _viewModel.SceneTaskConfigs.Count)
            _sceneView!.IsSingleTaskMode = false;
    }

    private void OnBatchTapped()
    {
        if (!_isConstructionView)
        {
            _batchBuildButton.ResetLock();
            return;
        }

        if (_sceneView!.IsAutoTaskMode)
            return;

        if (_availableTasksForBatchBuild.Count == 0)
        {
            ShowNotEnoughStars(_batchBuildButton);
            return;
        }

        _currentActivatedButtons.UnionWith(_availableTasksForBatchBuild.Select(task => ButtonOf(task.Uid)));
        HideAllBubbles();
        _sceneView.IsAutoTaskMode = true;
        _batchBuildButton.AnimateHammerInteraction();
        HideBuildButtonsWhenReady();
        HideExitButton();
        PlayBatch(_availableTasksForBatchBuild).ForgetInFlow();
    }

    private async Task PlayBatch(IReadOnlyList<SceneTaskConfig> tasks)
    {
        await _starFlight.StartStarFlyAnimation(_batchBuildButton, _batchBuildButton.AnimateBatchImpact, _sequences.Token);
        await OnBatchBuildClicked(tasks);
    }

    /// <summary>Plays the tasks of a batch whose last star has landed.</summary>
    private async Task OnBatchBuildClicked(IReadOnlyList<SceneTaskConfig> tasks)
    {
        HideExitButton();
        IsBatchCancelled = false;
        await _batchBuildButton.SetBatchNormalState().WaitAsync(_sequences.Token);
        HideBatchBuildButton();
        await Delay(_settings.CompleteTaskDelay + _settings.BatchDelay);

        _batchDoneTasks.Clear();
        OnBatchTasksComplete?.Invoke(tasks);
        foreach (SceneTaskConfig task in tasks)
        {
            ButtonOf(task.Uid).InvokeClick();
            _batchDoneTasks.Add(task.Uid);
            AudioProxy.PlaySound(_settings.SceneTaskCompleteSoundId);
            PlayMediumHaptic();
            await Delay(PauseAfter(task));
            if (IsBatchCancelled)
                return;
        }

        _sceneView!.IsAutoTaskMode = false;
        if (_viewModel!.CompletedTasks.Count < _viewModel.SceneTaskConfigs.Count)
            ShowExitButton();
    }

    private async Task ReplayScene()
    {
        SendTaskCompleted(StandardSceneGraph.StartingState);
        await Delay(_settings.DelayBeforeReplay);
        foreach ((BuildButton button, SceneTaskConfig task) in BuildButtons.Zip(_viewModel!.SceneTaskConfigs))
        {
            button.InvokeClick();
            await Delay(PauseAfter(task));
        }
    }

    /// <summary>A saved task that the scene no longer has is passed over.</summary>
    private void ShowCompletedTasks(IEnumerable<string> taskUids)
    {
        foreach (int index in taskUids.Select(_viewModel!.IndexOf).Where(index => index >= 0 && index < BuildButtons.Count))
            SendTaskCompleted(BuildButtons[index].Name);
    }

    private void SendTaskCompleted(string buttonName)
    {
        EpisodeTaskCompletedEvent message = _eventDispatcher.GetMessage<EpisodeTaskCompletedEvent>();
        message.TaskUid = buttonName;
        _eventDispatcher.TriggerEvent(message);
    }
}
