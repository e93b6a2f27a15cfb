using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>A purchase has ended.</summary>
public sealed class IapPurchasedEvent : Message<IapPurchaseData>;
