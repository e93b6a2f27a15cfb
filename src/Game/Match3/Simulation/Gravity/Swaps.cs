/*
 * Carries out the swap of two cells: it checks the grid's rules, trades the tiles, and trades them
 * back when nothing comes of it. SwapTilesIfPossible runs the whole path: TrySwap tests the new
 * position, FireSwappedTiles queues what the moved tiles set off, and subTurns then handles the
 * new matches. The steps are linked by _matchesCache, so TrySwap has to run before
 * FireSwappedTiles, which works out from those matches which tiles to spare.
 */
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Validates and performs a swap of two tiles.</summary>
internal sealed class Swaps(SubTurns subTurns)
{
    /// <summary>
    /// Filled by TrySwap and read again by FindFormingTiles; clearing or refilling it in between
    /// would change which tiles are spared.
    /// </summary>
    private readonly MatchSet _matchesCache = new();

    public static bool IsSwapAllowed(Grid grid, Coords firstCoords, Coords secondCoords) =>
        grid.IsSwappableCell(firstCoords)
        && grid.IsSwappableCell(secondCoords)
        && grid.IsSwapAllowedBetween(firstCoords, secondCoords);

    /// <summary>Returns false if the swap is refused, which is recorded as well.</summary>
    public bool SwapTilesIfPossible(SimulationContext context, CoordsPair pair)
    {
        Coords first = pair.FirstCoords;
        Coords second = pair.SecondCoords;

        if (!IsSwapAllowed(context.Grid, first, second))
        {
            // With an unswappable first cell the method returns false and adds no action.
            if (context.Grid.IsSwappableCell(first))
                context.Handler.AddAction(new ActionShortSwap(first, second));

            return false;
        }

        Cell firstCell = context.Grid.GetCell(first)!;
        Cell secondCell = context.Grid.GetCell(second)!;
        if (!TrySwap(context.Grid, firstCell, secondCell))
        {
            context.Handler.AddAction(new ActionSwapBoth(first, second, canceled: true));
            return false;
        }

        context.Handler.AddAction(new ActionSwapBoth(first, second, canceled: false));
        context.Handler.AddAction(new ActionTryIncrementSuperBoost(firstCell, secondCell, hitWaitParams: null));
        // Read before anything fires, so it tells whether a tile traded places with an empty cell,
        // not whether a hit emptied one.
        bool isAnyCellEmpty = !firstCell.HasTile() || !secondCell.HasTile();
        Coords[] preferredCoords = [first, second];

        FireSwappedTiles(context, firstCell, secondCell, preferredCoords);
        // The check stands left of the || so that it runs even when a cell is empty; the other way
        // round, such a swap would skip its matches.
        if (subTurns.CheckAndProcessNewMatches(context, preferredCoords, filterUndefinedMatch: false) || isAnyCellEmpty)
            context.Handler.IncrementCurrentTurn();

        return true;
    }

    /// <summary>Swaps two tiles if the swap has an effect.</summary>
    private bool TrySwap(Grid grid, Cell firstCell, Cell secondCell)
    {
        // Tested before the tiles trade places. A special move keeps the swap even if it lines up
        // no match.
        bool isSpecialMove = SpecialMoves.CheckForSpecialMove(firstCell.Tile, secondCell.Tile, out _);
        firstCell.SwapTileWith(secondCell);

        _matchesCache.Clear();
        SearchMatchesSystem.FindMatchesForCells(grid, firstCell, secondCell, _matchesCache);
        if (_matchesCache.Count > 0 || isSpecialMove)
            return true;

        // Trading a second time restores both cells, so a false result leaves the board as it was.
        firstCell.SwapTileWith(secondCell);
        return false;
    }

    private void FireSwappedTiles(SimulationContext context, Cell firstCell, Cell secondCell, Coords[] preferredCoords)
    {
        HashSet<Tile> immuneTiles = FindFormingTiles(context.Grid, preferredCoords);
        Queue? combination = BoosterCombinations.CalculateSpecialMatch(context, immuneTiles, firstCell, secondCell);
        if (combination is { HasSomething: true })
        {
            context.Queue.Append(combination);
            return;
        }

        // The tiles have already traded places, so the second cell holds the one that came from
        // the first. In a swap of (2,3) with (2,4), its hit lands on (2,4) and carries (2,3) as
        // Coords. The else lets at most one tile fire here.
        if (secondCell.Tile is { } first && first.IsAnyOf(TileState.TriggerByDTap))
            context.Queue.AppendHit(0, new Hit<Cell>(secondCell, DamageSource.Swap) { Coords = firstCell.Coords });
        else if (firstCell.Tile is { } second && second.IsAnyOf(TileState.TriggerByDTap))
            context.Queue.AppendHit(0, new Hit<Cell>(firstCell, DamageSource.Swap) { Coords = secondCell.Coords });
    }

    /// <summary>The tiles that are about to become a booster, which a combination spares.</summary>
    private HashSet<Tile> FindFormingTiles(Grid grid, Coords[] preferredCoords)
    {
        // This plan serves to learn which tiles the matches would use, and is released once that
        // set has been read.
        SpecialTileCalculationResult plan = SpecialTileCalculationResult.Spawn();
        CalculateSpecialTilesSystem.CalculateSpecialTiles(
            plan,
            grid,
            _matchesCache,
            preferredCoords,
            needsVisualizedFormation: true,
            subTurns.LastSettledTiles);
        HashSet<Tile> immuneTiles = plan.GetTilesImmuneToSpecial(grid);
        plan.Release();
        return immuneTiles;
    }
}
