/*
 * Remembers which causes have hit which tiles and answers whether a new hit still counts.
 * ShouldHitBeFiltered returns true when the hit is to be applied, and usually records it in the
 * same call, so asking twice for one hit can give true and then false. Records pile up until
 * Clear.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Popping;

/// <summary>Drops hits that would count twice: a cause damages a tile once, however many cells it reaches.</summary>
internal sealed class HitFilter
{
    // Which cause has already hit which tile.
    private readonly HashSet<HitIdentifier> _applied = new(20);

    public void Clear() => _applied.Clear();

    /// <summary>Notes a hit and returns whether it is to be applied.</summary>
    public bool ShouldHitBeFiltered(Cell cell, Hit hit)
    {
        if (hit.HitSourceUid == -1)
            return true;

        Cell mainCell = cell.GetMainCellReference(out _);
        if (mainCell.Tile is not { } tile)
            return ShouldHitWithoutTileBeFiltered(cell, mainCell, hit);

        // A null position equals every position, so the cause hits the tile once in all. With
        // cell.Coords it may hit each covered cell once: a Toad without ivy takes source 7 at
        // (3,4) and again at (4,4). The default maps all parts to the main cell.
        Coords? target = tile.Speciality switch
        {
            TileSpeciality.Toad when cell.IsAnyOf(CellState.Ivy) => null,
            TileSpeciality.Toad => cell.Coords,
            TileSpeciality.Bowling when tile.GetParam(TileParamEnum.BowlingOpened) == 0 => null,
            TileSpeciality.Bowling => cell.Coords,
            TileSpeciality.Gondola => null,
            _ => mainCell.Coords,
        };

        return _applied.Add(new HitIdentifier(hit.DamageSource, hit.HitSourceUid, tile.Id, target));
    }

    private bool ShouldHitWithoutTileBeFiltered(Cell cell, Cell mainCell, Hit hit)
    {
        if (hit.DamageSource == DamageSource.TukTuk)
            return true;

        if (mainCell.IsNoneOf(CellState.Ivy) && mainCell.HitSourceUid == hit.HitSourceUid)
            return false;

        // Scans by cause and place, leaving out the tile id that a set lookup would need, and
        // records nothing.
        if (cell.HasMultiSizeCellReferenceWithMultiSizeTile())
            return !WasHitAt(mainCell.Coords, hit);

        return _applied.Add(new HitIdentifier(hit.DamageSource, hit.HitSourceUid, tileId: -1, cell.Coords));
    }

    private bool WasHitAt(Coords coords, Hit hit)
    {
        foreach (HitIdentifier done in _applied)
        {
            if (done.HitSourceUid == hit.HitSourceUid
                && done.DamageSource == hit.DamageSource
                && (done.TargetCoords is null || done.TargetCoords == coords))
                return true;
        }

        return false;
    }
}
