using Tilewind.App.Messages;

namespace Tilewind.Meta.Locks;

/// <summary>Sent when an item has been unlocked.</summary>
[PooledMessage]
public sealed class LockItemUnlockedEvent : Message<LockItemIdentity>;
