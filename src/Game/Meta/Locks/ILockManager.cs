using FBConfig;

namespace Tilewind.Meta.Locks;

/// <summary>Reports which features and items are still locked.</summary>
public interface ILockManager
{
    bool IsLocked(string uid, LockItemType itemType);

    /// <param name="uid">The thing.</param>
    /// <param name="itemType">What it is.</param>
    /// <param name="isExistConfig">Whether anything locks it at all.</param>
    bool IsLocked(string uid, LockItemType itemType, out bool isExistConfig);

    /// <summary>Returns the text that explains the lock; empty for an unlocked item.</summary>
    string LockedReasonText(string uid, LockItemType targetType, LockReasonTextType lockReasonTextType);

    /// <summary>Returns the location of the level that unlocks the item; empty if no level does.</summary>
    string GetLocationUidOfLockingCondition(string uid, LockItemType itemType);

    /// <summary>Returns the lock row to show to the player; an empty row for an unlocked item.</summary>
    LockItemConfig GetLockReasonFor(string uid, LockItemType itemType);

    string GetFirstArg(LockItemConfig lockConfig);

    /// <summary>The first row with that condition, whether it holds or not.</summary>
    LockItemConfig GetLockingConditionByType(string uid, LockItemType itemType, LockConditionType conditionType);

    bool IsLevelMarkerUILocked();

    bool IsMapHudLocked();
}
