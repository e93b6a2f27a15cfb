/*
 * Watches finished levels and sends a LockItemUnlockedEvent for an item that a win has opened.
 * SetupConfigs, run at initialization and again on each config update, picks the rows with a level
 * condition and records those already open. OnLevelFinished then compares the won level with these
 * rows, asks the lock manager for their present state and announces only rows not yet recorded.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels.Play;

namespace Tilewind.Meta.Locks;

/// <summary>Announces the items that a won level has unlocked.</summary>
public sealed class Match3LockListener : IContextInitializable, IContextReleasable
{
    private readonly HashSet<string> _alreadyUnlocked = [];
    private List<LockItemConfig> _match3Configs = [];
    private LockManager _lockManager = null!;
    private IEventDispatcher _eventDispatcher = null!;

    public void InitializeByContext(IContext context)
    {
        _lockManager = (LockManager)context.Resolve<ILockManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // SetupConfigs asks the lock manager for lock states, so the manager must be resolved
        // before this call.
        SetupConfigs(context.Resolve<IConfig>());
        _lockManager.OnConfigUpdated += SetupConfigs;
        _eventDispatcher.AddListener<LevelFinishedEvent>(OnLevelFinished);
    }

    public void ReleaseByContext(IContext context)
    {
        _lockManager.OnConfigUpdated -= SetupConfigs;
        _eventDispatcher.RemoveListener<LevelFinishedEvent>(OnLevelFinished);
    }

    private void SetupConfigs(IConfig config)
    {
        _alreadyUnlocked.Clear();
        _match3Configs =
            [.. (config.Get<LockItemConfig>() ?? new Dictionary<string, LockItemConfig>()).Values.Where(IsOpenedByLevel)];
        // Items open at this point enter the set without an event, so winning their level again
        // does not announce them.
        foreach (LockItemConfig row in _match3Configs)
        {
            LockItemIdentity item = Identify(row);
            if (item.LockItemType == LockItemType.None)
                QzvDebug.LogErrorFormat(LogCat.Config, "Please check category of {0}", row.Uid);
            else if (!_lockManager.IsLocked(item.Uid, item.LockItemType))
                _alreadyUnlocked.Add(row.Uid);
        }
    }

    private void OnLevelFinished(LevelFinishedEvent message)
    {
        if (!message.isWin)
            return;

        foreach (LockItemConfig row in _match3Configs)
        {
            LockItemIdentity item = Identify(row);
            // An item still locked after the win stays out of the set, so a later win of the same
            // level checks it again.
            if (item.LockItemType == LockItemType.None
                || LockRows.GetFirstArg(row) != message.Arg0
                || _alreadyUnlocked.Contains(row.Uid)
                || _lockManager.IsLocked(item.Uid, item.LockItemType))
            {
                continue;
            }

            _alreadyUnlocked.Add(row.Uid);
            LockItemUnlockedEvent unlocked = _eventDispatcher.GetMessage<LockItemUnlockedEvent>();
            unlocked.Set(item);
            _eventDispatcher.TriggerEvent(unlocked);
        }
    }

    /// <summary>
    /// Compares the raw text exactly, unlike LockRows.GetCondition, which ignores case and falls
    /// back to Match3Level.
    /// </summary>
    private static bool IsOpenedByLevel(LockItemConfig row) => row.ConditionType == nameof(LockConditionType.Match3Level);

    /// <summary>
    /// For a row id such as feature_level_daily_shop the item is daily_shop: two prefixes go, and
    /// later underscores stay.
    /// </summary>
    private static LockItemIdentity Identify(LockItemConfig row) =>
        new(LockRows.CleanUid(row.Uid), LockRows.GetItemType(row));
}
