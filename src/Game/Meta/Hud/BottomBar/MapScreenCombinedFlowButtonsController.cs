/*
 * Runs the buttons of the episode screen. Init resolves the services, binds the taps and
 * subscribes; Setup then decides between level button and end-of-content button and refreshes
 * progress and title, and it runs again whenever connectivity changes. Star costs from the task
 * manager feed both the progress bar and the build button's notifier. The progress bar can be lent
 * to the top bar, and OnShow takes it back. A tap on the gift toggles a reward bubble, whose
 * visibility drives the order of the canvas. Init must come before the other calls that use
 * services, and Unsubscribe undoes its subscriptions.
 */
using System.Numerics;
using Engine.Clips;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>
/// The flow buttons of the episode screen: next level or end-of-content event, the scene's progress, build and journal.
/// </summary>
public sealed class MapScreenCombinedFlowButtonsController : QzvComponent
{
    public const string ProgressRemaining = "WONDER_PROGRESS_BAR_REMAINING";

    /// <summary>
    /// Must match the trigger name that BottomBarLook gives the gift's animator.
    /// </summary>
    private const string ShineTrigger = "Update";

    [Authored]
    internal UiButton _levelFlowButton = null!;

    /// <summary>Opens the travel journal.</summary>
    [Authored]
    internal UiButton _passportButton = null!;

    /// <summary>Opens the construction view.</summary>
    [Authored]
    internal UiButton _storyButton = null!;

    /// <summary>The gift at the end of the progress bar.</summary>
    [Authored]
    internal UiButton _nextMonumentRewardButton = null!;

    [Authored]
    internal UiButton _progressBarButton = null!;

    [Authored]
    internal EndOfContentButtonController _endOfContentButtonController = null!;

    [Authored]
    internal LocalizedTextPro _levelText = null!;

    [Authored]
    internal LocalizedTextPro _storyButtonTitle = null!;

    /// <summary>The text id of the title, which takes the number of the current scene.</summary>
    [Authored]
    internal string _storyButtonTitleTextId = "";

    [Authored]
    internal DifficultyHolders _difficultyHolders = new();

    [Authored]
    internal SceneProgressBar _sceneProgressBar = null!;

    /// <summary>The parent of the progress bar, except while the top bar has borrowed it.</summary>
    [Authored]
    internal Transform _progressBarHolder = null!;

    [Authored]
    internal Animator _progressBarBgAnimator = null!;

    /// <summary>Shown while the player can afford a task.</summary>
    [Authored]
    internal SceneObject[] _storyButtonHighlightObjects = [];

    [Authored]
    internal NotifierWidget _storyNotifier = null!;

    [Authored]
    internal UiCanvas _flowButtonsCanvas = null!;

    /// <summary>The order of the canvas while the reward bubble shows, which lifts the buttons above the side columns.</summary>
    [Authored]
    internal int _speechBubbleSortOrder = CanvasOrder.Hud + 1;

    /// <summary>Keeps the buttons below a main modal when the tabs are lifted above it.</summary>
    [Authored]
    internal int _defaultSortOrder = CanvasOrder.Hud - 1;

    /// <summary>
    /// One instance is reused, so ShowSceneReward fills in the fields that vary before each use.
    /// </summary>
    private readonly OverlayDialogConfig _overlayDialogConfig = new() { DisplayType = DisplayType.RewardSpeechBubble };
    /// <summary>
    /// Null until Init has run, which Unsubscribe takes as the sign that there is nothing to
    /// detach.
    /// </summary>
    private IEventDispatcher? _eventDispatcher;
    private IPlayerManager _playerManager = null!;
    private ILocationManager _locationManager = null!;
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    private IConfig _config = null!;
    private IEpisodicScenesManager _episodicScenesManager = null!;
    private IEpisodeTaskManager _episodeTaskManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IScreensManager _screensManager = null!;
    private GameNotificationManager _notificationManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;

    /// <summary>The inventory that is listened to; a replaced profile brings another.</summary>
    private IInventory? _inventory;

    /// <summary>The bubble with the scene's reward; null while it is hidden.</summary>
    private IOverlayDialogController? _rewardBubble;

