using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>A purchase has ended.</summary>
[PooledMessage]
public sealed class IapPurchasedEvent : Message<IapPurchaseData>;
