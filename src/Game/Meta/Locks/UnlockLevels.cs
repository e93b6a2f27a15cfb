using FBConfig;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.Locks;

/// <summary>Names the levels at which items unlock.</summary>
public static class UnlockLevels
{
    /// <summary>
    /// Returns the name of the first level with the item, which is the one after the level that its lock names; empty if no level
    /// unlocks it.
    /// </summary>
    public static string FindUnlockLevelName(
        this ILockManager locks, ILevelsOrderingManager levels, string uid, LockItemType itemType)
    {
        LockItemConfig row = locks.GetLockingConditionByType(uid, itemType, LockConditionType.Match3Level);
        string lastLockedUid = row.IsNull() ? "" : locks.GetFirstArg(row);
        string firstUid = lastLockedUid.Length == 0 ? "" : levels.GetNextLevelUid(lastLockedUid);
        return firstUid.Length == 0 ? "" : levels.GetLevelName(firstUid);
    }
}
