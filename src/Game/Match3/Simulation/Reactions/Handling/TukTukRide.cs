/*
 * Sends a full tuk-tuk from its cell along a straight path and queues the hits meant to clear each
 * cell on it. HandleTuKTukDieReaction queues the move action first, then works out for each path
 * cell how many hits the tile (GetStrength) and the cell's layers (CountLayers) need.
 * AppendTukTukHits puts them in the queue and marks the cells busy. The hits of a ride share one
 * effect id and are numbered in one run through hitSourceUid.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>A full tuk-tuk drives off to the edge of the board and hits all that is in its way until it is cleared.</summary>
internal static class TukTukRide
{
    private const int TargetHitDelay = 1;
    private const int CoveredCellHitDelay = 2;

    public static void HandleTuKTukDieReaction(SimulationContext context, Cell cell, HitWaitParams? hitWaitParams)
    {
        Tile tukTuk = cell.Tile!;
        if (tukTuk.GetParam(TileParamEnum.TukTukCount) >= 1)
            return;

        CardinalDirections direction = GetTukTukDirection(tukTuk);
        List<Coords> path = CardinalDirectionsHelper.GetCoordsInDirection(cell.Coords.X, cell.Coords.Y, direction, context.Grid);
        TukTukInfo info = new(EffectIds.Next(), direction);
        TileKinds color = (TileKinds)tukTuk.GetParam(TileParamEnum.TukTukColor);
        context.Handler.AddAction(new ActionMoveTukTuk(cell.Coords, color, direction, info.Id, path, hitWaitParams));

        int hitSourceUid = 0;
        foreach (Coords coords in path)
        {
            if (!context.Grid.TryGetCell(coords, out Cell? pathCell))
                continue;

            // For a cell that a larger tile covers, the main cell holds the tile to hit.
            Cell target = pathCell.GetMainCellReference(out _);
            // Other tuk-tuks are left alone; the riding one's own cell passes this test if the
            // path holds it.
            if (target != cell && target.Tile is { Speciality: TileSpeciality.TukTuk })
                continue;

            int hits = GetStrength(target.Tile) + CountLayers(target);
            AppendTukTukHits(context, TargetHitDelay, target, hits, info, ref hitSourceUid);

            // The covered cell has ivy and background of its own that the target's count leaves
            // out, so it gets separate hits, with delay 2 instead of 1.
            if (target != pathCell && target.Tile is not { Speciality: TileSpeciality.Bush or TileSpeciality.FlowerPot })
                AppendTukTukHits(context, CoveredCellHitDelay, pathCell, CountLayers(pathCell), info, ref hitSourceUid);
        }
    }

    private static CardinalDirections GetTukTukDirection(Tile tukTuk) =>
        tukTuk.GetParam(TileParamEnum.TukTukOrientation) switch
        {
            90 => CardinalDirections.N,
            180 => CardinalDirections.W,
            270 => CardinalDirections.S,
            _ => CardinalDirections.E,
        };

    /// <summary>Hits that clear a tile whatever layers it has, one by one.</summary>
    private static int GetStrength(Tile? tile)
    {
        if (tile is null)
            return 0;

        int strength = tile.GetParam(TileParamEnum.AdjacentHp);
        if (tile.HasAnyArmor())
        {
            // The layers, and the tile that they cover.
            strength++;
            // Two armour layers and no AdjacentHp give 0 + 1 + 2 = 3 hits.
            foreach (TileParamEnum param in Tile.ArmorParams)
                strength += tile.GetParam(param);
        }

        if (tile.HasParam(TileParamEnum.BowlingOpened) && tile.GetParam(TileParamEnum.BowlingOpened) == 0)
            strength++;

        if (tile.IsBoost())
            strength++;

        if (tile.Speciality is TileSpeciality.Monkey or TileSpeciality.BigMonkey)
            strength += tile.GetParam(TileParamEnum.RestoresCount);

        if (tile.Speciality == TileSpeciality.Squid)
            strength += tile.GetParam(TileParamEnum.SquidsCount);

        // A tile for which nothing was added still needs one hit; a drop item then gets none.
        return strength == 0 && tile.Speciality != TileSpeciality.DropItem ? 1 : strength;
    }

    /// <summary>
    /// Negative counts are taken as 0: ivy -1 and background 2 give 2, not 1.
    /// </summary>
    private static int CountLayers(Cell cell) => Math.Max(cell.IvyCount, 0) + Math.Max(cell.BackgroundCount, 0);

    private static void AppendTukTukHits(
        SimulationContext context,
        int delay,
        Cell target,
        int count,
        TukTukInfo info,
        ref int hitSourceUid)
    {
        for (int i = 0; i < count; i++)
        {
            // Raised before use, so the first hit of a ride is number 1. A count of 0 queues
            // nothing and leaves the cell out of the busy list.
            hitSourceUid++;
            context.Queue.AppendHit(
                delay,
                new Hit<Cell>(target, DamageSource.TukTuk) { HitSourceUid = hitSourceUid, BoostInfo = info });
            context.ReactionHandler.NewBusyCells.Add(target);
        }
    }
}
