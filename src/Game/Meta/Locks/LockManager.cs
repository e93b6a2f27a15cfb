/*
 * Answers lock questions from a dictionary of config rows, keyed by cleaned uid and item kind.
 * Init builds it in the constructor and again when the lock table is updated. IsLocked passes an
 * item's rows to LockEvaluationManager, while GetLockReasonFor picks the failing row that the text
 * and location lookups explain. An item without rows counts as unlocked.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.Locks;

/// <summary>Evaluates the lock table. An item is unlocked as soon as one of its conditions holds.</summary>
public sealed class LockManager : ILockManager, IContextReleasable
{
    private readonly LockEvaluationManager _lockEvaluationManager;
    private readonly LockReasonTextManager _lockTextReasonManager;
    /// <summary>
    /// Table entries that share a cleaned uid and kind end up in one list. A reload replaces the
    /// whole dictionary.
    /// </summary>
    private Dictionary<(string Uid, LockItemType ItemType), List<LockItemConfig>> _itemsByUid = [];
    private IConfig _config;

    public LockManager(
        IConfig config, LockEvaluationManager lockEvaluationManager, LockReasonTextManager lockTextReasonManager)
    {
        _config = config;
        _lockEvaluationManager = lockEvaluationManager;
        _lockTextReasonManager = lockTextReasonManager;
        // Called directly so that the rows are there at once, without waiting for a config update.
        Init(config, updatedConfigs: null);
        Config.Config.OnConfigUpdated += Init;
    }

    /// <summary>Raised when the lock table has been reloaded.</summary>
    public event Action<IConfig>? OnConfigUpdated;

    /// <summary>
    /// The event is static and would otherwise keep this manager alive and reloading.
    /// </summary>
    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= Init;

    public bool IsLocked(string uid, LockItemType itemType) => IsLocked(uid, itemType, out _);

    public bool IsLocked(string uid, LockItemType itemType, out bool isExistConfig)
    {
        List<LockItemConfig>? rows = FindRows(uid, itemType);
        isExistConfig = rows is not null;
        // One row that holds is enough: a failed level condition beside a building condition,
        // which holds by rule, leaves the item unlocked.
        return rows is not null && !rows.Exists(_lockEvaluationManager.GetUnlockStatus);
    }

    public string LockedReasonText(string uid, LockItemType targetType, LockReasonTextType lockReasonTextType)
    {
        LockItemConfig reason = GetLockReasonFor(uid, targetType);
        return reason.IsNull() ? "" : _lockTextReasonManager.GetTextReason(reason, lockReasonTextType);
    }

    public string GetLocationUidOfLockingCondition(string uid, LockItemType itemType)
    {
        LockItemConfig reason = GetLockReasonFor(uid, itemType);
        if (reason.IsNull())
            return "";

        LockConditionType condition = LockRows.GetCondition(reason);
        // Only a level leads to a location, through its progression row; other conditions are
        // logged and give an empty text.
        if (condition == LockConditionType.Match3Level)
            return _config.GetFromDictionary<ProgressionLevelConfig>(GetFirstArg(reason)) is var level && !level.IsNull()
                ? level.LocationUid ?? ""
                : "";

        QzvDebug.Log(LogCat.General, $"Location defining is not specified for lock condition type: {condition}");
        return "";
    }

    /// <summary>
    /// Sorts the failing rows by enum value, so a Predicate (0) comes before a Match3Level (1).
    /// Rows of equal value keep their table order.
    /// </summary>
    public LockItemConfig GetLockReasonFor(string uid, LockItemType itemType) =>
        (FindRows(uid, itemType) ?? [])
            .Where(row => !_lockEvaluationManager.GetUnlockStatus(row))
            .OrderBy(LockRows.GetCondition)
            .FirstOrDefault(FlatBufferHelper.DefaultLockItemConfig);

    public string GetFirstArg(LockItemConfig lockConfig) => LockRows.GetFirstArg(lockConfig);

    /// <summary>
    /// Does not evaluate the rows. A condition name that cannot be parsed counts as Predicate, the
    /// enum's default.
    /// </summary>
    public LockItemConfig GetLockingConditionByType(string uid, LockItemType itemType, LockConditionType conditionType) =>
        (FindRows(uid, itemType) ?? []).FirstOrDefault(
            row => (Enum.TryParse(row.ConditionType, out LockConditionType condition) ? condition : default) == conditionType,
            FlatBufferHelper.DefaultLockItemConfig);

    public bool IsLevelMarkerUILocked() => IsInterfaceLocked("markersui");

    public bool IsMapHudLocked() => IsInterfaceLocked("hud");

    /// <summary>
    /// A missing row is logged and leaves that part of the interface unlocked.
    /// </summary>
    private bool IsInterfaceLocked(string uid)
    {
        bool isLocked = IsLocked(uid, LockItemType.Other, out bool isExistConfig);
        if (!isExistConfig)
            QzvDebug.Log(LogCat.Config, $"{uid} lock item config entry is missing");

        return isLocked;
    }

    /// <summary>
    /// Null stands for an empty uid as well as for an item without rows.
    /// </summary>
    private List<LockItemConfig>? FindRows(string? uid, LockItemType itemType) =>
        string.IsNullOrEmpty(uid) ? null : _itemsByUid.GetValueOrDefault((uid, itemType));

    private void Init(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set means a full load and passes; an update that leaves the lock table alone is
        // skipped.
        if (updatedConfigs?.Contains(typeof(LockItemConfig)) == false)
            return;

        _config = config;
        // If the table is missing, the rows loaded earlier stay in use and no event is raised.
        if (config.Get<LockItemConfig>() is not { } table)
        {
            QzvDebug.LogError(LogCat.Config, "Missing LockConfig!");
            return;
        }

        // Rows of kind None are dropped. Grouping before ToDictionary matters, since a repeated
        // key would make it throw.
        _itemsByUid = table
            .Select(static entry => (Key: (LockRows.CleanUid(entry.Key), LockRows.GetItemType(entry.Value)), Row: entry.Value))
            .Where(static entry => entry.Key.Item2 != LockItemType.None)
            .GroupBy(static entry => entry.Key, static entry => entry.Row)
            .ToDictionary(static rows => rows.Key, static rows => rows.ToList());
        // Raised after the swap, so listeners that ask again get answers from the new rows.
        OnConfigUpdated?.Invoke(config);
    }
}
