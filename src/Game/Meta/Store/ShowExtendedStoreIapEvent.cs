using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>Sent when the store switches between its short and its full list. <c>Arg0</c> is true for the full one.</summary>
[PooledMessage]
public sealed class ShowExtendedStoreIapEvent : Message<bool>;
