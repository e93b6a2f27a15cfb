/*
 * Turns undefined tiles and TNT into coloured ones. BruteDefine runs StandardDefine on fresh
 * clones until IsGoodDefinition accepts one, then copies the result back; MinimumDefine works in a
 * single pass and also avoids possible moves. All of them draw from the shared _tileKindsBag,
 * which needs SetupUsed once per board and Reset before each tile. Tiles are coloured in cell
 * order, so each choice takes the earlier ones into account.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist.Placing;

// Gives colours to undefined tiles and TNT by trial.
public sealed partial class AssistSystem
{
    private const int BruteDefinitionAttempts = 100;

    // A board on which no colour occurs more often can't hold a match.
    private const int TooFewOfEveryKind = 2;

    /// <summary>Colours the tiles at random until the board has no match. The last attempt is kept in any case.</summary>
    private void BruteDefine(
        Grid grid,
        List<TileKinds> usedKinds,
        IRootSimulationHandler handler,
        bool isPossibleMoveRequired)
    {
        if (!HasUndefinedTile(grid))
        {
            // Further attempts would change nothing.
            DefineTntKinds(grid, usedKinds);
            return;
        }

        // Runs up to 101 times: attempts 0 to 99 are checked, and attempt 100 is accepted
        // unchecked, so the loop can't end without a copied result.
        for (int attempt = 0; attempt <= BruteDefinitionAttempts; attempt++)
        {
            // A fresh clone per attempt leaves the real board undefined until a result is
            // accepted. The handler isn't involved before CopyDefinitions.
            Grid copy = grid.DefinitionAttemptClone();
            StandardDefine(copy, usedKinds, assistParams: null);
            if (attempt < BruteDefinitionAttempts && !IsGoodDefinition(copy, isPossibleMoveRequired))
                continue;

            CopyDefinitions(copy, grid, handler);
            return;
        }
    }

    /// <summary>
    /// The most frequent kind must occur at least 3 times. The search for a possible move runs only
    /// on request and only after the other two tests have passed.
    /// </summary>
    private static bool IsGoodDefinition(Grid grid, bool isPossibleMoveRequired) =>
        SearchMatchesSystem.AreNoMatches(grid)
        && CountMostFrequentKind(grid) > TooFewOfEveryKind
        && (!isPossibleMoveRequired || SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: false));

    private static int CountMostFrequentKind(Grid grid)
    {
        Span<int> counts = stackalloc int[(int)TileKinds.COUNT];
        int highest = 0;
        foreach (Cell cell in grid.Cells)
        {
            // Only shuffable cells count, and such a cell is expected to have a tile. For kinds A,
            // B, A, A the result is 3.
            if (cell.IsShuffable())
                highest = Math.Max(highest, ++counts[(int)cell.Tile!.Kind]);
        }

        return highest;
    }

    private static bool HasUndefinedTile(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (IsUndefined(cell))
                return true;
        }

        return false;
    }

    /// <summary>
    /// A cell without a tile is not undefined, so callers may use its tile without a null check.
    /// </summary>
    private static bool IsUndefined(Cell cell) => cell.Tile is { Kind: TileKinds.Undefined };

    private static void DefineTntKinds(Grid grid, List<TileKinds> usedKinds)
    {
        foreach (Cell cell in grid.Cells)
            DefineTntKind(cell, usedKinds);
    }

    private static void DefineTntKind(Cell cell, List<TileKinds> usedKinds)
    {
        // The pattern covers both Undefined and None, and only where there is TNT. A kind that is
        // already set stays.
        if (cell.TntCount >= 1 && cell.TntKind is TileKinds.Undefined or TileKinds.None)
            cell.TntKind = usedKinds.DeterministicRandomInSelf();
    }

    /// <summary>Colours a copy of the board tile by tile so that a colour rarely completes a line.</summary>
    private void StandardDefine(Grid grid, List<TileKinds> usedKinds, AssistParams? assistParams)
    {
        _tileKindsBag.SetupUsed(usedKinds);
        // Without parameters, as in BruteDefine, density is never used. A missing threshold counts
        // as 0, so any difference from 0 up switches to density.
        bool isByDensity = assistParams is not null
            && assistParams.WinLossValueDiff() >= (assistParams.CurrentAimingValues?.UseDensityDefThreshold ?? 0);

        foreach (Cell cell in grid.Cells)
        {
            if (IsUndefined(cell))
                StandardDefineTile(cell, grid, weights: null, handler: null, isByDensity);

            DefineTntKind(cell, usedKinds);
        }
    }

    private void StandardDefineTile(
        Cell cell,
        Grid grid,
        Dictionary<TileKinds, float>? weights,
        IRootSimulationHandler? handler,
        bool isByDensity)
    {
        _tileKindsBag.Reset();
        _tileKindsBag.RemoveKindsWithMatch(grid, cell.Coords);
        // If every used kind would complete a match, all are allowed again, since the tile must
        // get some colour. This is why BruteDefine still has to check for matches.
        if (_tileKindsBag.IsEmpty())
            _tileKindsBag.Reset();

        Tile tile = cell.Tile!;
        // The weights matter only when density is off.
        tile.Kind = isByDensity
            ? _tileKindsBag.GetRandomKindByDensity(CalculateDensity(cell, grid))
            : _tileKindsBag.GetWeightedRandomKind(weights);
        handler?.OnTileKindDefined(tile.Id, tile.Kind);
    }

    /// <summary>Colours a copy of the board so that as few moves as possible arise.</summary>
    private void MinimumDefine(Grid grid, List<TileKinds> usedKinds)
    {
        _tileKindsBag.SetupUsed(usedKinds);
        foreach (Cell cell in grid.Cells)
        {
            if (IsUndefined(cell))
                MinimumDefineTile(cell, grid);

            DefineTntKind(cell, usedKinds);
        }
    }

    private void MinimumDefineTile(Cell cell, Grid grid)
    {
        _tileKindsBag.Reset();
        _tileKindsBag.RemoveKindsWithMatch(grid, cell.Coords);
        RemoveTileKindsWithMove(grid, cell);

        // Relaxes the rules in two steps. If A would make a match and B and C a move, the bag is
        // empty; after the reset only A is removed, leaving B or C. Moves are thus accepted before
        // matches.
        if (_tileKindsBag.IsEmpty())
        {
            _tileKindsBag.Reset();
            _tileKindsBag.RemoveKindsWithMatch(grid, cell.Coords);
        }

        // Reached with an empty bag only if each used kind makes a match; then any of them will
        // do.
        if (_tileKindsBag.IsEmpty())
            _tileKindsBag.Reset();

        cell.Tile!.Kind = _tileKindsBag.GetRandomKindByDensity(CalculateDensity(cell, grid));
    }
}
