using System.Runtime.CompilerServices;
using FBConfig;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>Chooses the target cells of propellers and similar mechanics.</summary>
/// <remarks>
/// Most moves need no target, so the cells are weighed when the first one is asked for. While goals are left that is right after
/// <see cref="Init"/>, on a board at rest; once all are done, targets are also chosen while tiles fall.
/// </remarks>
/// <param name="configs">What each mechanic finds worth hitting, by its damage source; all others take any cell.</param>
public sealed class MechanicTargetingManager(IDictionary<string, MechanicTargetingConfig>? configs = null)
{
    /// <summary>Every move makes a new manager, but a table is parsed only once.</summary>
    private static readonly ConditionalWeakTable<
        IDictionary<string, MechanicTargetingConfig>,
        Dictionary<DamageSource, MechanicTargetingSettings>> s_parsed = [];

    private Dictionary<DamageSource, MechanicTargetSelector>? _mechanicTargetSelectors;
    private Grid? _grid;
    private GoalsSystem? _goalsSystem;
    private bool _isWeighed;

    /// <summary>Binds the manager to a board. Call it again whenever the board has changed without hits.</summary>
    public void Init(Grid grid, GoalsSystem goalsSystem)
    {
        UnInit();
        _grid = grid;
        _goalsSystem = goalsSystem;
    }

    public void UnInit()
    {
        if (_isWeighed)
            _grid!.OnHitToCell -= HandleHitOnCell;

        _isWeighed = false;
        _grid = null;
        _goalsSystem = null;
    }

    /// <summary>Returns the cell that weighs most for a mechanic, or a random one if the table does not list it.</summary>
    public Cell? SelectTarget(
        DamageSource damageSource,
        Coords? sourceCoords,
        TileSpeciality specialityToSkip,
        bool includeSourceCoords)
    {
        Cell? target = FindSelector(damageSource)?.SelectTarget(sourceCoords, specialityToSkip, includeSourceCoords);
        return target ?? _grid?.Cells.DeterministicRandomInSelf();
    }

    /// <summary>The cell around which a booster is most worth setting off.</summary>
    public Cell? SelectComboTarget(DamageSource damageSource, TileSpeciality boosterSpeciality)
    {
        Cell? target = FindSelector(damageSource)?.SelectComboTarget(boosterSpeciality);
        return target ?? _grid?.Cells.DeterministicRandomInSelf();
    }

    private static Dictionary<DamageSource, MechanicTargetingSettings> Parse(IDictionary<string, MechanicTargetingConfig> table)
    {
        Dictionary<DamageSource, MechanicTargetingSettings> settings = [];
        foreach ((string name, MechanicTargetingConfig config) in table)
        {
            if (Enum.TryParse(name, out DamageSource damageSource))
                settings[damageSource] = new MechanicTargetingSettings(config);
        }

        return settings;
    }

    private Dictionary<DamageSource, MechanicTargetSelector> ReadConfigs() => configs is null
        ? []
        : s_parsed.GetValue(configs, Parse).ToDictionary(entry => entry.Key, entry => new MechanicTargetSelector(entry.Value));

    private MechanicTargetSelector? FindSelector(DamageSource damageSource)
    {
        _mechanicTargetSelectors ??= ReadConfigs();
        if (_grid is null || !_mechanicTargetSelectors.TryGetValue(damageSource, out MechanicTargetSelector? selector))
            return null;

        if (!_isWeighed)
            WeighCells(_grid, _mechanicTargetSelectors.Values);

        return selector;
    }

    // All mechanics at once: the first target's hit changes the board before the next mechanic looks at it.
    private void WeighCells(Grid grid, IEnumerable<MechanicTargetSelector> selectors)
    {
        foreach (MechanicTargetSelector selector in selectors)
            selector.Init(grid, _goalsSystem!);

        grid.OnHitToCell += HandleHitOnCell;
        _isWeighed = true;
    }

    private void HandleHitOnCell(Cell cell)
    {
        foreach ((DamageSource _, MechanicTargetSelector selector) in _mechanicTargetSelectors!)
            selector.AddHitTo(cell);
    }
}
