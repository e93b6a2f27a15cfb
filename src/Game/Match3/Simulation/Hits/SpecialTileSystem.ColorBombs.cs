/*
 * Builds the hits of a colour bomb that clears tiles by colour. RemoveAllColorTiles cuts the
 * colour list, gathers the matching cells and drops a share of them, then queues hits for the
 * bomb, its neighbours, the remaining cells and the cells next to those. One bolt id ties the hits
 * on the bomb and its targets to the recorded lightning chain. The hits go back to the caller in a
 * queue, while the visuals go to the context's handler.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits;

// A colour bomb that removes one colour.
public static partial class SpecialTileSystem
{
    /// <summary>A colour bomb removes the tiles of its colour.</summary>
    /// <param name="tileKindsList">The colours to choose from, the wanted one first; cut to those that are taken.</param>
    public static Queue RemoveAllColorTiles(
        SimulationContext context,
        Cell colorBombCell,
        List<TileKinds> tileKindsList,
        HashSet<Tile>? immuneTiles = null)
    {
        M3Settings settings = context.InputParams.Settings;
        // Shortens the caller's own list, so the search, the duration and the choice of kind below
        // see only the colours that are kept.
        TrimToStrength(context, tileKindsList);
        List<CellWithTileKinds> candidates = FindColorBombCandidates(context.Grid, tileKindsList, immuneTiles);
        DropUnreached(candidates, settings.SuperDiscoBall);
        TileKinds kind = ChooseKind(context, tileKindsList);

        Queue queue = new("RemoveAllColorTiles");
        BoltBoosterComboAnimSettings timing =
            settings.GetSettingsForEffect<BoltBoosterComboAnimSettings>(FxType.BoltRegularTileCombine)!;
        float duration = GetBoltDuration(settings, timing, tileKindsList);
        context.Handler.AddAction(new ActionCombineBoltRegularTile(colorBombCell.Coords, duration));

        foreach (CardinalDirections direction in CardinalDirections.N_E_S_W.SplitIntoSingleDirections())
        {
            if (context.Grid.TryGetCell(colorBombCell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour))
                queue.AppendHit(0, new Hit<Cell>(neighbour, DamageSource.AdjacentFromBoost) { SourceKind = kind });
        }

        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, colorBombCell, busyTime: 1);
        // Must run before the loop below empties candidates, because the amount is the setting
        // times their count: 5 for each of 8 cells gives 40.
        CollectForRace(
            context,
            settings.DiscoRushSimpleTileMatch * candidates.Count,
            duration,
            colorBombCell.Coords);

        BoltInfo info = new(isCombo: false, EffectIds.Next());
        FreezeUntilHit(context, queue);
        queue.AppendHit(0, HitWithBolt(colorBombCell, info, kind));

        List<CellWithTileKinds> targets = new(candidates.Count);
        // Draws without replacement, so each candidate is hit once, in random order. The targets
        // list is filled in that same order, which keeps the recorded chain in step with the
        // queued hits.
        while (candidates.Count > 0)
        {
            int index = RandomSystem.Next(candidates.Count);
            targets.Add(candidates[index]);
            HitWithNeighbours(queue, context.Grid, candidates[index], info);
            candidates.RemoveAt(index);
        }

        context.Handler.AddAction(new ActionSpawnLightningBoltsChain(
            info.BoltId,
            kind,
            colorBombCell,
            targets,
            timing.LightningsWidth,
            timing.MinDuration,
            duration));
        return queue;
    }

    private static Hit<Cell> HitWithBolt(Cell cell, BoltInfo info, TileKinds sourceKind) => new(cell, DamageSource.RemoveColorTiles)
    {
        HitSourceUid = info.BoltId,
        BoostInfo = info,
        SourceKind = sourceKind,
    };

    private static void HitWithNeighbours(Queue queue, Grid grid, CellWithTileKinds target, BoltInfo info)
    {
        // The hit carries the target's own kind, which can differ from the bomb's kind when
        // several colours are taken.
        Hit<Cell> hit = HitWithBolt(target.Cell, info, target.TileKinds);
        queue.AppendHit(0, hit);

        List<Hit<Cell>>? adjacentHits = hit.GetAdjacentHits(
            target.Cell.Tile!,
            grid,
            DamageSource.RemoveColorTiles,
            CardinalDirections.N_E_S_W,
            hitSourceUid: -1);
        foreach (Hit<Cell> adjacentHit in adjacentHits ?? [])
            queue.AppendHit(0, adjacentHit);
    }

    private static void TrimToStrength(SimulationContext context, List<TileKinds> kinds)
    {
        // The front of the list survives: four kinds at a strength of 2 leave the first two, the
        // wanted one among them.
        int count = GetColorBombStrength(context);
        if (kinds.Count > count)
            kinds.RemoveRange(count, kinds.Count - count);
    }

    private static List<CellWithTileKinds> FindColorBombCandidates(
        Grid grid,
        List<TileKinds> kinds,
        HashSet<Tile>? immuneTiles)
    {
        List<CellWithTileKinds> candidates = [];
        foreach (Cell cell in grid.Cells)
        {
            // The last two checks read the tile without a null test, so they depend on the first
            // two having turned away cells without one. A null immuneTiles shields nothing.
            if (cell.IsTileKind(kinds)
                && cell.IsColorBombTargetable()
                && cell.Tile!.IsNoneOf(TileState.IgnoreColorBombTargeting)
                && immuneTiles?.Contains(cell.Tile) != true)
                candidates.Add(new CellWithTileKinds(cell, cell.Tile.Kind));
        }

        return candidates;
    }

    /// <summary>Drops the given share of the candidates, from the end of the list. A share of 1 or more drops none.</summary>
    private static void DropUnreached(List<CellWithTileKinds> candidates, float strength)
    {
        if (strength is <= 0 or >= 1)
            return;

        // The cast rounds down: a share of 0.25 of 10 candidates drops 2 and keeps 8. Those
        // dropped are the last in grid order, as the random draw comes later.
        int dropped = (int)(strength * candidates.Count);
        candidates.RemoveRange(candidates.Count - dropped, dropped);
    }

    /// <summary>
    /// An empty list or a leading None falls back to a kind drawn from UsedKinds.
    /// </summary>
    private static TileKinds ChooseKind(SimulationContext context, List<TileKinds> kinds) =>
        kinds.Count > 0 && kinds[0] != TileKinds.None ? kinds[0] : context.InputParams.UsedKinds.DeterministicRandomInSelf();

    /// <summary>Returns the bolt's duration, which grows with every further colour.</summary>
    private static float GetBoltDuration(
        M3Settings settings,
        BoltBoosterComboAnimSettings timing,
        List<TileKinds> kinds) =>
        timing.MinDuration + (settings.RegularTilesStageDelayWhileUsingSuperDiscoBall * (kinds.Count - 1));
}
