/*
 * Keeps the event widgets in step with the HUD and with the running events. Init must come first:
 * it fetches both widgets from their holders and subscribes to the HUD, the event manager and the
 * dispatcher. From then on HudShown drives Show and Hide, while launches and expiries lead to
 * RefreshEventHud, which chooses the widget anew. The start and end of the flow actions are only
 * passed on to the sweepstakes widget.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting.Widget;
using Tilewind.Meta.GameEvents.Sweepstakes.Widget;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud.Events;

/// <summary>
/// Shows the widget of the leading timed event, the sweepstakes one before the unified one, along with the HUD.
/// </summary>
public sealed class GameEventsHudController : QzvComponent
{
    [Authored]
    internal HudMotion _motion = null!;

    [Authored]
    internal UiGroup _graphicRaycaster = null!;

    private UnifiedGameEventWidget _unifiedGameEventWidget = null!;
    private SweepstakesGameEventWidget _sweepstakesGameEventWidget = null!;
    private GenericHudManager? _genericHudManager;
    private IGameEventManager _gameEventManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensBuilder _screensBuilder = null!;
    /// <summary>
    /// Follows Show and Hide, not what is on screen: it is also true when no event has a widget to
    /// show.
    /// </summary>
    private bool _isShown;

    [Authored]
    public SceneObject UnifiedGameEventWidgetHolder { get; internal set; } = null!;

    [Authored]
    public SceneObject SweepstakesGameEventWidgetHolder { get; internal set; } = null!;

    public void Init(IContext context)
    {
        // Must run before the fields are replaced, so that a repeated Init detaches from the
        // services it subscribed to earlier.
        Unsubscribe();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _unifiedGameEventWidget = UnifiedGameEventWidgetHolder.Get<UnifiedGameEventWidget>()!;
        _sweepstakesGameEventWidget = SweepstakesGameEventWidgetHolder.Get<SweepstakesGameEventWidget>()!;
        _unifiedGameEventWidget.Init(context);
        _sweepstakesGameEventWidget.Init(context);
        DeactivateWidgets();

        _eventDispatcher.AddListener<OnClaimDone>(OnClaimed);
        _eventDispatcher.AddListener<FlowActionsStartedEvent>(OnFlowStarted);
        _eventDispatcher.AddListener<FlowActionsEndedEvent>(OnFlowEnded);
        _genericHudManager.HudShown += OnHudShown;
        _gameEventManager.OnGameEventExpired += OnGameEventExpired;
        _gameEventManager.OnGameEventLaunched += OnGameEventLaunched;
    }

    public void Show()
    {
        // Comes before the check, so a repeated call still updates the widget but doesn't replay
        // the animation.
        RefreshEventHud();
        if (_isShown)
            return;

        _isShown = _graphicRaycaster.BlocksPointer = true;
        _motion.Show();
    }

    public void Hide()
    {
        if (!_isShown)
            return;

        _isShown = _graphicRaycaster.BlocksPointer = false;
        _motion.Hide();
    }

    public void RefreshEventHud()
    {
        DeactivateWidgets();
        // The event found only opens the gate; each widget then decides for itself. If the
        // sweepstakes widget accepts, the unified one isn't tried and stays off. If both decline,
        // the controller's own object is switched off as well.
        bool hasWidget = _gameEventManager.GetHighestPriorityEvent(IsShownInWidget) is not null
            && (TryActivate(_sweepstakesGameEventWidget) || TryActivate(_unifiedGameEventWidget));
        SceneObject.SetActive(hasWidget);
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        base.OnDestroyed();
    }

    private static bool TryActivate(UnifiedGameEventWidget widget)
    {
        // The refresh comes first, so that the widget answers ShouldBeShown from its updated
        // state.
        widget.Refresh();
        widget.SceneObject.SetActive(widget.ShouldBeShown());
        return widget.SceneObject.ActiveSelf;
    }

    /// <summary>
    /// A sweepstakes event passes the first condition even when IsUsedInUnifiedWidget is false, but
    /// it still needs its icon flag and a fitting current screen.
    /// </summary>
    private bool IsShownInWidget(GameEventBase gameEvent) =>
        (gameEvent.IsUsedInUnifiedWidget || gameEvent.GameplayType == GameEventGameplayType.Sweepstakes)
        && gameEvent.ShouldShowHudIcon
        && gameEvent.CanShowInScreen(_screensBuilder.CurrentScreenType);

    private void DeactivateWidgets()
    {
        UnifiedGameEventWidgetHolder.SetActive(false);
        SweepstakesGameEventWidgetHolder.SetActive(false);
    }

    private void Unsubscribe()
    {
        // Null means that Init hasn't run, so the other services are unset too and there is
        // nothing to detach from.
        if (_genericHudManager is null)
            return;

        _eventDispatcher.Unsubscribe(this);
        _genericHudManager.HudShown -= OnHudShown;
        _gameEventManager.OnGameEventExpired -= OnGameEventExpired;
        _gameEventManager.OnGameEventLaunched -= OnGameEventLaunched;
    }

    private void OnHudShown(bool isShown)
    {
        if (isShown)
            Show();
        else
            Hide();
    }

    /// <summary>
    /// Hide leaves the widgets active for its animation. A claim that ends while the HUD is hidden
    /// switches them off, and the next Show chooses again.
    /// </summary>
    private void OnClaimed(OnClaimDone message)
    {
        if (!_isShown)
            DeactivateWidgets();
    }

    /// <summary>
    /// Refreshes even while hidden and without testing the event, since the expired one may be the
    /// one on display.
    /// </summary>
    private void OnGameEventExpired(GameEventBase gameEvent) => RefreshEventHud();

    /// <summary>
    /// A launch while hidden needs no work here, because Show refreshes anyway.
    /// </summary>
    private void OnGameEventLaunched(GameEventBase gameEvent)
    {
        if (_isShown && IsShownInWidget(gameEvent))
            RefreshEventHud();
    }

    private void OnFlowStarted(FlowActionsStartedEvent message) => _sweepstakesGameEventWidget.SetFlowInProgress(true);

    private void OnFlowEnded(FlowActionsEndedEvent message) => _sweepstakesGameEventWidget.SetFlowInProgress(false);
}
