/*
 * Fires the booster on a tapped cell, or returns false with nothing recorded if the cell or its
 * tile rules that out. A color bomb takes its own path, since it needs tile kinds to remove, while
 * other boosters simply get a hit on their cell and advance the turn.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

// Fires a booster that the player taps.
public sealed partial class GravitySystem
{
    private bool TriggerBoosterAtCoordIfPossible(Grid grid, Coords coords)
    {
        if (!grid.TryGetCell(coords, out Cell? cell)
            || cell.Tile is not { } tile
            || cell.IsAnyOf(CellState.Ivy)
            || tile.IsNoneOf(TileState.TriggerByDTap)
            || tile.IsAnyOf(TileState.ArmorMod))
            return false;

        if (tile.Speciality != TileSpeciality.ColorBomb)
        {
            AppendCellHit(cell, DamageSource.DTap, busyTime: 1, delay: 0);
            CurrentTurn++;
            return true;
        }

        List<TileKinds> kinds = grid.GetTopTileKinds(checkIfColorBombTargetable: true);
        // Without a kind to target the tap is refused before any action or hit is added.
        if (kinds.Count == 0 || kinds[0] == TileKinds.None)
            return false;

        HitWaitParams hitWaitParams = new(coords, DamageSource.DTap, sourceCoords: default);
        AddAction(new ActionTryIncrementSuperBoost(cell, secondCell: null, hitWaitParams));
        _queue.Append(SpecialTileSystem.RemoveAllColorTiles(_context, cell, kinds));
        return true;
    }
}
