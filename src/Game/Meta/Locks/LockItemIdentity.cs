namespace Tilewind.Meta.Locks;

/// <summary>Identifies one lockable item.</summary>
public readonly record struct LockItemIdentity(string Uid, LockItemType LockItemType);
