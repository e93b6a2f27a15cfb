/*
 * Turns the lock of a tab into the name of the level that opens it, and floats that name in a
 * localized text over a given anchor.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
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

    /// <summary>
    /// Needs a tab that overrides Lock; the inherited one is a default identity, which names no
    /// lock to look up.
    /// </summary>
    public void Show(BottomBarTab tab, Transform anchor) => _overlayDialogManager.ShowFloatingTextOverControls(
        anchor,
        LocalizationManagerHelper.LevelUnlockKey,
        _lockManager.FindUnlockLevelName(_levelsOrderingManager, tab.Lock.Uid, tab.Lock.LockItemType));
}
