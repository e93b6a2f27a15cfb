namespace Tilewind.Meta.Locks;

/// <summary>One thing that the player unlocks.</summary>
public readonly record struct LockItemIdentity(string Uid, LockItemType LockItemType);
