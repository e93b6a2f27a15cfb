/*
 * Plays a swap in stages that depend on their order. SwapTilesIfPossible checks the two cells,
 * then TrySwap exchanges the tiles and keeps the exchange only if it makes a match or a special
 * move. TrySwap also fills _matchesCache, which FindFormingTiles reads later, so FireSwappedTiles
 * must come after it. Ordinary matches are processed last, once the boosters' hits are queued.
 */
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Gravity;

// Validates and performs a swap.
public sealed partial class GravitySystem
{
    /// <summary>
    /// Holds the matches of the latest tried swap; TrySwap clears and refills it.
    /// </summary>
    private readonly MatchSet _matchesCache = new();

    /// <summary>
    /// Covers only whether the two cells may be exchanged, not whether the swap would match
    /// anything.
    /// </summary>
    public static bool IsSwapAllowed(Grid grid, Coords firstCoords, Coords secondCoords) =>
        grid.IsSwappableCell(firstCoords)
        && grid.IsSwappableCell(secondCoords)
        && grid.IsSwapAllowedBetween(firstCoords, secondCoords);

    private bool SwapTilesIfPossible(Grid grid, CoordsPair pair)
    {
        Coords first = pair.FirstCoords;
        Coords second = pair.SecondCoords;

        if (!IsSwapAllowed(grid, first, second))
        {
            // If the first cell can't be swapped, the refusal leaves no action at all.
            if (grid.IsSwappableCell(first))
                AddAction(new ActionShortSwap(first, second));

            return false;
        }

        Cell firstCell = grid.GetCell(first)!;
        Cell secondCell = grid.GetCell(second)!;
        if (!TrySwap(grid, firstCell, secondCell))
        {
            AddAction(new ActionSwapBoth(first, second, canceled: true));
            return false;
        }

        AddAction(new ActionSwapBoth(first, second, canceled: false));
        AddAction(new ActionTryIncrementSuperBoost(firstCell, secondCell, hitWaitParams: null));
        bool isAnyCellEmpty = !firstCell.HasTile() || !secondCell.HasTile();
        Coords[] preferredCoords = [first, second];

        FireSwappedTiles(grid, firstCell, secondCell, preferredCoords);
        // The match check stands first so that it runs even when a cell is empty; moving a tile
        // into an empty cell uses a turn without any match.
        if (CheckAndProcessNewMatches(grid, preferredCoords, filterUndefinedMatch: false) || isAnyCellEmpty)
            CurrentTurn++;

        return true;
    }

    /// <summary>Swaps two tiles if the swap has an effect.</summary>
    private bool TrySwap(Grid grid, Cell firstCell, Cell secondCell)
    {
        bool isSpecialMove = CheckForSpecialMove(firstCell.Tile, secondCell.Tile, out _);
        firstCell.SwapTileWith(secondCell);

        _matchesCache.Clear();
        SearchMatchesSystem.FindMatchesForCells(grid, firstCell, secondCell, _matchesCache);
        if (_matchesCache.Count > 0 || isSpecialMove)
            return true;

        // A second exchange restores the board, so a refused swap leaves the tiles where they
        // were.
        firstCell.SwapTileWith(secondCell);
        return false;
    }

    private void FireSwappedTiles(Grid grid, Cell firstCell, Cell secondCell, Coords[] preferredCoords)
    {
        HashSet<Tile> immuneTiles = FindFormingTiles(grid, preferredCoords);
        if (CalculateSpecialMatch(immuneTiles, firstCell, secondCell) is { HasSomething: true } combination)
        {
            _queue.Append(combination);
            return;
        }

        // The tiles have already changed places, so the second cell holds the tile that came from
        // the first. Only one of them fires, and this one goes first if both could; Coords gives
        // the cell it came from.
        if (secondCell.Tile is { } first && first.IsAnyOf(TileState.TriggerByDTap))
            _queue.AppendHit(0, new Hit<Cell>(secondCell, DamageSource.Swap) { Coords = firstCell.Coords });
        else if (firstCell.Tile is { } second && second.IsAnyOf(TileState.TriggerByDTap))
            _queue.AppendHit(0, new Hit<Cell>(firstCell, DamageSource.Swap) { Coords = secondCell.Coords });
    }

    /// <summary>The tiles that are about to become a booster, which a combination spares.</summary>
    private HashSet<Tile> FindFormingTiles(Grid grid, Coords[] preferredCoords)
    {
        SpecialTileCalculationResult plan = SpecialTileCalculationResult.Spawn();
        CalculateSpecialTilesSystem.CalculateSpecialTiles(
            plan,
            grid,
            _matchesCache,
            preferredCoords,
            needsVisualizedFormation: true,
            _lastSettledCoordinatesQueue);
        // The set is taken while the plan is still held, before Release gives it up.
        HashSet<Tile> immuneTiles = plan.GetTilesImmuneToSpecial(grid);
        plan.Release();
        return immuneTiles;
    }
}
