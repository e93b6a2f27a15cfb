/*
 * Init stores the booster and its managers, starts the icons and the countdown, and calls
 * RefreshState. RefreshState reads ownership, equipping and lock afresh, turns them into one state
 * through BoostItemSlot.GetState, and sets the visible parts from it. A tap on the equip button
 * acts on that stored state, changes the inventory and refreshes again, while the add-more button
 * only hands the booster to the callback. Changes made elsewhere show up when RefreshState is
 * called again.
 */
using System.Globalization;
using System.Numerics;
using Engine.Clips;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Ui.Widgets.Boosters;

/// <summary>One booster that the player can equip before a level, with its count, its countdown or its lock.</summary>
public sealed class BoostListItem : QzvComponent
{
    [Authored]
    internal UiButton _equipButton = null!;

    [Authored]
    internal UiButton _addMoreButton = null!;

    [Authored]
    internal AsyncLoadableImage _icon = null!;

    [Authored]
    internal AsyncLoadableImage _lockedIcon = null!;

    /// <summary>Marks an equipped booster.</summary>
    [Authored]
    internal SceneObject _selected = null!;

    [Authored]
    internal ClockCountdownText _infiniteTimer = null!;

    [Authored]
    internal Transform _bgTransform = null!;

    [Authored]
    internal UiImage _lockImage = null!;

    [Authored]
    internal UiText _quantity = null!;

    /// <summary>The plate under the count, which is hidden with it; null when the count stands alone.</summary>
    [Authored]
    internal SceneObject? _quantityHolder;

    /// <summary>Plays the highlight.</summary>
    [Authored]
    internal Animator _animator = null!;

    /// <summary>The scale of the background while the booster is equipped.</summary>
    [Authored]
    internal float _checkedScale = 1.2f;

    /// <summary>
    /// Lives from Init to the next disabling, unlike the managers, which are kept.
    /// </summary>
    private Action<BoosterConfig>? _callback;
    private IInventory? _inventory;
    private IBoosterManager? _boosterManager;
    private ILockManager? _lockManager;
    private BoosterConfig _config;
    /// <summary>
    /// The state as of the last refresh; OnEquipClick decides by it without asking the inventory
    /// again.
    /// </summary>
    private BoostItemSlot.State _currentState;

    public UiRect RectTransformRef => (UiRect)Transform;

    /// <param name="callback">Called when the player wants more of the booster; forgotten when the item is disabled.</param>
    public void Init(
        BoosterConfig config,
        IInventory inventory,
        IBoosterManager boosterManager,
        ILockManager lockManager,
        ILocalizationManager localization,
        Action<BoosterConfig>? callback)
    {
        _config = config;
        _inventory = inventory;
        _boosterManager = boosterManager;
        _lockManager = lockManager;
        _callback = callback;
        _icon.Show(config.Thumbnail ?? "");
        _lockedIcon.Show(config.Thumbnail ?? "");
        // The countdown gets a function, so it can ask the manager for the time left whenever it
        // needs it.
        _infiniteTimer.Init(localization, uid => boosterManager.GetTimeLeft(uid!), config.Uid);
        RefreshState();
    }

    /// <summary>Does nothing before <see cref="Init"/>.</summary>
    public void RefreshState()
    {
        if (_inventory is null || _boosterManager is null || _lockManager is null)
            return;

        string uid = _config.Uid;
        // A running infinite booster counts as owned even when HasBooster says no.
        bool isInfinite = _boosterManager.IsInfiniteBoosterActive(uid);
        _currentState = BoostItemSlot.GetState(
            _inventory.HasBooster(uid) || isInfinite,
            _inventory.IsEquippedAutoBooster(uid),
            _lockManager.IsLocked(uid, LockItemType.Booster));
        bool isEquipped = _currentState == BoostItemSlot.State.Equipped;
        bool isSpare = _currentState == BoostItemSlot.State.NotEquipped;
        bool isLocked = _currentState == BoostItemSlot.State.Locked;

        // Each refresh also ends a highlight, so a caller that wants one must ask for it after
        // refreshing.
        RefreshHighlightState(false);
        _lockImage.Enabled = isLocked;
        _selected.SetActive(isEquipped);
        _addMoreButton.SceneObject.SetActive(_currentState == BoostItemSlot.State.HaveNo);
        // The countdown needs both conditions: an infinite booster that is not equipped shows its
        // count instead.
        _infiniteTimer.SceneObject.SetActive(isEquipped && isInfinite);
        (_quantityHolder ?? _quantity.SceneObject).SetActive(isSpare);
        // Written in each state, although the count is visible only while the booster is owned but
        // not equipped.
        _quantity.Text = _inventory.GetBoosterAmount(uid).ToString(CultureInfo.InvariantCulture);
        _bgTransform.LocalScale = new Vector3(isEquipped ? _checkedScale : 1);
        // An equipped booster can be tapped off, except while it is infinite. With none owned or a
        // lock, the button is off too.
        _equipButton.Enabled = isSpare || (isEquipped && !isInfinite);
        _icon.SceneObject.SetActive(!isLocked);
        _lockedIcon.SceneObject.SetActive(isLocked);
    }

    public void RefreshHighlightState(bool highlighted)
    {
        // The animator runs only while highlighted, and is rebound on switching off as well as on.
        _animator.Enabled = highlighted;
        _animator.Rebind();
    }

    protected override void OnCreated()
    {
        // Bound once at creation; the handlers read the fields at the time of the tap, so Init can
        // give the item another booster without binding again.
        _addMoreButton.AddOnClick(OnAddMoreClick);
        _equipButton.AddOnClick(OnEquipClick);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // After this the add-more button does nothing until Init runs again, while equipping still
        // works.
        _callback = null;
    }

    private void OnEquipClick()
    {
        // The states HaveNo and Locked change nothing and fall through to the refresh.
        if (_currentState == BoostItemSlot.State.NotEquipped)
        {
            _inventory?.EquipAutoBooster(_config.Uid);
            AudioProxy.PlaySound("EnablingPowerup");
        }
        else if (_currentState == BoostItemSlot.State.Equipped)
        {
            _inventory?.UnequipAutoBooster(_config.Uid);
        }

        // Reads the inventory again, so the look follows what was really equipped rather than what
        // the tap asked for.
        RefreshState();
    }

    private void OnAddMoreClick() => _callback?.Invoke(_config);
}
