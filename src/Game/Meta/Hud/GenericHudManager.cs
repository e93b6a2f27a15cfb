using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Bus;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Debug;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud.BottomBar;
using Tilewind.Meta.Hud.Events;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.Hud;

/// <summary>Owns the bars and side buttons over the maps, and alone decides whether they are visible.</summary>
/// <remarks>
/// Screens and modals only request a show or a hide; the last request of a frame is carried out in <see cref="OnFrame"/>. A show
/// needs a map screen, no running transition and no modal that hides the HUD. While the HUD is locked or somebody
/// <see cref="Block">blocks</see> it the show is remembered, and replayed when the last of them ends.
/// </remarks>
public class GenericHudManager : QzvComponent, IContextReleasable
{
    private const int DebugGiftCoins = 100;

    private static readonly ScreenType[] s_screensWithHud = [ScreenType.EpisodeScreen, ScreenType.SideMapScreen];

    /// <summary>Switched off on screens without a HUD. The bars are not among them, as counters also show over levels.</summary>
    [Authored]
    internal UiCanvas[] _ownCanvases = [];

    [Authored]
    internal BottomBarController _bottomBarController = null!;

    [Authored]
    internal SceneObject _debugArea = null!;

    [Authored]
    internal TopBarController _topBarController = null!;

    [Authored]
    internal GameEventsHudController _gameEventsHudController = null!;

    [Authored]
    internal List<ScreenType>? _screenTypesToDisableCanvasIn;

    /// <summary>Null keeps the colours of the template.</summary>
    [Authored]
    internal IPalette? _defaultPalette;

    [Authored]
    internal SceneObject? _loadingViewContainer;

    private readonly List<Task> _hudIconsToPreloadTasks = [];
    private readonly HashSet<IDisposable> _blocks = [];
    private List<CustomHudManager> _customHudManagers = [];
    private IDebugHudPanel? _debugPanel;
    private ITutorialPlaybackController? _tutorialPlaybackController;
    private IModalsManager _modalsManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IScreensManager _screensManager = null!;
    private ILockManager _lockManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _eventResourceManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IWalletManager _walletManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private ScreenType _currentScreenType;
    private HudAction _delayedHudAction;
    private bool _inTransition;
    private bool _hudBlocked;
    private bool _showingWasBlocked;
    private bool _lockedByEpisodeIntro;

    /// <summary>Raised with true when the HUD becomes visible, and with false when it stops being visible.</summary>
    public event Action<bool>? HudShown;

    /// <summary>Raised when a side button has left the visible HUD, so that one without a slot can take its place.</summary>
    public event Action? SlotFreed;

    private enum HudAction
    {
        None = 0,
        Show = 1,
        Hide = 2,
    }

    public bool IsHudVisible { get; set; }

    public bool IsBlockedByOther => _blocks.Count > 0;

    public bool IsLoadingElements => _customHudManagers.Exists(static manager => manager.IsLoading);

    public bool IsLocked => (PlayerProfileLocal.IsTutorialEnabled() && _lockManager.IsMapHudLocked()) || _lockedByEpisodeIntro;

    public TopBarController TopBarController => _topBarController;

    public BottomBarController BottomBarController => _bottomBarController;

    /// <summary>The parent of the stars that fly between the top bar and the scene.</summary>
    [Authored]
    public Transform StarFlightPath { get; set; } = null!;

    /// <summary>The episode screen moves it to a task that is not ready, so that a bubble can point there.</summary>
    [Authored]
    public Transform NotReadyTaskHolder { get; set; } = null!;

    [Authored]
    public Transform SpeechBubblesContainer { get; set; } = null!;

    public IWalletTransactionController WalletTransactionController => _walletManager.TransactionController;

    private bool CanHudBeShownOnCurrentScreen =>
        s_screensWithHud.Contains(_screensManager.GetCurrentScreenType())
        && _screensManager.GetCurrentController()?.ShouldHideHud != true;

    private bool ShouldBeDisabledOnCurrentScreen =>
        _screenTypesToDisableCanvasIn?.Contains(_screensManager.GetCurrentScreenType()) == true || !CanHudBeShownOnCurrentScreen;

    private bool IsModalBlockingHud => _modalsManager.ShouldHideHud();

    private bool CanHudBeShown => !_inTransition && !ShouldBeDisabledOnCurrentScreen && !IsModalBlockingHud;

    public void Init(IContext context, ITutorialPlaybackController tutorialPlaybackController)
    {
        _lockManager = context.Resolve<ILockManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _modalsManager = context.Resolve<IModalsManager>();
        _walletManager = context.Resolve<IWalletManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _eventResourceManager = context.Resolve<IGameEventResourceManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();

        _bottomBarController.Init(context);
        _topBarController.Init(context);
        _gameEventsHudController.Init(context);
        _customHudManagers = SceneObject.GetAllInChildren<CustomHudManager>(includeInactive: true);
        _customHudManagers.ForEach(manager => manager.Init(context));
        _debugPanel ??= DebugHooks.Tools?.AddHudPanel(_debugArea);
        _debugPanel?.Init(context);

        Unsubscribe();
        _tutorialPlaybackController = tutorialPlaybackController;
        Subscribe();
        ResetDebugPanel(shown: _debugPanel is not null);
        ResetState();
    }

