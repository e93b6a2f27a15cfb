/*
 * Runs the waiting spinner as a chain of delays and then shows one result panel, either a custom
 * copy or the default. OnShow clears what the last showing left, so it must run before
 * SetupCustomViews, which creates the copies and connects the close buttons. StartDimmer begins
 * the chain, EndLoop renews it and raises OnDimmerVisible, and StopDimmer ends it before a result
 * is shown.
 */
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Constants;
using Tilewind.Debug;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>A spinner, followed by the success or the failure view.</summary>
public sealed class IapPurchaseViewPresenter : ModalsViewPresenter, IIapPurchaseViewPresenter
{
    private const double LoopSeconds = 0.6;

    /// <summary>Leaves a developer time to press the debug button before the purchase starts.</summary>
    private const double DebugDelaySeconds = 0.5;

    [Authored]
    internal SceneObject _dimmerHolder = null!;

    [Authored]
    internal IapPurchaseSuccessView _defaultSuccessView = null!;

    [Authored]
    internal IapPurchaseFailedView _defaultFailedView = null!;

    [Authored]
    internal Transform _customViewsRoot = null!;

    private IapPurchaseSuccessView? _customSuccessView;
    private IapPurchaseFailedView? _customFailedView;
    private Tween? _loop;

    public event Action? OnDimmerVisible;

    /// <summary>
    /// Falls back to the default when no prefab was given or the prefab has no such component.
    /// </summary>
    private IapPurchaseSuccessView SuccessView => _customSuccessView ?? _defaultSuccessView;

    private IapPurchaseFailedView FailedView => _customFailedView ?? _defaultFailedView;

    public void StartDimmer()
    {
        // Stops a chain that is still running; two chains would raise the event twice as often.
        StopDimmer();
        _dimmerHolder.SetActive(true);
        // Only the first loop is longer in a debug build: 0.6 + 0.5 = 1.1 seconds, then 0.6 for
        // each later one. Unscaled time keeps it running when the game's time is slowed or paused.
        _loop = Tweens.Delay(LoopSeconds + (AppDefinesConverter.QzvDebugBuild ? DebugDelaySeconds : 0), EndLoop, this).Unscaled();
    }

    public void StopDimmer()
    {
        _loop?.Stop();
        _loop = null;
        _dimmerHolder.SetActive(false);
    }

    public void SetupCustomViews(SceneObject? successViewPrefab, SceneObject? failedViewPrefab)
    {
        _customSuccessView = Instantiate(successViewPrefab)?.Get<IapPurchaseSuccessView>();
        _customFailedView = Instantiate(failedViewPrefab)?.Get<IapPurchaseFailedView>();
        // Goes through the properties, so the action lands on the views that will be shown. It has
        // to follow the two assignments above.
        SuccessView.Setup(TriggerOnCloseClicked);
        FailedView.Setup(TriggerOnCloseClicked);
    }

    public void ShowSuccess(IAPStoreMarketItemConfig row)
    {
        AudioProxy.PlaySound("ClaimPopupAppearing");
        FailedView.ForceHide();
        SuccessView.Show(row);
    }

    public void ShowFailed() => FailedView.Show();

    protected override void OnShow()
    {
        base.OnShow();
        // Copies belong to one showing. The fields are cleared as well, so that the properties
        // don't return a destroyed view.
        _customSuccessView?.SceneObject.Destroy();
        _customFailedView?.SceneObject.Destroy();
        (_customSuccessView, _customFailedView) = (null, null);
        _defaultSuccessView.ForceHide();
        _defaultFailedView.ForceHide();
        DebugHooks.Tools?.Attach(this, Context!);
    }

    protected override void OnHide()
    {
        base.OnHide();
        // Without this the chain would go on renewing itself behind a hidden modal.
        _loop?.Stop();
    }

    private void EndLoop()
    {
        // The next loop is stored before the event is raised, so a listener that calls StopDimmer
        // stops this new delay too.
        _loop = Tweens.Delay(LoopSeconds, EndLoop, this).Unscaled();
        OnDimmerVisible?.Invoke();
    }

    /// <summary>
    /// The copy starts inactive and appears only through its own Show.
    /// </summary>
    private SceneObject? Instantiate(SceneObject? template) =>
        template is null ? null : Templates.Copy(template, _customViewsRoot, active: false);
}
