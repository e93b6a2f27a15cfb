using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>Tells the player at which level a locked tab opens.</summary>
internal sealed class BottomBarLockText(IContext context)
{
    private readonly IOverlayDialogManager _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    private readonly ILockManager _lockManager = context.Resolve<ILockManager>();
    private readonly ILevelsOrderingManager _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();

    public void Show(BottomBarTab tab, Transform anchor) => _overlayDialogManager.ShowFloatingTextOverControls(
        anchor, "LEVEL_UNLOCK_BASE", GetNextUnlockLevelNumberForMatch3(tab.Lock.Uid, tab.Lock.LockItemType));

    /// <summary>Returns the name of the level after the one that opens the lock, or an empty text if no level does.</summary>
    private string GetNextUnlockLevelNumberForMatch3(string uid, LockItemType lockItemType)
    {
        LockItemConfig row = _lockManager.GetLockReasonFor(uid, lockItemType);
        if (row.IsNull())
        {
            QzvDebug.LogError(LogCat.Hud, $"No lock config found for uid: {uid}, type: {lockItemType}");
            return "";
        }

        if (LockRows.GetCondition(row) != LockConditionType.Match3Level || _lockManager.GetFirstArg(row) is not [_, ..] levelUid)
            return "";

        string next = _levelsOrderingManager.GetNextLevelUid(levelUid);
        return string.IsNullOrEmpty(next) ? "" : _levelsOrderingManager.GetLevelName(next);
    }
}
