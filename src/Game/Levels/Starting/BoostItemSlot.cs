/*
 * Shows one booster and lets a tap equip or unequip it. Init stores the configuration and
 * services, wires both buttons and calls Refresh, which derives the state from the inventory and
 * the locks and sets the scale and the button by it. A tap acts on that stored state, changes the
 * inventory and refreshes again. Init must therefore come before Refresh, and whoever changes the
 * inventory elsewhere has to call Refresh for the slot to follow.
 */
using System.Numerics;
using Engine.Clips;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Meta.Locks;
using Tilewind.Player;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Levels.Starting;

/// <summary>A booster that the player may take into the next level, for screens that list them.</summary>
public sealed class BoostItemSlot : QzvComponent
{
    private const float EquippedScale = 1.3f;

    [Authored]
    internal AsyncLoadableImage _icon = null!;

    [Authored]
    internal UiImage? _lockImage;

    [Authored]
    internal UiImage? _lockBGImage;

    [Authored]
    internal UiText? _quantity;

    [Authored]
    internal UiButton _addMoreButton = null!;

    [Authored]
    internal Transform _bgTransform = null!;

    [Authored]
    internal Animator _animator = null!;

    private UiButton _equipUnequipButton = null!;
    /// <summary>
    /// Starts as an empty action, so the button can invoke it without a null check even if Init
    /// never got a callback.
    /// </summary>
    private Action<BoosterConfig> _onAddMoreCallback = static _ => { };
    private BoosterConfig _config;
    private IInventory _inventory = null!;
    private ILockManager _lockManager = null!;
    /// <summary>
    /// A snapshot from the last Refresh, not a live view of the inventory.
    /// </summary>
    private State _currentState;

    /// <summary>What the player can do with the booster.</summary>
    public enum State
    {
        HaveNo = 0,
        Equipped = 1,
        NotEquipped = 2,
        Locked = 3,
    }

    public string BoosterUid { get; private set; } = "";

    /// <summary>Returns the slot's state. An owned booster is usable even if it is locked.</summary>
    public static State GetState(bool hasBooster, bool isEquipped, bool isLocked) => (hasBooster, isEquipped, isLocked) switch
    {
        (true, true, _) => State.Equipped,
        (true, false, _) => State.NotEquipped,
        (false, _, true) => State.Locked,
        _ => State.HaveNo,
    };

    /// <param name="onAddMore">Gets more of the booster; null keeps the one given before.</param>
    public void Init(
        BoosterConfig config, IInventory inventory, ILockManager lockManager, Action<BoosterConfig>? onAddMore)
    {
        _onAddMoreCallback = onAddMore ?? _onAddMoreCallback;
        _config = config;
        _inventory = inventory;
        _lockManager = lockManager;
        _icon.Show(config.Thumbnail ?? "");
        _addMoreButton.ReplaceOnClick(() => _onAddMoreCallback(_config));
        _equipUnequipButton = SceneObject.Get<UiButton>()!;
        _equipUnequipButton.ReplaceOnClick(OnEquipUnequipClicked);
        BoosterUid = config.Uid;
        // Comes last because Refresh asks the inventory and the locks by BoosterUid.
        Refresh();
    }

    public void Refresh()
    {
        _currentState = GetState(
            _inventory.HasBooster(BoosterUid),
            _inventory.IsEquippedAutoBooster(BoosterUid),
            _lockManager.IsLocked(BoosterUid, LockItemType.Booster));
        // Sets the scale outright rather than multiplying it, so repeated refreshes don't add up:
        // 1.3 when equipped, otherwise 1.
        _bgTransform.LocalScale = new Vector3(_currentState == State.Equipped ? EquippedScale : 1);
        // Owning the booster decides this, so the button stays enabled for a locked booster that
        // the player has, and is disabled for HaveNo and Locked.
        _equipUnequipButton.Enabled = _currentState is State.Equipped or State.NotEquipped;
    }

    /// <summary>
    /// Plays the animation and leaves the state alone; a newly bought booster can be equipped only
    /// after a Refresh.
    /// </summary>
    public void OnBoosterBought() => _animator.SetTrigger("BoosterBought");

    private void OnEquipUnequipClicked()
    {
        switch (_currentState)
        {
            case State.NotEquipped:
                _inventory.EquipAutoBooster(BoosterUid);
                AudioProxy.PlaySound("EnablingPowerup");
                break;
            case State.Equipped:
                _inventory.UnequipAutoBooster(BoosterUid);
                break;
            case State.HaveNo:
                QzvDebug.LogErrorFormat(LogCat.Match3, "Something went wrong - no boosters {0} to equip", BoosterUid);
                // Nothing was changed in the inventory, so this returns without the refresh below.
                return;
            default:
                // Locked ends up here, the one named state without a case of its own.
                throw new InvalidOperationException($"Booster '{BoosterUid}' can't be equipped while it is {_currentState}");
        }

        Refresh();
    }
}
