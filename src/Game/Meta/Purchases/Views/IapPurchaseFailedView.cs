namespace Tilewind.Meta.Purchases.Views;

/// <summary>The panel for a failed purchase.</summary>
public sealed class IapPurchaseFailedView : IapPurchaseResultView;
