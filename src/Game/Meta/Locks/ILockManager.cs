namespace Tilewind.Meta.Locks;

/// <summary>Knows what the player has not unlocked yet.</summary>
public partial interface ILockManager
{
    bool IsLocked(string uid, LockItemType itemType);
}
