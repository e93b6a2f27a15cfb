using FBConfig;

namespace Tilewind.Meta.Locks;

/// <summary>Reads the rows of the lock table.</summary>
internal static class LockRows
{
    public static string GetFirstArg(LockItemConfig row) => row.ArgsLength > 0 ? row.Args(0) ?? "" : "";

    /// <summary>A row without a known condition waits for a level.</summary>
    public static LockConditionType GetCondition(LockItemConfig row) =>
        Enum.TryParse(row.ConditionType, ignoreCase: true, out LockConditionType condition)
            ? condition
            : LockConditionType.Match3Level;

    /// <summary>None for a name that is no kind of thing; upper and lower case count.</summary>
    public static LockItemType GetItemType(LockItemConfig row) =>
        Enum.TryParse(row.ItemType, out LockItemType itemType) ? itemType : LockItemType.None;

    /// <summary>The name of the thing: the id without the kind and the condition before it.</summary>
    public static string CleanUid(string rowUid) => WithoutFirstPart(WithoutFirstPart(rowUid));

    private static string WithoutFirstPart(string uid) => uid[(uid.IndexOf('_') + 1)..];
}
