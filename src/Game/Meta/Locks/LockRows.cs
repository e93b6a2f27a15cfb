using FBConfig;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Locks;

/// <summary>Reads the rows of the lock table.</summary>
internal static class LockRows
{
    public static string GetFirstArg(LockItemConfig row) => row.ArgsLength > 0 ? row.Args(0) ?? "" : "";

    /// <summary>Returns a row's condition type. An unknown one counts as a level condition.</summary>
    public static LockConditionType GetCondition(LockItemConfig row) =>
        Enum.TryParse(row.ConditionType, ignoreCase: true, out LockConditionType condition)
            ? condition
            : LockConditionType.Match3Level;

    /// <summary>Parses the row's item type, case-sensitively. An unknown name gives <c>None</c>.</summary>
    public static LockItemType GetItemType(LockItemConfig row) =>
        row.ItemType.TryParseToEnum<LockItemType>();

    /// <summary>Returns the item's name: the row id without its type and condition prefixes.</summary>
    public static string CleanUid(string rowUid) => WithoutFirstPart(WithoutFirstPart(rowUid));

    private static string WithoutFirstPart(string uid) => uid[(uid.IndexOf('_') + 1)..];
}
