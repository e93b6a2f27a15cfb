namespace Tilewind.Meta.Store;

/// <summary>Fills the places for banners; nothing is promoted yet, so that they stay empty.</summary>
public sealed class BannerManager
{
    private Action? _askForLivesCallback;
    private Action? _outOfMovesGachaCallback;
    private Action? _purchaseFlowStartedCallback;
    private Action<bool>? _purchaseFlowCompletedCallback;

    public void FillContainerWithBanners(IBannerContainer bannerContainer) => bannerContainer.Clear();

    public void SetupAskForLivesCallback(Action? askForLivesCallback) => _askForLivesCallback = askForLivesCallback;

    /// <param name="outOfMovesGachaCallback">Opens the prize wheel.</param>
    /// <param name="showMatch3BoardCallback">Shows the board.</param>
    public void SetupOutOfMovesCallbacks(Action? outOfMovesGachaCallback, Action? showMatch3BoardCallback) =>
        _outOfMovesGachaCallback = outOfMovesGachaCallback;

    /// <summary>Both run around a purchase that began at a banner; the second one is told whether it succeeded.</summary>
    public void SetupIAPPurchaseCallback(
        Action? purchaseFlowStartedCallback, Action<bool>? purchaseFlowCompletedCallback)
    {
        _purchaseFlowStartedCallback = purchaseFlowStartedCallback;
        _purchaseFlowCompletedCallback = purchaseFlowCompletedCallback;
    }

    public void InvokeAskForLivesCallback() => _askForLivesCallback?.Invoke();

    public void InvokeOutOfMovesGachaCallback() => _outOfMovesGachaCallback?.Invoke();

    public void InvokePurchaseFlowStartedCallback() => _purchaseFlowStartedCallback?.Invoke();

    public void InvokePurchaseFlowCompletedCallback() => _purchaseFlowCompletedCallback?.Invoke(true);

    public void InvokePurchaseFlowFailedCallback() => _purchaseFlowCompletedCallback?.Invoke(false);
}
