/*
 * Decides whether a hit reaches the cell's own layers, as opposed to its tile.
 * CanCellReceiveDirectDamage rules out the special cases in order and only then compares the
 * damage with ApplicableDamageSource, which depends on the layers and the tile.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// Whether the cell can take direct or adjacent damage.
public sealed partial class Cell
{
    private const CellState LayersUnderTile =
        CellState.BackOne | CellState.BackDouble | CellState.Petal | CellState.DestructibleWall;

    /// <summary>The damage sources that affect the cell's own layers.</summary>
    public DamageSource ApplicableDamageSource
    {
        get
        {
            // Ivy and TNT come first, so they decide even when a color bomb lies on the cell.
            if (IsAnyOf(CellState.Ivy | CellState.Tnt))
                return DamageSources.BoostOrAdjacent;

            bool isUnderColorBomb = HasTile() && Tile.Speciality == TileSpeciality.ColorBomb && IsAnyOf(LayersUnderTile);
            return isUnderColorBomb ? DamageSources.CellUnderColorBomb : DamageSource.None;
        }
    }

    public bool CanReceiveAdjacentDamageWhenCellIsEmpty() =>
        IsAnyOf(CellState.Ivy) && !HasMultiSizeCellReferenceWithCellOverlay();

    public bool CanReceiveDirectDamageWhenCellIsEmpty() => IsAnyOf(CellState.HammerTarget);

    /// <summary>Whether a hit may damage the cell's own layers, whatever it does to the tile.</summary>
    public bool CanCellReceiveDirectDamage(DamageSource damage, Grid grid, BoosterItem item)
    {
        if (IsAnyOf(CellState.InvinvibleWhileBusy))
            return false;

        Cell mainCell = GetMainCellReference(out _);
        // A vehicle decides for all the cells that refer to its main cell.
        if (mainCell.Tile is { Speciality: TileSpeciality.Gondola or TileSpeciality.TukTuk } vehicle)
            return vehicle.CheckApplicability(item, mainCell, grid);

        bool isUnderOverlay = HasMultiSizeCellReferenceWithCellOverlay();
        // An empty cell with uncovered ivy goes on to the layer checks below; other empty cells
        // accept whatever is not adjacent damage.
        if (!HasTile() && (IsNoneOf(CellState.Ivy) || isUnderOverlay))
            return (damage & DamageSource.Adjacent) == 0;

        if (damage == DamageSource.PropellerCombo || isUnderOverlay)
            return false;

        if (BackgroundCount < 1 && TntCount < 1 && IvyCount < 1 && !HasDestructibleWall())
            return false;

        return damage.IsAnyOf(ApplicableDamageSource);
    }
}
