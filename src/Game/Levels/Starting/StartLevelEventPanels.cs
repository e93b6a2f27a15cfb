/*
 * Places the start modal's main panel so that an event panel fits below it and a theme header
 * above it, and chooses which event panel appears. Init resolves the services and subscribes, and
 * has to run before Setup, which asks those services which panel to show. Later changes arrive as
 * dispatcher messages or as header updates. Both kinds end in RefreshAnchor, which turns two
 * flags, header and bottom panel, into one height and one visible close button.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Levels.Starting;

/// <summary>Shows an event below the main panel, and makes room for it and for the theme's decoration above.</summary>
public sealed class StartLevelEventPanels : QzvComponent
{
    [Authored]
    internal UiButton _topRightCloseButton = null!;

    [Authored]
    internal UiButton _bottomCloseButton = null!;

    [Authored]
    internal UiRect _mainPanelRoot = null!;

    /// <summary>
    /// The four heights are Y positions for the main panel, one for each combination of header and
    /// event panel; RefreshAnchor picks among them.
    /// </summary>
    [Authored]
    internal float _headerAndEventPanelHeight;

    [Authored]
    internal float _headerNoEventPanelHeight;

    [Authored]
    internal float _noHeaderAndEventPanelHeight;

    [Authored]
    internal float _noHeaderNoEventPanelHeight;

    [Authored]
    internal ThemeablePlacement _headerThemeablePlacement = null!;

    [Authored]
    internal StartLevelEventPanel _startLevelRaceEventPanel = null!;

    [Authored]
    internal StartLevelCompetitionEventPanel _startLevelCompetitionEventPanel = null!;

    [Authored]
    internal SceneObject _butlerEventPanel = null!;

    /// <summary>
    /// Stays false until the placement reports a living header, so the first layout is one without
    /// a header.
    /// </summary>
    private bool _headerEnabled;
    private IButlerGiftManager _butlerGiftManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    /// <summary>
    /// Nullable because Unsubscribe reads it during the first Init, before it is assigned, and on
    /// destruction even if Init never ran.
    /// </summary>
    private IEventDispatcher? _eventDispatcher;

    /// <summary>Raised when the player leaves for the event.</summary>
    public event Action? Left;

    public bool IsBottomPanelEnabled { get; private set; }

    public void Init(IContext context)
    {
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        // Has to come before the field is replaced: the listeners must leave the dispatcher they
        // were added to, and a second Init must not make the handlers run twice.
        Unsubscribe();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.AddListener<StartLevelEventPanelShownCallbackEvent>(OnEventPanelLeft);
        _eventDispatcher.AddListener<StartLevelEventPanelShownStatusEvent>(OnEventPanelShown);
        _headerThemeablePlacement.PlacementUpdated += OnHeaderUpdated;
    }

    /// <summary>Sets the anchors for a layout with or without an event panel below the main panel.</summary>
    public void SetEventPanelAnchors(bool isPanelShown)
    {
        IsBottomPanelEnabled = isPanelShown;
        RefreshAnchor();
    }

    public void Setup(bool isRetry)
    {
        // Starts from the layout without a panel, because nothing further down restores it when no
        // panel agrees to show.
        SetEventPanelAnchors(false);
        _butlerEventPanel.SetActive(false);
        _startLevelRaceEventPanel.Hide();
        _startLevelCompetitionEventPanel.Hide();
        // On a retry an available butler gift wins, and the return keeps both event panels from
        // being asked at all.
        if (isRetry && _butlerGiftManager.IsUnlockedAndAvailable())
        {
            _butlerEventPanel.SetActive(true);
            SetEventPanelAnchors(true);
            return;
        }

        bool isSideMap = (_screensBuilder.CurrentScreenType & ScreenType.SideMap) != 0;
        // The first panel to return true ends the search. A side map asks the competition before
        // the race, other screens ask the race first. If both refuse on a side map, the
        // competition is asked a second time.
        if ((isSideMap && _startLevelCompetitionEventPanel.TryToShow(isRetry))
            || _startLevelRaceEventPanel.TryToShow(isRetry)
            || _startLevelCompetitionEventPanel.TryToShow(isRetry))
        {
            SetEventPanelAnchors(true);
        }
    }

    public void SuppressShowHide(bool isSuppressed)
    {
        _startLevelRaceEventPanel.SuppressShowHide(isSuppressed);
        _startLevelCompetitionEventPanel.SuppressShowHide(isSuppressed);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void Unsubscribe()
    {
        _eventDispatcher?.RemoveListener<StartLevelEventPanelShownCallbackEvent>(OnEventPanelLeft);
        _eventDispatcher?.RemoveListener<StartLevelEventPanelShownStatusEvent>(OnEventPanelShown);
        // The placement can be destroyed before this component is, so its event is touched only
        // while it is alive.
        if (_headerThemeablePlacement.IsAlive())
            _headerThemeablePlacement.PlacementUpdated -= OnHeaderUpdated;
    }

    private void OnEventPanelLeft(StartLevelEventPanelShownCallbackEvent message) => Left?.Invoke();

    private void OnEventPanelShown(StartLevelEventPanelShownStatusEvent message) => SetEventPanelAnchors(message.Arg0);

    private void OnHeaderUpdated(SceneObject? header)
    {
        // A null or destroyed header counts as no header.
        _headerEnabled = header.IsAlive();
        RefreshAnchor();
    }

    private void RefreshAnchor()
    {
        // For example, a header without an event panel gives (true, false) and so
        // _headerNoEventPanelHeight, which StartLevelTemplate sets to 20.
        float height = (_headerEnabled, IsBottomPanelEnabled) switch
        {
            (true, true) => _headerAndEventPanelHeight,
            (true, false) => _headerNoEventPanelHeight,
            (false, true) => _noHeaderAndEventPanelHeight,
            (false, false) => _noHeaderNoEventPanelHeight,
        };
        _mainPanelRoot.AnchoredPosition = new Vector2(0, height);
        // The two buttons get opposite values, so one way to close the modal stays visible in
        // either layout.
        _topRightCloseButton.SceneObject.SetActive(IsBottomPanelEnabled);
        _bottomCloseButton.SceneObject.SetActive(!IsBottomPanelEnabled);
    }
}
