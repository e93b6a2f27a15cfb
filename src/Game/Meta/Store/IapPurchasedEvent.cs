using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>Sent when a purchase has ended.</summary>
[PooledMessage]
public sealed class IapPurchasedEvent : Message<IapPurchaseData>;
