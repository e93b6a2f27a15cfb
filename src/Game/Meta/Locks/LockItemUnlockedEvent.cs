using Tilewind.App.Messages;

namespace Tilewind.Meta.Locks;

/// <summary>Something is open to the player now.</summary>
public sealed class LockItemUnlockedEvent : Message<LockItemIdentity>;
