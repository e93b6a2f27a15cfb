using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>Sent when the store switches between its short and its full list.</summary>
[PooledMessage]
public sealed class ShowExtendedStoreIapEvent : Message<bool>;
