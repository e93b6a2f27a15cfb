/*
 * Sets off a single booster in place, without a swap. Most boosters simply get a hit on their own
 * cell, but a colour bomb has no partner to name a colour, so it takes the ranking of colours from
 * the grid. Hits go straight into context.Queue, and a result of false means that none was added.
 */
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Fires a booster that the player taps.</summary>
internal static class BoosterTaps
{
    /// <summary>Returns false if there is no booster that can go off.</summary>
    public static bool TriggerBoosterAtCoordIfPossible(SimulationContext context, Coords coords)
    {
        // The tile must carry TriggerByDTap; ivy on the cell or armour on the tile blocks the tap.
        if (!context.Grid.TryGetCell(coords, out Cell? cell)
            || cell.Tile is not { } tile
            || cell.IsAnyOf(CellState.Ivy)
            || tile.IsNoneOf(TileState.TriggerByDTap)
            || tile.IsAnyOf(TileState.ArmorMod))
            return false;

        if (tile.Speciality != TileSpeciality.ColorBomb)
        {
            ItemInputs.AppendCellHit(context, cell, DamageSource.DTap, busyTime: 1, delay: 0);
            context.Handler.IncrementCurrentTurn();
            return true;
        }

        List<TileKinds> kinds = context.Grid.GetTopTileKinds(checkIfColorBombTargetable: true);
        // With no colour to aim at, the tap is refused before anything is queued, so the colour
        // bomb is not wasted.
        if (kinds.Count == 0 || kinds[0] == TileKinds.None)
            return false;

        HitWaitParams hitWaitParams = new(coords, DamageSource.DTap, sourceCoords: default);
        // There is no second cell, as nothing was swapped.
        context.Handler.AddAction(new ActionTryIncrementSuperBoost(cell, secondCell: null, hitWaitParams));
        context.Queue.Append(SpecialTileSystem.RemoveAllColorTiles(context, cell, kinds));
        return true;
    }
}
