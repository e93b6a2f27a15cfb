using System.Numerics;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Hud;

/// <summary>
/// Seats the side buttons in the numbered slots of two columns, by the claims that <see cref="HudConfig"/> gives.
/// </summary>
/// <remarks>A button with a stronger claim displaces a weaker one, which looks for its next slot or is hidden.</remarks>
public sealed class HudSlotsManager : QzvComponent, IContextInitializable, IContextReleasable
{
    public static readonly IReadOnlyList<Type> RequiredConfigs = [typeof(HudConfig)];

    [Authored]
    internal Transform _leftRoot = null!;

    [Authored]
    internal Transform _rightRoot = null!;

    /// <summary>The parent of buttons without a seat.</summary>
    [Authored]
    internal Transform _awaitingRoot = null!;

    /// <summary>The button in each slot. An entry is set to null, not removed, when its button leaves.</summary>
    private readonly Dictionary<Side, SortedDictionary<int, GenericHudComponent?>> _slotsOccupation = [];

    /// <summary>For each HUD uid, the slots it may take, the topmost first.</summary>
    private readonly Dictionary<string, List<SlotClaim>> _slotPrioritiesByHudUid = [];
    private GenericHudManager? _genericHudManager;
    private bool _refreshLeft;
    private bool _refreshRight;

    public void InitializeByContext(IContext context)
    {
        _genericHudManager = context.Resolve<GenericHudManager>();
        Config.Config.OnConfigUpdated -= UpdateConfigs;
        Config.Config.OnConfigUpdated += UpdateConfigs;
        UpdateConfigs(context.Resolve<IConfig>(), updatedConfigs: null);
    }

    public void ReleaseByContext(IContext context) => Config.Config.OnConfigUpdated -= UpdateConfigs;

    /// <summary>Rebuilds the slots and forgets all seats. Buttons on screen stay where they are.</summary>
    public void UpdateConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(RequiredConfigs) != false)
            InitSlots(config.Get<HudConfig>()?.Values ?? []);
    }

    /// <summary>Finds a seat for a button. Returns false if there is none; a button without a slot uid needs none.</summary>
    public bool TryToShow(GenericHudComponent component)
    {
        string hudUid = component.SlotUid.Trim();
        if (hudUid.Length == 0)
            return true;

        if (!_slotPrioritiesByHudUid.TryGetValue(hudUid, out List<SlotClaim>? claims))
        {
            QzvDebug.LogError(LogCat.Config, $"Couldn't find hud uid: {hudUid} in priorities");
            return false;
        }

        // A button that comes back during its hide animation keeps its seat rather than taking a second one.
        if (claims.Exists(claim => OccupantOf(claim) == component))
            return true;

        SlotClaim? fallback = null;
        foreach (SlotClaim claim in claims)
        {
            GenericHudComponent? occupant = OccupantOf(claim);
            if (occupant is { ShownWithPriorityIgnore: true })
                continue;

            if (occupant is null || claim.Priority < PriorityOf(occupant, claim.SlotUid))
            {
                Seat(component, claim, isPriorityIgnored: false);
                return true;
            }

            if (component.ShouldIgnoreSlotPriority)
                fallback ??= claim;
        }

        if (fallback is null)
            return false;

        Seat(component, fallback, isPriorityIgnored: true);
        return true;
    }

    /// <summary>Frees the button's slot and parks the button, unless it is being destroyed.</summary>
    public void RefreshOnHide(GenericHudComponent component, HideType hideType)
    {
        if (string.IsNullOrWhiteSpace(component.SlotUid))
            return;

        foreach (SortedDictionary<int, GenericHudComponent?> slots in _slotsOccupation.Values)
        {
            foreach (int slot in slots.Keys.Where(slot => slots[slot] == component).ToArray())
                slots[slot] = null;
        }

        if (hideType == HideType.Destroy)
            return;

        component.Transform.SetParent(_awaitingRoot, keepWorldPlace: false);
        component.Transform.LocalPosition = Vector3.Zero;
    }

    /// <summary>Returns the button's place in reading order, row by row and left first; 0 for a button without a seat.</summary>
    public int GetSlotOrder(GenericHudComponent? component)
    {
        foreach ((Side side, SortedDictionary<int, GenericHudComponent?> slots) in _slotsOccupation)
        {
            int row = component is null ? -1 : slots.Values.ToList().IndexOf(component);
            if (row >= 0)
                return (2 * row) + (int)side;
        }

        return 0;
    }

    protected override void OnLateFrame()
    {
        if (_genericHudManager is { IsHudVisible: true })
        {
            if (_refreshRight)
                RefreshOrder(Side.Right);

            if (_refreshLeft)
                RefreshOrder(Side.Left);
        }

        _refreshLeft = _refreshRight = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _slotsOccupation.Clear();
        _slotPrioritiesByHudUid.Clear();
        Config.Config.OnConfigUpdated -= UpdateConfigs;
    }

    private void InitSlots(IEnumerable<HudConfig> rows)
    {
        _slotsOccupation.Clear();
        _slotPrioritiesByHudUid.Clear();
        foreach (HudConfig row in rows.OrderBy(static row => row.Slot))
        {
            if (!Enum.TryParse(row.Side, ignoreCase: true, out Side side) || !Enum.IsDefined(side))
                QzvDebug.LogError(LogCat.Config, $"Couldn't parse side: {row.Side} from config: {row.Uid}");
            else if (!string.IsNullOrEmpty(row.PriorityList))
                AddSlot(row, side);
        }
    }

    private void AddSlot(HudConfig row, Side side)
    {
        _slotsOccupation.TryAdd(side, []);
        foreach ((int priority, string hudUid) in row.PriorityList!.Split(',', StringSplitOptions.TrimEntries).Index())
        {
            _slotPrioritiesByHudUid.TryAdd(hudUid, []);
            _slotPrioritiesByHudUid[hudUid].Add(new SlotClaim(row.Uid!, side, row.Slot, priority));
        }
    }

    private GenericHudComponent? OccupantOf(SlotClaim claim) => _slotsOccupation[claim.Side].GetValueOrDefault(claim.Slot);

    private int PriorityOf(GenericHudComponent occupant, string slotUid) =>
        _slotPrioritiesByHudUid.GetValueOrDefault(
            occupant.SlotUid.Trim())?.Find(claim => claim.SlotUid == slotUid)?.Priority ?? 0;

    private void Seat(GenericHudComponent component, SlotClaim claim, bool isPriorityIgnored)
    {
        component.ShownWithPriorityIgnore = isPriorityIgnored;
        GenericHudComponent? displaced = OccupantOf(claim);
        _slotsOccupation[claim.Side][claim.Slot] = component;
        component.Transform.SetParent(claim.Side == Side.Right ? _rightRoot : _leftRoot, keepWorldPlace: false);
        component.SetSide(claim.Side);
        if (displaced is not null && !TryToShow(displaced))
            displaced.ForceHide(destroying: false);

        _refreshLeft |= claim.Side == Side.Left;
        _refreshRight |= claim.Side == Side.Right;
    }

    private void RefreshOrder(Side side)
    {
        if (!_slotsOccupation.TryGetValue(side, out SortedDictionary<int, GenericHudComponent?>? slots))
            return;

        foreach ((int index, GenericHudComponent button) in slots.Values.OfType<GenericHudComponent>().Index())
        {
            if (button.Transform.SiblingIndex != index)
                button.Transform.SiblingIndex = index;
        }
    }

    /// <summary>A slot that a HUD uid may take. A smaller priority is a stronger claim.</summary>
    private sealed record SlotClaim(string SlotUid, Side Side, int Slot, int Priority);
}
