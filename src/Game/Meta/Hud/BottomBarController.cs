/*
 * Runs the tab bar at the bottom of the map and decides, from the coming screen and the open
 * modals, whether it shows and which button is lit. Init builds the tabs, binds them to buttons
 * and subscribes; from then on screen events lead to RefreshForScreen and modal events to
 * RefreshForModals, which call Show, Hide and SelectButton. Opening a tab's modal or leaving a
 * side map needs IsAvailableToClickOn and goes through the screens manager's flow. IsShown,
 * IsReady, the selection and one shared delay carry the state between these paths, so the order of
 * steps matters.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud.BottomBar;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.Hud;

/// <summary>The tabs along the bottom of a map, with the flow buttons above them.</summary>
/// <remarks>
/// The bar is hidden, shown but not yet ready for taps, or ready. Its selection follows the screen and the open main modal, above
/// which the bar stays usable. While it is hidden, the collection tab can be shown alone for cards to land on.
/// </remarks>
public sealed class BottomBarController : QzvComponent
{
    private const string TapSound = "GenericButtonTap";

    [Authored]
    internal BottomBarButtonController _zazevovozizButton = null!;

    [Authored]
    internal BottomBarButtonController _leaderBoardsButton = null!;

    [Authored]
    internal BottomBarButtonController _socialButton = null!;

    [Authored]
    internal BottomBarButtonController _homeButton = null!;

    [Authored]
    internal BottomBarButtonController _backButton = null!;

    [Authored]
    internal BottomBarButtonController _currentLocationButton = null!;

    [Authored]
    internal BottomBarButtonController _collectionButton = null!;

    [Authored]
    internal AsyncLoadableImage _flagImage = null!;

    [Authored]
    internal LocalizedTextPro _currentLocationText = null!;

    [Authored]
    internal MapScreenFlowButtonsController _mapScreenFlowButtonsController = null!;

    /// <summary>Enabled while the bar can be seen. Its own order lifts the bar above the modals.</summary>
    [Authored]
    internal UiCanvas _rootCanvas = null!;

    [Authored]
    internal HudMotion _motion = null!;

    [Authored]
    internal float _delayBeforeReady = 0.2f;

    [Authored]
    internal float _delayBeforeHide = 1.5f;

    [Authored]
    internal PaletteApplier _paletteApplier = null!;

    [Authored]
    internal ThemeablePlacement[] _themeablePlacements = [];

    [Authored]
    internal float _temporaryShowDuration = 0.5f;

    /// <summary>The end of the path on which cards fly to the collection tab.</summary>
    [Authored]
    internal Transform _collectionPathEndPoint = null!;

    /// <summary>Where won boosters fly to. It takes one of the two places below.</summary>
    [Authored]
    internal Transform _boosterCurrencyTarget = null!;

    [Authored]
    internal Transform _boosterCurrencyTargetWhenLevelButtonShown = null!;

    [Authored]
    internal Transform _boosterCurrencyTargetWhenLevelButtonHidden = null!;

    /// <summary>
    /// Holds a button for each ButtonType but None once InitButtons has run, so a lookup for None
    /// finds nothing and highlighting it has no effect.
    /// </summary>
    private readonly Dictionary<ButtonType, BottomBarButtonController> _buttonControllerByType = [];
    private IReadOnlyList<BottomBarTab> _tabs = [];
    private BottomBarLockText _lockText = null!;
    private IModalsManager? _modalsManager;
    private IScreensBuilder _screensBuilder = null!;
    private IScreensManager _screensManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocationManager _locationManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private GenericHudManager _genericHudManager = null!;
    /// <summary>
    /// Taken from the event raised before the next screen shows, so it already names the coming
    /// screen during the refresh.
    /// </summary>
    private ScreenType _currentScreenType;
    /// <summary>
    /// Survives Hide, so that Show can light the same button again.
    /// </summary>
    private ButtonType _currentlySelected;

    /// <summary>The bar is closing one main modal in order to open another, so the selection is left alone.</summary>
    private bool _isSwitchingModals;
    /// <summary>
    /// Read when the delay after Hide ends, to keep the canvas on for a collection tab raised in
    /// the meantime.
    /// </summary>
    private bool _isButtonTempShown;

    /// <summary>The end of the delay after a show or a hide.</summary>
    private Tween? _pendingDelay;

    /// <summary>Raised whenever <see cref="IsShown"/> is assigned.</summary>
    public event Action? ShownStateChanged;

    public enum ButtonType
    {
        None = 0,
        Zazevovoziz = 1,
        LeaderBoards = 2,
        Social = 3,
        Home = 4,
        Back = 5,
        CurrentLocation = 6,
        Collection = 7,
    }

    public bool IsShown { get; private set; }

    /// <summary>True once the bar has been shown long enough to take taps.</summary>
    public bool IsReady { get; private set; }

    public MapScreenFlowButtonsController MapScreenFlowButtons => _mapScreenFlowButtonsController;

    public Vector2 ZazevovozizButtonPosition { get; private set; }

    public Vector2 CollectionButtonPosition { get; private set; }

    /// <summary>
    /// True if the screen type has no bit outside Map. If Map were 0b0110, then 0b0010 would leave
    /// 0 and pass, while 0b1000 would remain and fail; a value of 0 passes too.
    /// </summary>
    private bool CanShowBottomBarOnCurrentScreen => (_currentScreenType & ~ScreenType.Map) == 0;

    /// <summary>
    /// OpenTab takes the first match in tab order if several modals are queued. Before Init the
    /// list is empty, so the modals manager is not touched while it is still null.
    /// </summary>
    private bool MainModalsShown => OpenTab is not null;

    private bool IsAvailableToClickOn => IsShown && IsReady && !_genericHudManager.IsBlockedByOther;

    private bool IsOnEndOfContentMap =>
        _currentScreenType == ScreenType.SideMapScreen
        && _gameEventManager.GetCurrentSideMapEvent()?.GameplayType == GameEventGameplayType.EndOfContent;

    /// <summary>The tab whose modal is open or queued.</summary>
    private BottomBarTab? OpenTab => _tabs.FirstOrDefault(tab => _modalsManager!.IsShowingOrQueued(tab.Modal));

    public void Init(IContext context)
    {
        // Detaches from the services of an earlier Init before the fields are overwritten.
        Unsubscribe();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _screensManager = context.Resolve<IScreensManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _lockText = new BottomBarLockText(context);
        // Has to exist before InitButtons, which binds a button to each tab.
        _tabs = [new TravelJournalTab(context), new CollectionTab(context), new SocialTab(context), new LeaderboardsTab(context)];
        InitButtons();
        Subscribe();

        SceneObject.SetActive(false);
        IsReady = false;
        SetShown(false);
        _rootCanvas.Enabled = _rootCanvas.OverridesOrder = false;
        _mapScreenFlowButtonsController.Init(context);
    }

    /// <summary>Shows the bar. A bar that is already shown only refreshes its locks and its palette.</summary>
    public void Show(bool withFlowButtons)
    {
        // Stands before the early return, so that an open bar picks up a tab unlocked since it was
        // shown.
        RefreshLockState();
        _paletteApplier.Apply(_genericHudManager.GetCurrentPalette());
        if (IsShown)
            return;

        foreach (BottomBarButtonController button in _buttonControllerByType.Values)
            button.EnsureState();

        SceneObject.SetActive(true);
        SetShown(true);
        _rootCanvas.Enabled = true;
        _motion.Show(ShowingComplete);
        // SelectButton ignores a button that is already selected, so the highlight has to be put
        // back here for a selection kept while the bar was hidden.
        RestoreSelection();
        // Also stops the delay left by Hide. With the default values, a bar hidden at 0 s and
        // shown again at 1 s would otherwise lose its canvas at 1.5 s.
        Delay(_delayBeforeReady, OnShow);

        _mapScreenFlowButtonsController.SceneObject.SetActive(withFlowButtons);
        if (withFlowButtons)
            _mapScreenFlowButtonsController.OnShow();

        RefreshBoosterCurrencyTarget();
        // A modal that belongs to no tab must cover the bar, so the bar gives up its own order.
        if (_modalsManager!.IsShowingAModal(includingQueue: false) && !MainModalsShown)
            _rootCanvas.OverridesOrder = false;
    }

    /// <summary>Hides the bar, unless one of the main modals is open or queued.</summary>
    public void Hide()
    {
        if (!IsShown || MainModalsShown)
            return;

        _motion.Hide();
        SetShown(false);
        IsReady = false;
        // The canvas stays on so that the hide motion has time to play. The flag is read when the
        // delay ends, not now, so a collection tab raised in between keeps the canvas.
        Delay(_delayBeforeHide, () => _rootCanvas.Enabled = _isButtonTempShown);
        _mapScreenFlowButtonsController.OnHide();
        RefreshBoosterCurrencyTarget();
    }

    /// <summary>Sets <see cref="IsShown"/> without any animation.</summary>
    public void SetShown(bool shown)
    {
        IsShown = shown;
        ShownStateChanged?.Invoke();
    }

    /// <summary>Makes the bar take taps.</summary>
    public void OnShow() => IsReady = true;

    public void RefreshFlowButtons() => _mapScreenFlowButtonsController.Refresh();

    /// <summary>Raises the collection tab alone over a hidden bar.</summary>
    public void TemporaryShowCollection()
    {
        if (IsShown)
            return;

        // IsShown stays false here, so the raised tab cannot open its modal: IsAvailableToClickOn
        // fails.
        _isButtonTempShown = true;
        SceneObject.SetActive(true);
        _rootCanvas.Enabled = true;
        _collectionButton.TemporaryShow(_temporaryShowDuration);
    }

    public void HideTemporaryShownCollection()
    {
        if (IsShown)
            return;

        _isButtonTempShown = false;
        _collectionButton.HideTemporaryShown(_temporaryShowDuration, () =>
        {
            // Reads IsShown once the animation ends: a bar shown in the meantime stays visible,
            // and otherwise the object and its canvas are switched off.
            SceneObject.SetActive(IsShown);
            _rootCanvas.Enabled = IsShown;
        });
    }

    public void PlayCollectionImpactAnimation() => _collectionButton.PlayImpactAnimation();

    public void OverrideSortingOrder(int sortingOrder)
    {
        _rootCanvas.Enabled = _rootCanvas.OverridesOrder = true;
        _rootCanvas.Order = sortingOrder;
    }

    /// <summary>Puts the bar back below the modals, unless a button is selected.</summary>
    public void ResetOverrideSortingOrder()
    {
        if (_currentlySelected == ButtonType.None)
            _rootCanvas.OverridesOrder = false;
    }

    /// <summary>Notes where the tabs stand, once the show animation has ended.</summary>
    public void ShowingComplete()
    {
        // The buttons move during the show animation, so these are read at its end; until the
        // first one completes, both properties hold the zero vector.
        ZazevovozizButtonPosition = _zazevovozizButton.Transform.Position.AsVector2();
        CollectionButtonPosition = _collectionButton.Transform.Position.AsVector2();
        _collectionPathEndPoint.Position = new Vector3(CollectionButtonPosition, 0);
    }

    /// <summary>Says at which level a tab opens. It does nothing for a tab that is open.</summary>
    public void TryToShowUnlockLevel(ButtonType buttonType)
    {
        if (_tabs.FirstOrDefault(tab => tab.Type == buttonType) is { IsUnlocked: false } tab)
            _lockText.Show(tab, _buttonControllerByType[tab.Type].SpeechBubbleAnchor);
    }

    public BottomBarButtonController? GetButtonControllerByType(ButtonType buttonType)
    {
        if (!_buttonControllerByType.TryGetValue(buttonType, out BottomBarButtonController? button))
            QzvDebug.LogError(LogCat.Hud, $"Couldn't find bottom bar button controller with type: {buttonType}");

        return button;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // A delay still running would otherwise act on a destroyed bar.
        _pendingDelay?.Stop();
        Unsubscribe();
    }

    private void InitButtons()
    {
        _buttonControllerByType[ButtonType.Zazevovoziz] = _zazevovozizButton;
        _buttonControllerByType[ButtonType.LeaderBoards] = _leaderBoardsButton;
        _buttonControllerByType[ButtonType.Social] = _socialButton;
        _buttonControllerByType[ButtonType.Collection] = _collectionButton;
        _buttonControllerByType[ButtonType.Home] = _homeButton;
        _buttonControllerByType[ButtonType.Back] = _backButton;
        _buttonControllerByType[ButtonType.CurrentLocation] = _currentLocationButton;
        foreach (BottomBarTab tab in _tabs)
        {
            // The indexer throws for a type that is not registered above, so a new tab needs its
            // button added there first.
            BottomBarButtonController button = _buttonControllerByType[tab.Type];
            button.Init(isLocked => OnTabClicked(tab, isLocked));
            button.Notifier?.Init(tab.Notifier);
        }

        _homeButton.Init(_ => MainButtonAction(ButtonType.Home));
        _backButton.Init(_ => OnBackClicked());
        _currentLocationButton.Init(_ => OnCurrentLocationClicked());
    }

    private void Subscribe()
    {
        _modalsManager!.ModalShown += OnModalShown;
        _modalsManager.ModalHidden += OnModalHidden;
        _screensManager.NextScreenPreShown += OnNextScreenPreShown;
        _gameEventManager.OnGameEventExpired += OnGameEventChanged;
        _gameEventManager.OnGameEventClaimedAfterAccomplish += OnGameEventChanged;
        _gameEventManager.OnGameEventLaunched += OnGameEventChanged;
    }

    private void Unsubscribe()
    {
        if (_modalsManager is null)
            return;

        _modalsManager.ModalShown -= OnModalShown;
        _modalsManager.ModalHidden -= OnModalHidden;
        _screensManager.NextScreenPreShown -= OnNextScreenPreShown;
        _gameEventManager.OnGameEventExpired -= OnGameEventChanged;
        _gameEventManager.OnGameEventClaimedAfterAccomplish -= OnGameEventChanged;
        _gameEventManager.OnGameEventLaunched -= OnGameEventChanged;
    }

    private void Delay(float seconds, Action call)
    {
        _pendingDelay?.Stop();
        _pendingDelay = Tweens.Delay(seconds, call, this);
    }

    private void OnGameEventChanged(GameEventBase gameEvent)
    {
        if (gameEvent.GameplayType == GameEventGameplayType.EndOfContent)
            RefreshFlowButtons();
    }

    private void OnNextScreenPreShown(ScreenType screenType, IScreensController? controller)
    {
        _currentScreenType = screenType;
        RefreshForScreen();
        RefreshFlowButtons();
    }

    private void OnModalShown(IController controller) => RefreshForModals();

    /// <summary>
    /// While a modal remains, the modals decide the selection; after the last one, the screen does.
    /// Between two main modals neither applies, or the screen's own button would light up for a
    /// moment.
    /// </summary>
    private void OnModalHidden(IController controller)
    {
        _mapScreenFlowButtonsController.SceneObject.SetActive(true);
        if (_modalsManager!.IsShowingAModal(includingQueue: false))
            RefreshForModals();
        else if (!_isSwitchingModals)
            RefreshForScreen();
    }

    private void RefreshForScreen()
    {
        foreach (ThemeablePlacement placement in _themeablePlacements)
            placement.UpdateTheme();

        if (_currentScreenType is not (ScreenType.SideMapScreen or ScreenType.EpisodeScreen))
            return;

        // One of three buttons is active: current location on the episode screen, back on an
        // end-of-content map, home on other side maps. An ordinary side map selects nothing, so
        // home stays unlit and the bar drops back below the modals.
        bool isEpisode = _currentScreenType == ScreenType.EpisodeScreen;
        bool isEndOfContent = IsOnEndOfContentMap;
        _currentLocationButton.SceneObject.SetActive(isEpisode);
        _backButton.SceneObject.SetActive(isEndOfContent);
        _homeButton.SceneObject.SetActive(!isEpisode && !isEndOfContent);
        SelectButton(isEpisode ? ButtonType.CurrentLocation : isEndOfContent ? ButtonType.Back : ButtonType.None);
        if (!isEpisode)
            return;

        ILocation location = _locationManager.MainProgressionLocation;
        _flagImage.Show(location.Flag);
        _currentLocationText.SetRawText(location.LocalizedName);
    }

    private void RefreshForModals()
    {
        if (!CanShowBottomBarOnCurrentScreen)
        {
            Hide();
        }
        else if (OpenTab is { } tab)
        {
            // Show comes first since it may light the old selection again; SelectButton then moves
            // the light to this tab.
            Show(withFlowButtons: true);
            SelectButton(tab.Type);
        }
        else
        {
            // A modal without a tab goes above the bar; the bar itself hides only if the modal
            // asks for it.
            _rootCanvas.OverridesOrder = false;
            if (_modalsManager!.CurrentActiveModal is { ShouldHideHud: true })
                Hide();
        }
    }

    private void RefreshLockState()
    {
        foreach (BottomBarTab tab in _tabs)
            _buttonControllerByType[tab.Type].Unlock(tab.IsUnlocked);
    }

    /// <summary>
    /// Copies the position once, so it has to be called after IsShown changes.
    /// </summary>
    private void RefreshBoosterCurrencyTarget() => _boosterCurrencyTarget.Position =
        (IsShown ? _boosterCurrencyTargetWhenLevelButtonShown : _boosterCurrencyTargetWhenLevelButtonHidden).Position;

    private void SelectButton(ButtonType buttonType)
    {
        if (buttonType == _currentlySelected)
            return;

        DeselectCurrentButton();
        _currentlySelected = buttonType;
        RestoreSelection();
    }

    private void DeselectCurrentButton()
    {
        _buttonControllerByType.GetValueOrDefault(_currentlySelected)?.Highlight(false);
        // Cleared before the reset, which leaves the order alone while a button is selected.
        _currentlySelected = ButtonType.None;
        ResetOverrideSortingOrder();
    }

    private void RestoreSelection() => _buttonControllerByType.GetValueOrDefault(_currentlySelected)?.Highlight(true);

    /// <summary>
    /// Tapping the selected tab closes its modal; tapping another swaps modals. With Social
    /// selected, a tap on Social gets Social back from DisableCurrentlyOpenedPopups and opens
    /// nothing, while a tap on Collection gets Social back and goes on to open Collection. A locked
    /// tab only shows its unlock text.
    /// </summary>
    private void OnTabClicked(BottomBarTab tab, bool isLocked)
    {
        if (isLocked)
        {
            _lockText.Show(tab, _buttonControllerByType[tab.Type].SpeechBubbleAnchor);
            return;
        }

        tab.ReportTap();
        // The closing call stands on the left so that it runs even when the bar cannot take taps;
        // only opening needs IsAvailableToClickOn.
        if (DisableCurrentlyOpenedPopups(tab) != tab && IsAvailableToClickOn)
            _screensManager.RunThroughFlow(() => OpenModalOf(tab), tab.Modal);

        // The other modal did not come, so the closed one's tab must not stay selected.
        if (!_modalsManager!.IsShowingAModal(includingQueue: true))
            RefreshForScreen();
    }

    private void OpenModalOf(BottomBarTab tab)
    {
        // Tested again because the flow may call this after another modal was queued or the bar
        // was hidden.
        if (!_modalsManager!.IsShowingAModal(includingQueue: true) && IsAvailableToClickOn)
            tab.ShowModal();
    }

    /// <summary>
    /// Closes the modal of the selected tab, with what was opened above it, and returns that tab; null if no tab is selected.
    /// </summary>
    private BottomBarTab? DisableCurrentlyOpenedPopups(BottomBarTab target)
    {
        BottomBarTab? selected = _tabs.FirstOrDefault(tab => tab.Type == _currentlySelected);
        // Must be set before HideModal, as OnModalHidden can run inside these calls and reads it.
        // It stays false for a tap on the selected tab, so that closing falls back to the screen's
        // selection.
        _isSwitchingModals = selected != target;
        selected?.HideModal();
        if (selected is not null)
            _modalsManager!.HideAllModals();

        _isSwitchingModals = false;
        return selected;
    }

    private void OnBackClicked()
    {
        // On an end-of-content map with a modal open, back only closes the modals and stays on the
        // map; with none open it leaves.
        if (!IsOnEndOfContentMap || !_modalsManager!.IsShowingAModal(includingQueue: false))
        {
            MainButtonAction(ButtonType.Back);
            return;
        }

        _modalsManager.HideAllModals();
        AudioProxy.PlaySound(TapSound);
        HudTaps.Log("home");
    }

    private void OnCurrentLocationClicked()
    {
        // With the location already selected there is nothing to go back to, whereas with a tab
        // selected the tap closes its modal.
        if (_currentlySelected != ButtonType.CurrentLocation)
            MainButtonAction(ButtonType.CurrentLocation);
    }

    /// <summary>
    /// Shared by home, back and current location. Closes the modals before the flow starts, since
    /// LeaveSideMap gives up while one is showing or queued. On the episode screen LeaveSideMap
    /// returns early, so the closed modals and the selection are the whole effect.
    /// </summary>
    private void MainButtonAction(ButtonType buttonType)
    {
        if (!IsAvailableToClickOn)
            return;

        _modalsManager!.HideAllModals();
        HudTaps.Log("home");
        AudioProxy.PlaySound(TapSound);
        SelectButton(buttonType);
        _screensManager.RunThroughFlow(LeaveSideMap);
    }

    private void LeaveSideMap()
    {
        if (_currentScreenType != ScreenType.SideMapScreen
            || _modalsManager!.IsShowingAModal(includingQueue: true)
            || !IsAvailableToClickOn)
            return;

        // Set before the return is requested, so that the player's current episode scene is the
        // one named for loading; Player must not be null by now.
        IEpisodicScenesManager.SceneToLoad = _playerManager.Player!.CurrentEpisodeScene;
        _screensBuilder.ReturnToEpisodeScreen(_screensManager, "BottomBar");
    }
}
