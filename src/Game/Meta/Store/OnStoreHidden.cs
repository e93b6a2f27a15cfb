using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The store was closed.</summary>
[PooledMessage]
public sealed class OnStoreHidden : Message;
