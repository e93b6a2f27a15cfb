using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Meta.Episodes.Completion;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Episodes.Screens;

/// <summary>Runs the sequence after a scene's last task: the reward, the photograph, and the journey to the next scene.</summary>
/// <remarks>
/// One object serves one showing of the episode screen. The reward is paid and the next scene opened before anything is shown, so
/// the player may leave at any point of the sequence.
/// </remarks>
/// <param name="context">The context of the screen.</param>
/// <param name="view">The view of the screen.</param>
/// <param name="viewModel">The scene that is shown.</param>
/// <param name="hideConstructionView">Takes the construction view down.</param>
/// <param name="cancel">Cancelled when the showing ends.</param>
internal sealed class SceneCompletion(
    IContext context,
    IEpisodeScreenViewPresenter view,
    EpisodeScreenViewModel viewModel,
    Func<Task> hideConstructionView,
    CancellationToken cancel)
{
    /// <summary>Seconds after which the sequence goes on although the progress bar has not reported that it is full.</summary>
    private const double LongestProgressBarWait = 6;

    private readonly IEpisodicScenesManager _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
    private readonly IEpisodeTaskManager _episodeTaskManager = context.Resolve<IEpisodeTaskManager>();
    private readonly GenericHudManager _genericHudManager = context.Resolve<GenericHudManager>();
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IModalsManager _modalsManager = context.Resolve<IModalsManager>();
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private SceneCompletionModalController? _sceneCompletionModal;
    private SnapshotTaskModalController? _snapshotTaskModalController;
    private TapToSkipModalController? _tapToSkipModalController;
    private bool _hasNewScene;

    /// <summary>The player has closed the scene-completion modal, which ends the sequence.</summary>
    private bool _skipScene;

    /// <summary>The postcard button stays when the snapshot modal closes.</summary>
    private bool _keepPostCard;

    /// <summary>True once the scene was completed during this showing.</summary>
    public bool IsSceneCompleted { get; private set; }

    /// <summary>False from the start of a task until the HUD's progress bar has caught up.</summary>
    public bool IsProgressBarFilled { get; set; }

    private EpisodeScreenMode Mode
    {
        get => _episodicScenesManager.ScreenMode;
        set => _episodicScenesManager.ScreenMode = value;
    }

    public void Subscribe()
    {
        _eventDispatcher.AddListener<AllSceneTasksCompletedEvent>(AllTasksCompletedHandler);
        _eventDispatcher.AddListener<EpisodicProgressBarAnimationFinishEvent>(OnProgressBarFilled);
        _eventDispatcher.AddListener<OnClaimDone>(ClaimDoneHandler);
    }

    public void Unsubscribe()
    {
        _eventDispatcher.Unsubscribe(this);
        _sceneCompletionModal?.OnModalHide -= OnSceneCompletionClicked;

        // A link may lead away from the scene, and these stay when all modals are hidden.
        HideIfOpen(_tapToSkipModalController);
        HideIfOpen(_snapshotTaskModalController);
        HideIfOpen(_sceneCompletionModal);

        // The player may leave before the reward has flown.
        _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.SceneComplete);
    }

    /// <summary>
    /// Answers a request to build in a finished scene with the next scene, or with the news that there is none.
    /// </summary>
    public void GoOnFromCompletedScene()
    {
        if (_episodicScenesManager.GetReadyToOpenScenes().Count > 0)
            TravelOnAsync().ForgetInFlow();
        else
            ShowEndOfContentModal();
    }

    private void OnProgressBarFilled(EpisodicProgressBarAnimationFinishEvent message) => IsProgressBarFilled = true;

    private void AllTasksCompletedHandler(AllSceneTasksCompletedEvent message) => CompleteAsync(message.Arg0).ForgetInFlow();

    private void ClaimDoneHandler(OnClaimDone message)
    {
        if (message.Arg0 is { } gameEvent && EndOfContentEvents.IsEndOfContent(gameEvent))
            TravelOnAsync().ForgetInFlow();
    }

    private async Task TravelOnAsync()
    {
        await TryOpenNextScene();
        if (_hasNewScene && !cancel.IsCancellationRequested)
            ReloadScreen();
    }

    private async Task CompleteAsync(string sceneUid)
    {
        _episodicScenesManager.OpenData = default;
        IsSceneCompleted = true;
        GrantSceneRewards(sceneUid);
        if (Mode == EpisodeScreenMode.AutoTask)
            ShowTapToSkipModal();

        await TryOpenNextScene();
        await Frames.Until(() => Mode != EpisodeScreenMode.AutoTask, cancel);
        double latest = FrameTime.Now + LongestProgressBarWait;
        await Frames.Until(() => IsProgressBarFilled || FrameTime.Now >= latest, cancel);
        HideIfOpen(_tapToSkipModalController);

        Mode = EpisodeScreenMode.SceneCompletion;
        await RunSceneCompletionActions(sceneUid);
        HideIfOpen(_snapshotTaskModalController);
        await hideConstructionView();

        _episodicScenesManager.UICurrentSceneUid = context.Resolve<IPlayerManager>().Player!.CurrentEpisodeScene;
        _genericHudManager.BottomBarController.RefreshFlowButtons();
        Mode = EpisodeScreenMode.Default;
        if (_hasNewScene)
            LeaveForNewScene();
        else
            ShowEndOfContentModal();
    }

    private void GrantSceneRewards(string sceneUid) => _walletManager.TransactionController.MakeTransaction(
        new Transaction()
            .AddTag(TransactionTag.SceneComplete)
            .Earn(_episodicScenesManager.RewardOf(sceneUid))
            .SetAnalyticsData("travel_journal", "scene_completion", sceneUid));

    /// <summary>Opens the next scene if one is ready. A worker thread finds it, and groups its tasks afterwards.</summary>
    private async Task TryOpenNextScene()
    {
        string? next =
            await Background.Run(() => _episodicScenesManager.GetReadyToOpenScenes() is [var first, ..] ? first : null);
        _hasNewScene = next is not null;
        if (next is null)
            return;

        _episodicScenesManager.OpenScene(next);
        await Background.Run(() => _episodeTaskManager.CacheGroupsOfSameDependencies(next));
    }

    private void ShowTapToSkipModal()
    {
        _tapToSkipModalController = _modalsBuilder.CreateModalView<TapToSkipModalController>(ModalsType.TapToSkipModal)!;
        _tapToSkipModalController.OnSkipButtonPressed += SkipSceneCompletion;
        _tapToSkipModalController.ShowModal();
    }

    private void SkipSceneCompletion()
    {
        HideIfOpen(_tapToSkipModalController);
        view.SkipBatchTasks().ForgetInFlow();
        Mode = EpisodeScreenMode.SceneCompletion;
    }

    private async Task RunSceneCompletionActions(string sceneUid)
    {
        Func<string, Task>[] steps =
            [ShowSceneCompletionModal, HideUI, ShowScreenshotModal, ShowSceneRewardModal, ShowSpeechBubbles];
        foreach (Func<string, Task> step in steps)
        {
            Task running = step(sceneUid);
            running.ForgetInFlow();
            await Frames.Until(() => running.IsCompleted || _skipScene, cancel);
        }

        await Frames.Until(() => _skipScene || !IsOpen(_sceneCompletionModal), cancel);
    }

    private Task ShowSceneCompletionModal(string sceneUid)
    {
        _genericHudManager.TryToHide(ignoreForceShowing: false);
        _sceneCompletionModal = _modalsBuilder.CreateModalView<SceneCompletionModalController>(ModalsType.SceneCompletionModal)!;
        _sceneCompletionModal.OnModalHide += OnSceneCompletionClicked;
        _sceneCompletionModal.ShowModal();
        return Task.CompletedTask;
    }

    private void OnSceneCompletionClicked() => _skipScene = true;

    private Task HideUI(string sceneUid)
    {
        _genericHudManager.TryToHide(ignoreForceShowing: false);
        _genericHudManager.HideStarsWidget();
        return hideConstructionView();
    }

    /// <summary>Ends when the photograph has landed on the postcard button.</summary>
    private async Task ShowScreenshotModal(string sceneUid)
    {
        await Frames.Delay(view.CameraMomentDuration, cancel);
        var modal = _modalsBuilder.CreateModalView<SnapshotTaskModalController>(ModalsType.SnapshotTaskModal)!;
        _snapshotTaskModalController = modal;
        modal.Setup(await _episodicScenesManager.SnapshotOf(sceneUid), view.PostcardButton.Transform.Position.AsVector2());
        modal.SetCaption(_episodicScenesManager.SceneNameOf(sceneUid));

        bool hasLanded = false;
        modal.OnSceneCaptured += () => AudioProxy.PlaySound(view.SnapshotTaskSoundId);
        modal.OnPhotoStartsFlying += view.ShowPostcard;
        modal.OnPhotoFinishFlying += HideSnapshotModal;
        modal.OnPhotoImpact += () =>
        {
            view.ImpactPostcard();
            hasLanded = true;
        };
        modal.ShowModal();
        await Frames.Until(() => hasLanded || !IsOpen(modal), cancel);
    }

    private void HideSnapshotModal()
    {
        HideIfOpen(_snapshotTaskModalController);
        if (!_keepPostCard)
            view.HidePostcard();
    }

    private async Task ShowSceneRewardModal(string sceneUid)
    {
        ISet<string>? shownCurrencies = null;
        var modal = _modalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(
            new CurrenciesRewardViewModel { RewardDict = _episodicScenesManager.RewardOf(sceneUid) },
            skipped => shownCurrencies = skipped);
        _sceneCompletionModal!.HideNextEpisodeButton();
        modal.ShowModal();
        await Frames.Until(() => shownCurrencies is not null || !IsOpen(modal), cancel);

        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.SceneComplete, shownCurrencies);
        await Frames.Delay(view.RewardAnimationDuration, cancel);
        _sceneCompletionModal.ShowNextEpisodeButton(withHighlight: _hasNewScene);
        _keepPostCard = true;
        view.ShowPostcard();
    }

    private Task ShowSpeechBubbles(string sceneUid)
    {
        view.ShowSpeechBubbles(viewModel.SceneTaskConfigs[^1].Uid);
        return Task.CompletedTask;
    }

    private void LeaveForNewScene()
    {
        view.IrisOutroCompleted = false;
        _modalsManager.HideAllModals();
        _walletManager.TransactionsDeltaPool.RemoveDeltasWithTag(TransactionTag.SceneComplete);
        _eventDispatcher.Send<LevelRewardInterruptionEvent>();
        ReloadScreen();
    }

    private void ReloadScreen()
    {
        view.HideAllBubbles();
        context.Resolve<IScreensManager>().EnforceTransition();
        context.Resolve<IScreensBuilder>().ReloadScreen(onReloadComplete: null);
    }

    private void ShowEndOfContentModal()
    {
        _modalsBuilder.CreateModalView<GenericInfoModalController>(ModalsType.GenericInfoModal)!
            .SetupAndShow(new EndOfContentModel(), ShowMode.Delayed);
        _genericHudManager.TryToShow();
    }

    private bool IsOpen(IController? modal) =>
        modal is not null && _modalsManager.IsShowingModal(modal.GetType(), includingQueue: true);

    private void HideIfOpen(IController? modal)
    {
        if (IsOpen(modal))
            modal!.Hide();
    }
}
