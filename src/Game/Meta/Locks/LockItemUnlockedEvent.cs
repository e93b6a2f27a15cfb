using Tilewind.App.Messages;

namespace Tilewind.Meta.Locks;

/// <summary>Something is open to the player now.</summary>
[PooledMessage]
public sealed class LockItemUnlockedEvent : Message<LockItemIdentity>;
