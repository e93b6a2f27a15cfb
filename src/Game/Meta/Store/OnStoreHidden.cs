using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>Sent when the store has closed.</summary>
[PooledMessage]
public sealed class OnStoreHidden : Message;
