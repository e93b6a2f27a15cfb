/*
 * Relays a purchase's stages to the view and hands its two callbacks back to the caller. Each
 * stage goes through DoWhenReady, so it can be requested before the view exists. Custom prefabs
 * must be set before OnShow, which passes them to the view, and they last for one showing, since
 * OnHide drops them.
 */
using FBConfig;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>Covers the game during a purchase; <see cref="IapPurchaseProcessor"/> drives it.</summary>
public sealed class IapPurchaseModalController : BaseModalsController<IIapPurchaseViewPresenter>
{
    private Action? _closedCallback;
    private Action? _onDimmerVisible;
    private SceneObject? _successViewPrefab;
    private SceneObject? _failedViewPrefab;

    /// <summary>The callback runs once, when the modal has hidden.</summary>
    public void SetupCloseCallback(Action? closedCallback) => _closedCallback = closedCallback;

    public void SetupCustomViews(SceneObject? successViewPrefab, SceneObject? failedViewPrefab) =>
        (_successViewPrefab, _failedViewPrefab) = (successViewPrefab, failedViewPrefab);

    /// <param name="onDimmerVisible">Runs once, after the first loop of the waiting animation.</param>
    public void ShowDimmer(Action? onDimmerVisible)
    {
        _onDimmerVisible = onDimmerVisible;
        DoWhenReady(() => View!.StartDimmer());
    }

    public void ShowSuccess(IAPStoreMarketItemConfig row) => DoWhenReady(() =>
    {
        View!.StopDimmer();
        View.ShowSuccess(row);
    });

    public void ShowFailed() => DoWhenReady(() =>
    {
        View!.StopDimmer();
        View.ShowFailed();
    });

    /// <summary>
    /// Drops both callbacks without running them, so a modal disposed before it has hidden doesn't
    /// report its closing.
    /// </summary>
    public override void DisposeContext()
    {
        base.DisposeContext();
        View?.OnDimmerVisible -= OnDimmerVisible;
        _closedCallback = _onDimmerVisible = null;
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Removing first keeps a single subscription when the modal is shown again.
        View!.OnDimmerVisible -= OnDimmerVisible;
        View.OnDimmerVisible += OnDimmerVisible;
        View.SetupCustomViews(_successViewPrefab, _failedViewPrefab);
    }

    protected override void OnHide()
    {
        base.OnHide();
        View?.OnDimmerVisible -= OnDimmerVisible;
        _successViewPrefab = _failedViewPrefab = null;
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        // The field is emptied before the call, so a callback that sets up a new one doesn't have
        // it wiped afterwards.
        Action? closed = _closedCallback;
        _closedCallback = null;
        closed?.Invoke();
    }

    private void OnDimmerVisible()
    {
        // The view raises this after every loop; emptying the field makes the later loops do
        // nothing.
        Action? visible = _onDimmerVisible;
        _onDimmerVisible = null;
        visible?.Invoke();
    }
}