    /// <summary>Requests a show. The request is dropped if the HUD can't be shown here and now.</summary>
    public void TryToShow()
    {
        if (!CanHudBeShown)
            return;

        if (_hudBlocked || IsBlockedByOther)
            _showingWasBlocked = true;
        else
            _delayedHudAction = HudAction.Show;
    }

    /// <param name="ignoreForceShowing">Hides the HUD even while a tutorial keeps it up.</param>
    public void TryToHide(bool ignoreForceShowing)
    {
        if (!ignoreForceShowing && _tutorialPlaybackController?.IsTutorialShouldForceShowHUD == true)
            return;

        _showingWasBlocked = false;
        _delayedHudAction = HudAction.Hide;
    }

    /// <summary>Applies the lock, or lifts it unless <see cref="IsLocked"/> still holds.</summary>
    public void BlockHud(bool locked)
    {
        if (locked)
        {
            _hudBlocked = true;
            _showingWasBlocked |= _delayedHudAction == HudAction.Show;
            _delayedHudAction = HudAction.Hide;
            return;
        }

        if (IsLocked)
            return;

        _hudBlocked = false;
        ShowIfDue();
    }

    public void BlockByIntro(bool locked)
    {
        _lockedByEpisodeIntro = locked;
        BlockHud(locked);
    }

    public void ProgressionCheck() => BlockHud(IsLocked);

    /// <summary>Keeps a hidden HUD hidden until the returned handle is disposed. A visible HUD stays visible.</summary>
    /// <remarks>The caller disposes the handle at the latest when it is destroyed. Disposing it again does nothing.</remarks>
    public IDisposable Block()
    {
        DisposableAction block = null!;
        block = new DisposableAction(() =>
        {
            if (_blocks.Remove(block))
                ShowIfDue();
        });
        _blocks.Add(block);
        return block;
    }

    /// <summary>Shows or hides the bottom bar alone, leaving the state of the HUD as it is.</summary>
    public void ForceShowBottomBar(bool forceShow)
    {
        if (forceShow)
            _bottomBarController.Show(withFlowButtons: true);
        else
            _bottomBarController.Hide();
    }

    public void ShowHud(bool shown)
    {
        if (shown)
            RefreshHud();
    }

    internal void OnSlotFreed()
    {
        if (IsHudVisible)
            SlotFreed?.Invoke();
    }

    public void RefreshHud() => _customHudManagers.ForEach(static manager => manager.Refresh());

    /// <summary>Shows the star counter alone, with the progress bar of the scene below it.</summary>
    public void ShowStarsInEditMode()
    {
        MapScreenCombinedFlowButtonsController buttons = _bottomBarController.MapScreenFlowButtons.MapScreenCombinedFlowButtons;
        _topBarController.ShowStarsInEditMode(buttons.ProgressBarTransform);
        buttons.ConfigureProgressBarForTop().Forget();
        buttons.PlayShineAnimation();
    }

    public void ShowStarsWidget() => _topBarController.ShowStarsWidget();

    public void HideStarsWidget()
    {
        _topBarController.HideStarsWidget();
        _bottomBarController.MapScreenFlowButtons.MapScreenCombinedFlowButtons.HideSpeechBubbles();
    }

    /// <summary>Returns the event whose side map is shown, or null on any other screen.</summary>
    public GameEventBase? GetCurrentEvent() =>
        _screensBuilder.CurrentScreenType == ScreenType.SideMapScreen ? _gameEventManager.GetCurrentSideMapEvent() : null;

    public IPalette? GetCurrentPalette() =>
        GetCurrentEvent() is { } gameEvent ? _eventResourceManager.GetSettings(gameEvent.Uid)?.Palette : _defaultPalette;

    public void SetLoadingViewVisibility(bool visible) => _loadingViewContainer.SetActiveSafe(visible);

    /// <summary>Starts loading the buttons that a screen will show. The next call reuses the returned list.</summary>
    public virtual IReadOnlyList<Task> GetHudIconsToPreloadTasksTasks(string screenBeingLoaded, ScreenType screenType)
    {
        _hudIconsToPreloadTasks.Clear();
        foreach (CustomHudManager manager in _customHudManagers)
            _hudIconsToPreloadTasks.AddRange(manager.GetHudIconsToPreloadTasks(screenBeingLoaded, screenType) ?? []);

        return _hudIconsToPreloadTasks;
    }

    /// <summary>Forgets visibility, the pending request and the lock, without raising <see cref="HudShown"/>.</summary>
    public void ResetState()
    {
        IsHudVisible = false;
        _delayedHudAction = HudAction.None;
        _inTransition = _hudBlocked = _showingWasBlocked = false;
    }

