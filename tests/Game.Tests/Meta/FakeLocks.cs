/*
 * A lock manager for tests that decides by the Locked set alone; texts, reasons and the level
 * marker and map HUD locks get fixed, neutral answers.
 */
using FBConfig;
using Tilewind.Meta.Locks;

namespace Tilewind.Tests.Meta;

/// <summary>Reports the items that a test names as locked.</summary>
public sealed class FakeLocks : ILockManager
{
    /// <summary>
    /// Tests may add or remove uids at any time, since the set is consulted on each question. The
    /// comparison is case-sensitive.
    /// </summary>
    public HashSet<string> Locked { get; } = [];

    /// <summary>
    /// The item type is ignored: a named uid is locked as a booster and as anything else alike.
    /// </summary>
    public bool IsLocked(string uid, LockItemType itemType) => Locked.Contains(uid);

    public bool IsLocked(string uid, LockItemType itemType, out bool isExistConfig)
    {
        // Claims a config even for a uid that was never named.
        isExistConfig = true;
        return IsLocked(uid, itemType);
    }

    public string LockedReasonText(string uid, LockItemType targetType, LockReasonTextType lockReasonTextType) => "";

    public string GetLocationUidOfLockingCondition(string uid, LockItemType itemType) => "";

    public LockItemConfig GetLockReasonFor(string uid, LockItemType itemType) => default;

    public string GetFirstArg(LockItemConfig lockConfig) => "";

    public LockItemConfig GetLockingConditionByType(string uid, LockItemType itemType, LockConditionType conditionType) =>
        default;

    public bool IsLevelMarkerUILocked() => false;

    public bool IsMapHudLocked() => false;
}
