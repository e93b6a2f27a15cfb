/*
 * Shows a slot for each booster that the level's config allows and reacts to taps on them. Init
 * has to come first, then Setup builds the slots for a level, and Refresh redraws them when the
 * inventory may have changed. The state of a booster is not stored but worked out anew by
 * GetBoosterState for each drawing and each tap. A tap equips, unequips, explains the lock or asks
 * for a purchase, after which the slot is redrawn.
 */
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Languages;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

/// <summary>Lists the boosters that the player may take into the level.</summary>
public sealed class StartLevelBoosters : QzvComponent
{
    [Authored]
    internal SceneObject _boosterTemplate = null!;

    [Authored]
    internal Transform _boosterRoot = null!;

    [Authored]
    internal GenericSpeechBubble? _lockedStateSpeechBubble;

    /// <summary>
    /// The current slots by booster uid. Setup destroys and replaces them, so a view should not be
    /// kept across levels.
    /// </summary>
    private readonly Dictionary<string, BoosterView> _boosters = [];
    private IBoosterManager _boosterManager = null!;
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    private ILockManager _lockManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private IPlayerManager _playerManager = null!;

    /// <summary>Raised with the uid of a booster that the player does not own.</summary>
    public event Action<string>? PurchaseBoosterClicked;

    /// <summary>
    /// Read from the player manager at each use, so it follows a change of inventory. A player has
    /// to be loaded by then.
    /// </summary>
    private IInventory Inventory => _playerManager.PlayerInventory!;

    public void Init(IContext context)
    {
        _boosterManager = context.Resolve<IBoosterManager>();
        _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();
        _lockManager = context.Resolve<ILockManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _playerManager = context.Resolve<IPlayerManager>();
    }

    public void Setup(ProgressionLevelConfig config)
    {
        foreach (BoosterView booster in _boosters.Values)
            booster.SceneObject.Destroy();

        _boosters.Clear();
        // A config without a list gives an empty row. The uids should differ, as one view is kept
        // for each.
        foreach (string uid in config.TrueStartupBoosts() ?? [])
        {
            BoosterView booster = Templates.Copy(_boosterTemplate, _boosterRoot, active: true).Get<BoosterView>()!;
            booster.SceneObject.Name = uid;
            booster.BoosterLockLevel = _lockManager.FindUnlockLevelName(_levelsOrderingManager, uid, LockItemType.Booster);
            booster.Setup(uid, BoosterClickHandler);
            ShowState(uid, booster);
            _boosters[uid] = booster;
        }
    }

    /// <summary>
    /// Marks one slot and clears the others. A uid that is not in the row clears them all.
    /// </summary>
    public void Highlight(string boosterUid)
    {
        foreach ((string uid, BoosterView booster) in _boosters)
            booster.SetHighlighted(uid == boosterUid);
    }

    public void Refresh()
    {
        foreach ((string uid, BoosterView booster) in _boosters)
            ShowState(uid, booster);
    }

    public void HideLockedBubble()
    {
        if (_lockedStateSpeechBubble.OrNull() is { IsShown: true } bubble)
            bubble.HideSpeechBubble();
    }

    private void ShowState(string uid, BoosterView booster)
    {
        // A free booster is equipped by this.
        BoosterView.State state = GetBoosterState(uid);
        booster.SetState(state, Inventory.IsEquippedAutoBooster(uid));
    }

    /// <summary>
    /// The order of the checks decides: an infinite booster counts as such even if some are owned,
    /// and an owned one can be used even while locked. This is more than a query, since it first
    /// asks the manager to equip an infinite booster.
    /// </summary>
    private BoosterView.State GetBoosterState(string uid)
    {
        _boosterManager.EquipInfiniteBooster(uid);
        if (_boosterManager.IsInfiniteBoosterActive(uid))
            return BoosterView.State.Infinite;

        if (Inventory.HasBooster(uid))
            return BoosterView.State.NonEmpty;

        return _lockManager.IsLocked(uid, LockItemType.Booster) ? BoosterView.State.Locked : BoosterView.State.Empty;
    }

    private void BoosterClickHandler(string uid)
    {
        if (!_boosters.TryGetValue(uid, out BoosterView? booster))
        {
            EngineLog.Error("Missing view on callback fro booster: " + uid, this);
            return;
        }

        // Worked out at the tap and not taken from the drawing, because an infinite booster may
        // have run out in between.
        switch (GetBoosterState(uid))
        {
            case BoosterView.State.Locked:
                ShowLockedBubble(booster);
                break;
            case BoosterView.State.Empty:
                PurchaseBoosterClicked?.Invoke(uid);
                break;
            // A tap does nothing here, so an infinite booster cannot be taken off.
            case BoosterView.State.Infinite:
                break;
            case BoosterView.State.NonEmpty:
                Toggle(uid);
                break;
            default:
                throw new InvalidOperationException($"Booster '{uid}' is in no known state");
        }

        // Redraws after the action, so a toggled booster shows its new mark, as does one obtained
        // while the purchase handlers ran.
        ShowState(uid, booster);
    }

    /// <summary>
    /// The sound belongs to equipping only; taking a booster off is silent.
    /// </summary>
    private void Toggle(string uid)
    {
        if (Inventory.IsEquippedAutoBooster(uid))
        {
            Inventory.UnequipAutoBooster(uid);
            return;
        }

        AudioProxy.PlaySound("EnablingPowerup");
        Inventory.EquipAutoBooster(uid);
    }

    /// <summary>
    /// The text floats at the slot's own anchor, or at the row if it has none. Without the name of
    /// an unlocking level, a general text about the lock is used in place of the one that names the
    /// level.
    /// </summary>
    private void ShowLockedBubble(BoosterView booster) => _overlayDialogManager.ShowFloatingTextOverControls(
        booster.SpeechBubbleAnchor ?? _boosterRoot,
        booster.BoosterLockLevel.Length > 0 ? LocalizationManagerHelper.LevelUnlockKey : "LOCKTYPE_PREDICATE",
        booster.BoosterLockLevel);
}
