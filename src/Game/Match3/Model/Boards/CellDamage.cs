/*
 * Decides whether boosters and hits can do anything to a cell, from its flags, layer counts and
 * covering tiles. AcceptsBooster asks the tile first and then CanCellReceiveDirectDamage, for the
 * cell and for the main cell of a large tile over it. The checks there run in a fixed order, and
 * the first that applies settles the answer.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

/// <summary>Whether a cell can take direct or adjacent damage.</summary>
public static class CellDamage
{
    public static bool CanReceiveAdjacentDamageWhenCellIsEmpty(this Cell cell) =>
        cell.IsAnyOf(CellState.Ivy) && !cell.HasMultiSizeCellReferenceWithCellOverlay();

    public static bool CanReceiveDirectDamageWhenCellIsEmpty(this Cell cell) => cell.IsAnyOf(CellState.HammerTarget);

    /// <summary>Whether a booster that the player aims at the cell could do anything there.</summary>
    public static bool AcceptsBooster(this Cell cell, BoosterItem booster, Grid grid)
    {
        bool isBare = !cell.HasTile() && !cell.HasMultiSizeCellReferenceWithMultiSizeTile() && cell.IsNoneOf(CellState.HammerTarget);
        if ((booster == BoosterItem.Shovel && isBare) || cell.HasMultiSizeCellReferenceWithCellOverlay())
            return false;

        // Without a covering tile the main cell is the cell itself, and the second call repeats
        // the first.
        return CanUse(cell) || CanUse(cell.GetMainCellReference(out _));

        bool CanUse(Cell judged) => judged.Tile?.CheckApplicability(booster, judged, grid) == true
            || judged.CanCellReceiveDirectDamage(DamageSource.UsableBoost, grid, booster);
    }

    /// <summary>Whether a hit may damage the cell's own layers, whatever it does to the tile.</summary>
    public static bool CanCellReceiveDirectDamage(this Cell cell, DamageSource damage, Grid grid, BoosterItem item)
    {
        if (cell.IsAnyOf(CellState.InvinvibleWhileBusy))
            return false;

        Cell mainCell = cell.GetMainCellReference(out _);
        // A vehicle answers for all the cells it covers, before their own layers are looked at.
        if (mainCell.Tile is { Speciality: TileSpeciality.Gondola or TileSpeciality.TukTuk } vehicle)
            return vehicle.CheckApplicability(item, mainCell, grid);

        bool isUnderOverlay = cell.HasMultiSizeCellReferenceWithCellOverlay();
        // An empty cell without ivy, or under an overlay, takes any damage without the Adjacent
        // bit. An empty cell with uncovered ivy goes on to the checks below.
        if (!cell.HasTile() && (cell.IsNoneOf(CellState.Ivy) || isUnderOverlay))
            return (damage & DamageSource.Adjacent) == 0;

        if (damage == DamageSource.PropellerCombo || isUnderOverlay)
            return false;

        if (cell.BackgroundCount < 1 && cell.TntCount < 1 && cell.IvyCount < 1 && !cell.HasDestructibleWall())
            return false;

        // Grass under an ordinary tile has the source None, so no damage matches it here.
        return damage.IsAnyOf(cell.ApplicableDamageSource);
    }
}