    /// <summary>A game that restarts hides its modals, which must not bring the HUD back in the last frame.</summary>
    public void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        ResetState();
    }

    public void ResetDebugPanel(bool shown)
    {
        _debugPanel?.SceneObject.SetActive(false);
        _debugArea.SetActive(shown);
    }

    protected override void OnFrame()
    {
        if (AppDefinesConverter.QzvDebugBuild && UiFocus.Current is null && Keyboard.WentDown(Key.W))
            GiveDebugCoins();

        // Listeners of HudShown may already make the next request.
        HudAction action = _delayedHudAction;
        _delayedHudAction = HudAction.None;
        if (action == HudAction.Show)
            InternalShowHud();
        else if (action == HudAction.Hide)
            InternalHideHud();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private static bool IsWithinMaps(ScreenType screen) => (screen & ~ScreenType.Map) == 0;

    private void GiveDebugCoins()
    {
        WalletTransactionController.MakeTransaction(
            new Transaction().AddTag(TransactionTag.Gift).SetDebug(true).Earn(WalletCurrencies.RegularCurrency, DebugGiftCoins));
        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.Gift);
    }

    /// <summary>Replays a show that was asked for while the HUD was blocked.</summary>
    private void ShowIfDue()
    {
        if (!_showingWasBlocked || _hudBlocked || IsBlockedByOther)
            return;

        _showingWasBlocked = false;
        TryToShow();
    }

    private void InternalShowHud()
    {
        if (!IsHudVisible && !_hudBlocked && !IsBlockedByOther && CanHudBeShown)
            ShowBars();
    }

    private void ShowBars()
    {
        IsHudVisible = true;

        // A screen that was entered in a mode without HUD has left the canvases switched off.
        EnableCanvases(true);
        _bottomBarController.Show(withFlowButtons: true);
        _topBarController.ShowHud(true);
        RefreshHud();
        HudShown?.Invoke(true);
    }

    private void InternalHideHud()
    {
        if (IsHudVisible)
        {
            IsHudVisible = false;
            HudShown?.Invoke(false);
        }

        bool staysOnMaps = _inTransition
            && IsWithinMaps(_screensManager.GetTransitionTargetScreenType())
            && IsWithinMaps(_currentScreenType);

        // A replay and the construction view are episode screens too, and have no room for the bar.
        if (!staysOnMaps || !CanHudBeShownOnCurrentScreen || IsLocked)
            _bottomBarController.Hide();

        _topBarController.ShowHud(false);
    }

    private void EnableCanvases(bool isEnabled)
    {
        foreach (UiCanvas canvas in _ownCanvases)
            canvas.Enabled = isEnabled;
    }

    private void Subscribe()
    {
        _screensManager.OnScreenChangingStarted += OnScreenChangingStarted;
        _screensManager.NextScreenPreShown += OnNextScreenPreShown;
        _screensManager.OnScreenChanged += OnScreenChanged;
        _modalsManager.ModalPushed += OnModalPushed;
        _modalsManager.ModalShown += OnModalShown;
        _modalsManager.ModalHidden += OnModalHidden;
        _tutorialPlaybackController!.ForceShowHudAssigned += OnForceShowHudAssigned;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    private void Unsubscribe()
    {
        if (_tutorialPlaybackController is null)
            return;

        _screensManager.OnScreenChangingStarted -= OnScreenChangingStarted;
        _screensManager.NextScreenPreShown -= OnNextScreenPreShown;
        _screensManager.OnScreenChanged -= OnScreenChanged;
        _modalsManager.ModalPushed -= OnModalPushed;
        _modalsManager.ModalShown -= OnModalShown;
        _modalsManager.ModalHidden -= OnModalHidden;
        _tutorialPlaybackController.ForceShowHudAssigned -= OnForceShowHudAssigned;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    private void OnScreenChangingStarted(ScreenType screen, IScreensController? controller) =>
        (_inTransition, _hudBlocked) = (true, false);

    private void OnNextScreenPreShown(ScreenType screen, IScreensController? controller)
    {
        InternalHideHud();
        _currentScreenType = screen;
        BlockHud(IsLocked);
        EnableCanvases(!ShouldBeDisabledOnCurrentScreen);
    }

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        _inTransition = false;
        TryToShow();
    }

    private void OnModalPushed(IController controller)
    {
        if (controller.ShouldHideHud && _modalsManager.IsShowingModal(controller.GetType(), includingQueue: true))
            TryToHide(ignoreForceShowing: false);
    }

    private void OnModalShown(IController controller)
    {
        if (controller.ShouldHideHud)
            TryToHide(ignoreForceShowing: false);
    }

    private void OnModalHidden(IController controller) => TryToShow();

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => FollowDateAsync().Forget();

    /// <summary>Shows what has begun, once its feature has followed the date and its pack has loaded.</summary>
    private async Task FollowDateAsync()
    {
        await Frames.Next();
        await _eventResourceManager.LoadMissingPacksAsync();
        await Frames.Until(() => !this.IsAlive() || !IsLoadingElements);
        if (this.IsAlive() && IsHudVisible)
            ShowBars();
    }

    private void OnForceShowHudAssigned(bool isForced)
    {
        if (!isForced)
        {
            if (_modalsManager.CurrentActiveModal is { ShouldHideHud: true })
                TryToHide(ignoreForceShowing: false);

            return;
        }

        _delayedHudAction = HudAction.None;
        if (!IsHudVisible)
            ShowBars();
    }
}
