using Tilewind.App.Startup;

namespace Tilewind.Meta.Purchases;

/// <summary>Purchases, baskets and the endless treasure.</summary>
internal sealed class PurchasesFeature : Feature;
