/*
 * Lets the presenter choose the event panel below the main panel and shift the main panel to fit
 * it and the theme header. SubscribeToPanels connects the messages and SetupEventPanel makes the
 * choice; both need the presenter's services to be resolved first. Messages and header updates
 * then change one of two flags, and RefreshAnchor applies both together. The rules for choosing
 * and placing match those in StartLevelEventPanels, but here leaving for an event goes straight to
 * TriggerOnCloseClicked.
 */
using System.Numerics;
using Tilewind.Meta.Races;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.Levels.Starting;

// The event panel below the main panel, and the theme decoration above it.
public sealed partial class StartLevelViewPresenter
{
    [Authored]
    internal UiButton _topRightCloseButton = null!;

    [Authored]
    internal UiButton _bottomCloseButton = null!;

    [Authored]
    internal UiRect _mainPanelRoot = null!;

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
    /// Written only by SetEventPanelAnchors, which also refreshes the layout; setting the flag
    /// alone would leave the screen unchanged.
    /// </summary>
    private bool _bottomPanelEnabled;
    private bool _headerEnabled;

    public bool IsBottomPanelEnabled() => _bottomPanelEnabled;

    /// <summary>Sets the anchors for a layout with or without an event panel below the main panel.</summary>
    public void SetEventPanelAnchors(bool isPanelShown)
    {
        _bottomPanelEnabled = isPanelShown;
        RefreshAnchor();
    }

    private void SubscribeToPanels()
    {
        // Removes earlier listeners first, so calling this again does not make one message run its
        // handler twice.
        UnsubscribeFromPanels();
        _eventDispatcher.AddListener<StartLevelEventPanelShownCallbackEvent>(OnEventPanelLeft);
        _eventDispatcher.AddListener<StartLevelEventPanelShownStatusEvent>(OnEventPanelShown);
        _headerThemeablePlacement.PlacementUpdated += OnHeaderUpdated;
    }

    private void UnsubscribeFromPanels()
    {
        // The null checks let this run before a dispatcher has been set, in which case there is
        // nothing to remove.
        _eventDispatcher?.RemoveListener<StartLevelEventPanelShownCallbackEvent>(OnEventPanelLeft);
        _eventDispatcher?.RemoveListener<StartLevelEventPanelShownStatusEvent>(OnEventPanelShown);
        // A destroyed placement is skipped, as it may be gone before the presenter cleans up.
        if (_headerThemeablePlacement.IsAlive())
            _headerThemeablePlacement.PlacementUpdated -= OnHeaderUpdated;
    }

    private void OnEventPanelLeft(StartLevelEventPanelShownCallbackEvent message) => TriggerOnCloseClicked();

    /// <summary>
    /// A panel can appear or vanish after SetupEventPanel has finished; the message's flag then
    /// replaces the choice made there.
    /// </summary>
    private void OnEventPanelShown(StartLevelEventPanelShownStatusEvent message) => SetEventPanelAnchors(message.Arg0);

    private void OnHeaderUpdated(SceneObject? header)
    {
        // The flag follows the latest update: a null or destroyed header clears it, and the main
        // panel moves to a height without a header.
        _headerEnabled = header.IsAlive();
        RefreshAnchor();
    }

    private void SetupEventPanel(bool isRetry)
    {
        // Everything is reset before the choice, so a panel from an earlier opening does not
        // remain when none is shown this time.
        SetEventPanelAnchors(false);
        _butlerEventPanel.SetActive(false);
        _startLevelRaceEventPanel.Hide();
        _startLevelCompetitionEventPanel.Hide();
        // The gift panel comes before any event, but only on a retry; a first try goes on to the
        // events even if a gift is available.
        if (isRetry && _butlerGiftManager.IsUnlockedAndAvailable())
        {
            _butlerEventPanel.SetActive(true);
            SetEventPanelAnchors(true);
            return;
        }

        bool isSideMap = (_screensBuilder.CurrentScreenType & ScreenType.SideMap) != 0;
        // Relies on || stopping at the first success, so at most one TryToShow returns true. If
        // both events could show, a side map gets the competition and any other screen the race.
        if ((isSideMap && _startLevelCompetitionEventPanel.TryToShow(isRetry))
            || _startLevelRaceEventPanel.TryToShow(isRetry)
            || _startLevelCompetitionEventPanel.TryToShow(isRetry))
        {
            SetEventPanelAnchors(true);
        }
    }

    /// <summary>
    /// Passes the value to both event panels, whichever is showing; the butler panel is not
    /// affected.
    /// </summary>
    private void SuppressPanels(bool isSuppressed)
    {
        _startLevelRaceEventPanel.SuppressShowHide(isSuppressed);
        _startLevelCompetitionEventPanel.SuppressShowHide(isSuppressed);
    }

    private void RefreshAnchor()
    {
        float height = (_headerEnabled, _bottomPanelEnabled) switch
        {
            (true, true) => _headerAndEventPanelHeight,
            (true, false) => _headerNoEventPanelHeight,
            (false, true) => _noHeaderAndEventPanelHeight,
            (false, false) => _noHeaderNoEventPanelHeight,
        };
        // X is set to 0 each time, so any sideways offset given to the main panel elsewhere is
        // lost here.
        _mainPanelRoot.AnchoredPosition = new Vector2(0, height);
        // The close buttons swap with the event panel: the top right one shows with a panel below,
        // the bottom one without.
        _topRightCloseButton.SceneObject.SetActive(_bottomPanelEnabled);
        _bottomCloseButton.SceneObject.SetActive(!_bottomPanelEnabled);
    }
}
