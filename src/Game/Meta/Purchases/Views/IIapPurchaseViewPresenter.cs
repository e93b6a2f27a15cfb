using FBConfig;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>Shows that a purchase is under way, and then how it ended.</summary>
public interface IIapPurchaseViewPresenter : IViewPresenter
{
    /// <summary>Raised at the end of every loop of the waiting animation.</summary>
    event Action? OnDimmerVisible;

    void StartDimmer();

    void StopDimmer();

    /// <summary>Replaces the default views for this showing; null keeps a default.</summary>
    void SetupCustomViews(SceneObject? successViewPrefab, SceneObject? failedViewPrefab);

    void ShowSuccess(IAPStoreMarketItemConfig row);

    void ShowFailed();
}
