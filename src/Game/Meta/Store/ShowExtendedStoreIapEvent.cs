using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The store shows all its goods, or only some.</summary>
[PooledMessage]
public sealed class ShowExtendedStoreIapEvent : Message<bool>;
