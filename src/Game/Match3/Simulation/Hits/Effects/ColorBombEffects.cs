/*
 * Builds the hits and the lightning for a colour bomb that clears tiles of its colour.
 * RemoveAllColorTiles trims the colours, collects the candidates and queues hits on the bomb's
 * neighbours, on the bomb itself and then on the targets in random order. HitWithNeighbours adds
 * the hits around each target. Hits are queued with delay 0, so their order in the queue is the
 * order in which they were appended. The lightning action comes last because it needs the finished
 * list of targets.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>A colour bomb that removes one colour.</summary>
internal static class ColorBombEffects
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
        // Must come before the search: a colour cut here yields no candidates.
        ColorBombPower.TrimToStrength(context, tileKindsList);
        List<CellWithTileKinds> candidates = FindColorBombCandidates(context.Grid, tileKindsList, immuneTiles);
        // The same setting has two uses. Between 0 and 1 it is a share of candidates to drop,
        // while ColorBombPower rounds it up to one colour; at 2 nothing is dropped and two colours
        // are taken.
        DropUnreached(candidates, settings.SuperDiscoBall);
        // Falls back to a random colour in use when the list is empty or starts with None.
        TileKinds kind = ColorBombPower.ChooseKind(context, tileKindsList);

        Queue queue = new("RemoveAllColorTiles");
        BoltBoosterComboAnimSettings timing =
            settings.GetSettingsForEffect<BoltBoosterComboAnimSettings>(FxType.BoltRegularTileCombine)!;
        float duration = ColorBombPower.GetBoltDuration(settings, timing, tileKindsList);
        context.Handler.AddAction(new ActionCombineBoltRegularTile(colorBombCell.Coords, duration));

        foreach (CardinalDirections direction in CardinalDirections.N_E_S_W.SplitIntoSingleDirections())
        {
            // Neighbours beyond the edge of the board are skipped. The hits carry the bomb's
            // colour as their source.
            if (context.Grid.TryGetCell(colorBombCell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour))
                queue.AppendHit(0, new Hit<Cell>(neighbour, DamageSource.AdjacentFromBoost) { SourceKind = kind });
        }

        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, colorBombCell, busyTime: 1);
        // The count has to be read here, because the loop below empties the candidates.
        // CollectForRace raises a count of 0 to 1.
        ColorBombPower.CollectForRace(
            context,
            settings.DiscoRushSimpleTileMatch * candidates.Count,
            duration,
            colorBombCell.Coords);

        BoltInfo info = new(isCombo: false, EffectIds.Next());
        ColorBombPower.FreezeUntilHit(context, queue);
        queue.AppendHit(0, ColorBombPower.HitWithBolt(colorBombCell, info, kind));

        List<CellWithTileKinds> targets = new(candidates.Count);
        // Draws without repetition: with three candidates the index comes from 3, then 2, then 1
        // choices. The targets list keeps the drawn order, so the lightning chain follows the
        // order of the hits. The entry is removed last, since both lines before it still read it
        // by index.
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

    private static void HitWithNeighbours(Queue queue, Grid grid, CellWithTileKinds target, BoltInfo info)
    {
        // Uses the target's own colour, not the one chosen for the bomb; the two differ when the
        // bomb takes several colours.
        Hit<Cell> hit = ColorBombPower.HitWithBolt(target.Cell, info, target.TileKinds);
        queue.AppendHit(0, hit);

        List<Hit<Cell>>? adjacentHits = hit.GetAdjacentHits(
            target.Cell.Tile!,
            grid,
            DamageSource.RemoveColorTiles,
            CardinalDirections.N_E_S_W,
            hitSourceUid: -1);
        // No list at all counts as no adjacent hits.
        foreach (Hit<Cell> adjacentHit in adjacentHits ?? [])
            queue.AppendHit(0, adjacentHit);
    }

    /// <summary>
    /// Unlike the search for a booster combination, this one keeps tiles with several armour layers
    /// and leaves out immune ones; a null set excludes nothing. The colour is stored with the cell.
    /// </summary>
    private static List<CellWithTileKinds> FindColorBombCandidates(
        Grid grid,
        List<TileKinds> kinds,
        HashSet<Tile>? immuneTiles)
    {
        List<CellWithTileKinds> candidates = [];
        foreach (Cell cell in grid.Cells)
        {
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

        // The cast cuts off the fraction: a share of 0.25 of ten candidates is 2.5, so two go and
        // eight stay. With few candidates the result can be 0, and RemoveRange then removes
        // nothing.
        int dropped = (int)(strength * candidates.Count);
        candidates.RemoveRange(candidates.Count - dropped, dropped);
    }
}