    public Transform ProgressBarTransform => _progressBarButton.Transform;

    public Vector3 PassportButtonPosition => _passportButton.Transform.Position;

    /// <summary>
    /// Needs a loaded player; a player without a current scene gives an empty id instead of null.
    /// </summary>
    private string CurrentScene => _playerManager.Player!.CurrentEpisodeScene ?? "";

    /// <summary>
    /// The scene that the interface has on display wins over the player's own. Progress and reward
    /// follow this one, while the title, the notifier and the build request follow CurrentScene.
    /// </summary>
    private string ShownScene => _episodicScenesManager.UICurrentSceneUid ?? CurrentScene;

    public void Init(IContext context, Action onLevelClick, Action onPassportClick, Action onNextMonumentRewardClick)
    {
        // Has to precede the assignments below: it detaches from the services still held in the
        // fields, and once those are overwritten the old subscriptions could not be reached. This
        // lets Init run more than once.
        Unsubscribe();
        _playerManager = context.Resolve<IPlayerManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();
        _config = context.Resolve<IConfig>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager>();
        _episodeTaskManager = context.Resolve<IEpisodeTaskManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _notificationManager = context.Resolve<GameNotificationManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();

        _storyButton.ReplaceOnClick(() => _screensManager.RunThroughFlow(RequestConstruction));
        // Combined delegates run from left to right, so the bubbles are gone before the caller's
        // action starts.
        _levelFlowButton.ReplaceOnClick(HideSpeechBubbles + onLevelClick);
        _passportButton.ReplaceOnClick(HideSpeechBubbles + onPassportClick);
        // Here the caller's action goes first and the bubble opens after it.
        _nextMonumentRewardButton.ReplaceOnClick(onNextMonumentRewardClick + ShowSceneReward);
        _progressBarButton.ReplaceOnClick(_eventDispatcher.Send<EpisodicProgressBarClickEvent>);
        _endOfContentButtonController.ReplaceOnClick(new EndOfContentEntrance(context).OpenEventScreen);
        _storyNotifier.Init(_notificationManager.GetNotifierByType(NotifierType.StoryNotifier));

        _eventDispatcher.AddListener<UpdateSceneProgressUIEvent>(AnimateProgress);
        // A static event keeps this component reachable until the handler is removed, which
        // OnDestroyed sees to through Unsubscribe.
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        FollowInventory(_playerManager.PlayerInventory);
        UpdateStoryNotifier();
    }

    /// <summary>Shows the next level, or the end-of-content event in its place, and the progress of the scene.</summary>
    public void Setup()
    {
        // The profile may have been replaced since Init, and stars would then be added to an
        // inventory nobody here listens to.
        FollowInventory(_playerManager.PlayerInventory);
        // With the next line, this undoes SetupLevelTempForRewards.
        _levelFlowButton.Interactable = true;
        _storyButton.SceneObject.SetActive(true);

        var running = _gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsActiveOrEnded) as EndOfContentGameEvent;
        // Runs before the introduction flag is read, so the choice below rests on the processed
        // state.
        running?.TryProcessState();
        // A completed main progression is enough on its own, even without an event. Before that, a
        // running event takes the level button's place only once its introduction has been shown.
        bool isEndOfContent = _locationManager.MainProgressionLocation.IsCompleted || running?.IntroductionAlreadyShown == true;
        _levelFlowButton.SceneObject.SetActive(!isEndOfContent);
        _endOfContentButtonController.SceneObject.SetActive(isEndOfContent);
        if (isEndOfContent)
            SetupEndOfContent();
        else
            SetupLevel();

