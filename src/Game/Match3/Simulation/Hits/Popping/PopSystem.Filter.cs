/*
 * Decides whether a hit still counts, by recording its cause and target in a set shared by the
 * caller. Adding to the set is both the test and the record, so each hit should be asked about
 * just once.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

// Drops hits that would count twice.
public sealed partial class PopSystem
{
    /// <summary>Whether a hit is to be applied: a cause damages a tile once, however many cells it reaches.</summary>
    private static bool ShouldHitBeFiltered(Cell cell, Hit hit, HashSet<HitIdentifier> filter)
    {
        // A hit without a cause id passes and leaves no record.
        if (hit.HitSourceUid == -1)
            return true;

        Cell mainCell = cell.GetMainCellReference(out _);
        if (mainCell.Tile is not { } tile)
            return ShouldHitWithoutTileBeFiltered(cell, mainCell, hit, filter);

        // A null target allows one hit per cause for the whole tile; the cell's own coords allow
        // one per cell. If one cause reaches (2,3) and (3,3) of a Bowling tile, the second hit is
        // dropped while BowlingOpened is 0, and both count afterwards.
        Coords? target = tile.Speciality switch
        {
            TileSpeciality.Toad when cell.IsAnyOf(CellState.Ivy) => null,
            TileSpeciality.Toad => cell.Coords,
            TileSpeciality.Bowling when tile.GetParam(TileParamEnum.BowlingOpened) == 0 => null,
            TileSpeciality.Bowling => cell.Coords,
            TileSpeciality.Gondola => null,
            _ => mainCell.Coords,
        };

        return filter.Add(new HitIdentifier(hit.DamageSource, hit.HitSourceUid, tile.Id, target));
    }

    /// <summary>
    /// Handles cells whose main cell has no tile, using -1 as the tile id.
    /// </summary>
    private static bool ShouldHitWithoutTileBeFiltered(Cell cell, Cell mainCell, Hit hit, HashSet<HitIdentifier> filter)
    {
        if (hit.DamageSource == DamageSource.TukTuk)
            return true;

        if (mainCell.IsNoneOf(CellState.Ivy) && mainCell.HitSourceUid == hit.HitSourceUid)
            return false;

        if (cell.HasMultiSizeCellReferenceWithMultiSizeTile())
            return !WasHitAt(mainCell.Coords, hit, filter);

        return filter.Add(new HitIdentifier(hit.DamageSource, hit.HitSourceUid, tileId: -1, cell.Coords));
    }

    /// <summary>
    /// The set is scanned because the id of the removed tile is unknown here. A null target matches
    /// any coords.
    /// </summary>
    private static bool WasHitAt(Coords coords, Hit hit, HashSet<HitIdentifier> filter)
    {
        foreach (HitIdentifier done in filter)
        {
            if (done.HitSourceUid == hit.HitSourceUid
                && done.DamageSource == hit.DamageSource
                && (done.TargetCoords is null || done.TargetCoords == coords))
                return true;
        }

        return false;
    }
}
