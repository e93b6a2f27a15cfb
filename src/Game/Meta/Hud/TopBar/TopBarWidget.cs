using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>A counter or button of the top bar.</summary>
/// <remarks>
/// Besides showing with the bar, a widget can be shown temporarily above the modals, on request or while currencies land on it.
/// A hide that is asked for meanwhile happens when the temporary show ends.
/// </remarks>
public abstract class TopBarWidget : SafeAnimatedWithInputUIComponent
{
    public const int TopSortingOrder = CanvasOrder.TopBar;

    private const string ClickTrigger = "Click";

    [Authored]
    internal UiCanvas _canvas = null!;

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal bool _keepInteractableWhenTemporaryShown;

    /// <summary>Shown while a tap on the widget does something.</summary>
    [Authored]
    internal SceneObject[] _clickabilityMarkers = [];

    private bool _shouldBeHiddenAfterTemporaryShowing = true;
    private bool _shownByAnimatedDelta;

    public bool TemporaryShown { get; private set; }

    /// <summary>The action of a tap while the widget is temporarily shown.</summary>
    protected Action? TemporaryCallback { get; private set; }

    protected IModalsManager ModalsManager { get; private set; } = null!;

    protected IScreensManager ScreensManager { get; private set; } = null!;

    protected bool IsOnLevelScreen => (ScreensManager.GetCurrentScreenType() & ScreenType.Levels) != 0;

    public virtual void Init(IContext context)
    {
        ScreensManager = context.Resolve<IScreensManager>();
        ModalsManager = context.Resolve<IModalsManager>();
        TakesTaps = IsShown;
        _canvas.OverridesOrder = false;
    }

    public override void Show()
    {
        base.Show();
        _shouldBeHiddenAfterTemporaryShowing = false;
    }

    public override void Hide()
    {
        if (!TemporaryShown)
            base.Hide();

        _shouldBeHiddenAfterTemporaryShowing = true;
    }

    /// <param name="animatedDelta">True when a counter animation asks; only that animation can end the show then.</param>
    public void TemporaryShow(bool animatedDelta)
    {
        _shownByAnimatedDelta = animatedDelta;
        TemporaryShown = true;

        // On the map a tap does what it always does, so the markers stay.
        if (IsShown && !ModalsManager.IsShowingAModal(includingQueue: false))
            return;

        RefreshClickabilityMarkers();
        if (!IsShown)
            PlayShowAnimation();

        IsShown = true;
        OnTemporaryShow();
    }

    public void StopTemporaryShow(bool animatedDelta)
    {
        if (_shownByAnimatedDelta && !animatedDelta)
            return;

        TemporaryCallback = null;
        TemporaryShown = _shownByAnimatedDelta = false;
        RefreshClickabilityMarkers();
        if (_shouldBeHiddenAfterTemporaryShowing)
            Hide();

        OnTemporaryHide();
    }

    public void SetTemporaryCallback(Action? callback)
    {
        TemporaryCallback = callback;
        RefreshClickabilityMarkers();
    }

    public void RefreshClickabilityMarkers() => _clickabilityMarkers.Enable(!TemporaryShown || TemporaryCallback is not null);

    public void MoveCanvasOnTop()
    {
        (_canvas.OverridesOrder, _canvas.Order) = (true, TopSortingOrder);
        TakesTaps = _keepInteractableWhenTemporaryShown;
    }

    public void MoveCanvasBack()
    {
        _canvas.OverridesOrder = false;
        TakesTaps = IsShown;
    }

    /// <summary>Shows the balance again after a counter animation has taken its place.</summary>
    public abstract void ShowBalance();

    public abstract void HideBalance();

    /// <summary>Plays the click animation and runs the request through the map's flow.</summary>
    protected void TriggerClickAction(InterruptionData request)
    {
        _animator?.SetTrigger(ClickTrigger);
        ScreensManager.RunThroughFlow(request);
    }

    protected virtual void OnTemporaryShow() => MoveCanvasOnTop();

    protected virtual void OnTemporaryHide() => MoveCanvasBack();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TemporaryCallback = null;
    }
}
