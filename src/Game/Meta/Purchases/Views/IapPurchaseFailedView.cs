namespace Tilewind.Meta.Purchases.Views;

/// <summary>Says that nothing was bought.</summary>
public sealed class IapPurchaseFailedView : IapPurchaseResultView;