        RefreshProgress();
        // Adds one for the player's count, so a scene of order 0 is titled 1.
        _storyButtonTitle.SetTextId(_storyButtonTitleTextId, [_episodicScenesManager.OrderOf(CurrentScene) + 1]);
    }

    public void Show() => Setup();

    /// <summary>Takes the progress bar back from the top bar.</summary>
    public void OnShow()
    {
        // Shines on each showing, even when the bar never left its holder and the method returns
        // below.
        PlayShineAnimation();
        if (ProgressBarTransform.Parent == _progressBarHolder)
            return;

        // Keeps the local place instead of the one on screen, so the bar does not stay where the
        // top bar had it.
        ProgressBarTransform.SetParent(_progressBarHolder, keepWorldPlace: false);
        // Reparenting puts the bar last among its siblings; moving it to the back lets the star
        // lie over it again.
        ProgressBarTransform.MoveToBack();
        _progressBarButton.Interactable = _nextMonumentRewardButton.Interactable = true;
    }

    public void HideSpeechBubbles() => _overlayDialogManager.HideAllOverlayDialogs();

    public void PlayShineAnimation() => _progressBarBgAnimator.SetTrigger(ShineTrigger);

    /// <summary>Stops the progress bar from taking taps once the top bar has borrowed it.</summary>
    public async Task ConfigureProgressBarForTop()
    {
        // Gives a change of parent in the current frame time to happen before the test below. The
        // token ends the wait if the component goes away.
        await Frames.Next(LifeToken);
        // Tests the parent instead of just disabling, so a bar that is still in its holder, or
        // back in it, takes taps.
        _progressBarButton.Interactable = ProgressBarTransform.Parent == _progressBarHolder;
    }

    /// <summary>
    /// Changes only whether the button's face catches the pointer; Interactable is left as it is.
    /// </summary>
    public void SetNextMonumentRewardButtonTouchable(bool touchable) =>
        _nextMonumentRewardButton.Face!.CatchesPointer = touchable;

    /// <summary>
    /// Lasts until the next Setup, which a change of connectivity can also bring about.
    /// </summary>
    public void SetupLevelTempForRewards()
    {
        _levelFlowButton.Interactable = false;
        _storyButton.SceneObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void SetupEndOfContent()
    {
        // The filter differs from the one in Setup, so this may find an event that is not running
        // yet, or none; SetState handles both.
        var gameEvent = _gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsEndOfContent) as EndOfContentGameEvent;
        gameEvent?.TryProcessState();
        _endOfContentButtonController.SetState(gameEvent);
    }

    private void SetupLevel()
    {
        string levelUid = _locationManager.MainProgressionLocation.GetLastUnlockedLevel();
        _levelText.SetTextId("LEVEL_FLOW_BUTTON_TITLE", [_levelsOrderingManager.GetLevelName(levelUid)]);
        // A level without a row in the config falls back to difficulty 0, which shows the normal
        // decorations.
        bool hasRow = _config.Get<ProgressionLevelConfig>()!.TryGetValue(levelUid, out ProgressionLevelConfig level);
        _difficultyHolders.SetDifficultyHolders(hasRow ? level.Difficulty : 0);
    }

    /// <summary>Returns the stars spent on the shown scene, and what all of its tasks cost.</summary>
    private (int Done, int Total) GetSceneBalance()
    {
        // With tasks costing 12 stars in all and 5 still to pay, the result is 7 of 12. A scene
        // without tasks has a total of 0.
        int total = _episodeTaskManager.GetOrCreateConfigsOf(ShownScene).Sum(static task => task.StarCost);
        return (total - _episodeTaskManager.GetRemainingSceneCost(ShownScene), total);
    }

    private void RefreshProgress()
    {
        (int done, int total) = GetSceneBalance();
        _sceneProgressBar.Show(done, total);
        UpdateStoryNotifier();
    }

    /// <summary>
    /// Animates to the balance read now. When the fill ends, RefreshProgress reads it again, so a
    /// change made meanwhile still shows, and listeners are told after that.
    /// </summary>
    private void AnimateProgress(UpdateSceneProgressUIEvent message)
    {
        (int done, int total) = GetSceneBalance();
        _sceneProgressBar.FillTo(done, total, () =>
        {
            RefreshProgress();
            _eventDispatcher!.Send<EpisodicProgressBarAnimationFinishEvent>();
        });
    }

    private void UpdateStoryNotifier()
    {
        // Removing first keeps it to one subscription however often this is called, and drops it
        // once the manager is ready.
        _notificationManager.OnInitialized -= UpdateStoryNotifier;
        if (!_notificationManager.IsInitialized)
        {
            _notificationManager.OnInitialized += UpdateStoryNotifier;
            return;
        }

        // Counts the tasks that can be finished now, so the badge and the highlight agree: 0 turns
        // the highlight off, 1 or more turns it on.
        int affordable = _episodeTaskManager.GetAvailableTasksToFinishOf(CurrentScene).Count;
        _notificationManager.GetStoryNotifier().SetNotifier(affordable, -1);
        _storyButtonHighlightObjects.Enable(affordable > 0);
    }

    private void RequestConstruction()
    {
        // The message is pooled, and would otherwise still say that the travel journal is asking.
        BuildEpisodicSceneEvent request = _eventDispatcher!.GetMessage<BuildEpisodicSceneEvent>();
        request.Set(CurrentScene, false, ScreenType.None);
        _eventDispatcher.TriggerEvent(request);
    }

    private void ShowSceneReward()
    {
        _overlayDialogConfig.LiveButtons = [_levelFlowButton, _storyButton, _passportButton];
        _overlayDialogConfig.TargetTransform = _nextMonumentRewardButton.Transform;
        _overlayDialogConfig.RewardToDisplay = _episodicScenesManager.RewardOf(ShownScene);
        _overlayDialogConfig.TextToDisplay = ProgressRemaining;
        _overlayDialogConfig.TextArgs = [_episodeTaskManager.GetRemainingSceneCost(ShownScene)];
        // Toggles, so a second tap on the gift can close the bubble that the first one opened.
        _overlayDialogManager.ToggleOverlayDialog(_overlayDialogConfig);
        // Without a bubble at the gift there is nothing to follow, and the canvas keeps its order.
        if (_overlayDialogManager.GetOverlayDialog(_nextMonumentRewardButton.Transform) is not { } bubble)
            return;

        FollowRewardBubble(bubble);
        // Called by hand because the subscription is made after the toggle and would miss a
        // showing already announced.
        OnRewardBubbleShown(true);
    }

    private void OnRewardBubbleShown(bool isShown)
    {
        _flowButtonsCanvas.Enabled = _flowButtonsCanvas.OverridesOrder = true;
        // Hud + 1 while the bubble shows and Hud - 1 otherwise, unless other values are authored.
        _flowButtonsCanvas.Order = isShown ? _speechBubbleSortOrder : _defaultSortOrder;
        // The gift stops catching the pointer while its bubble is up, and catches it again when
        // the bubble hides.
        SetNextMonumentRewardButtonTouchable(!isShown);

        // Bubbles are pooled, and this one may next point at something else.
        if (!isShown)
            FollowRewardBubble(null);
    }

    /// <summary>
    /// Detaches from the old bubble before attaching to the new one, so following the same bubble
    /// twice does not double the handler. Null only detaches.
    /// </summary>
    private void FollowRewardBubble(IOverlayDialogController? bubble)
    {
        _rewardBubble?.Shown -= OnRewardBubbleShown;
        _rewardBubble = bubble;
        _rewardBubble?.Shown += OnRewardBubbleShown;
    }

    /// <summary>
    /// Safe to repeat with the same inventory, since the handler is removed before it is added;
    /// null stops listening.
    /// </summary>
    private void FollowInventory(IInventory? inventory)
    {
        _inventory?.OnAddedItemToInventoryEvent -= OnItemAdded;
        _inventory = inventory;
        _inventory?.OnAddedItemToInventoryEvent += OnItemAdded;
    }

    private void Unsubscribe()
    {
        if (_eventDispatcher is null)
            return;

        _eventDispatcher.RemoveListener<UpdateSceneProgressUIEvent>(AnimateProgress);
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        // Needed when the component goes before the notification manager was initialized, since
        // UpdateStoryNotifier may still be waiting for it.
        _notificationManager.OnInitialized -= UpdateStoryNotifier;
        FollowInventory(null);
        FollowRewardBubble(null);
    }

    private void OnItemAdded(string uid, int amount)
    {
        // Only stars change which tasks are affordable, so other items are ignored.
        if (uid == PlayerManager.StarUid)
            UpdateStoryNotifier();
    }

    /// <summary>
    /// Sets up again on losing the connection as well as on regaining it; the flag itself is not
    /// used.
    /// </summary>
    private void OnConnectivityChanged(bool isReachable) => Setup();
}
