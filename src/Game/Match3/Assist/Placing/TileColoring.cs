/*
 * Chooses colours cell by cell from one shared bag, which is narrowed for each tile to the colours
 * that do no harm and refilled when none is left. StandardDefine avoids matches, MinimumDefine
 * avoids moves as well, and BruteDefine repeats StandardDefine on clones until one passes its
 * checks, then copies the colours back. The bag keeps the colours of the last SetupUsed, so a
 * caller that uses StandardDefineTile directly, as BoardShuffle does, must set them up first.
 * Because of the shared bag and count array, calls on one instance must not overlap.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Gives colours to undefined tiles and TNT by trial.</summary>
internal sealed class TileColoring
{
    private const int BruteDefinitionAttempts = 100;

    // A board on which no colour occurs more often can't hold a match.
    private const int TooFewOfEveryKind = 2;

    /// <summary>East, south, west and north.</summary>
    private static readonly Coords[] s_sides = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    /// <summary>
    /// Indexed by the numeric value of the kind. CalculateDensity overwrites it for each tile.
    /// </summary>
    private readonly int[] _tileKindCountCache = new int[(int)TileKinds.COUNT];

    private readonly TileKindsBag _tileKindsBag = new();

    /// <summary>Colours the tiles at random until the board has no match. The last attempt is kept in any case.</summary>
    public void BruteDefine(
        Grid grid,
        List<TileKinds> usedKinds,
        IRootSimulationHandler handler,
        bool isPossibleMoveRequired)
    {
        // TNT may still lack a colour although all tiles have one, so it is handled before
        // leaving.
        if (!HasUndefinedTile(grid))
        {
            // Further attempts would change nothing.
            DefineTntKinds(grid, usedKinds);
            return;
        }

        for (int attempt = 0; attempt <= BruteDefinitionAttempts; attempt++)
        {
            // Each attempt starts from a fresh clone, since colours given by a failed attempt
            // would no longer count as undefined.
            Grid copy = grid.DefinitionAttemptClone();
            StandardDefine(copy, usedKinds, assistParams: null);
            // The final attempt skips the check, so the loop always ends in a copy. With the limit
            // of 100 that is attempt number 101, counted from 1.
            if (attempt < BruteDefinitionAttempts && !IsGoodDefinition(copy, isPossibleMoveRequired))
                continue;

            CopyDefinitions(copy, grid, handler);
            return;
        }
    }

    public static bool IsUndefined(Cell cell) => cell.Tile is { Kind: TileKinds.Undefined };

    /// <summary>Colours a copy of the board tile by tile so that a colour rarely completes a line.</summary>
    public void StandardDefine(Grid grid, List<TileKinds> usedKinds, AssistParams? assistParams)
    {
        _tileKindsBag.SetupUsed(usedKinds);
        // Without assist parameters the colour is drawn by weight. With them, density is used from
        // the threshold upwards; a missing threshold counts as 0, so a difference of exactly 0
        // already selects density.
        bool isByDensity = assistParams is not null
            && assistParams.WinLossValueDiff() >= (assistParams.CurrentAimingValues?.UseDensityDefThreshold ?? 0);

        foreach (Cell cell in grid.Cells)
        {
            if (IsUndefined(cell))
                StandardDefineTile(cell, grid, weights: null, handler: null, isByDensity);

            DefineTntKind(cell, usedKinds);
        }
    }

    /// <summary>Restricts the colours to choose from.</summary>
    public void SetupUsed(IReadOnlyCollection<TileKinds> kinds) => _tileKindsBag.SetupUsed(kinds);

    /// <summary>
    /// The weights matter only when isByDensity is false. The bag is narrowed by the colours
    /// already on the board, so the result depends on the order in which cells are coloured.
    /// </summary>
    public void StandardDefineTile(
        Cell cell,
        Grid grid,
        Dictionary<TileKinds, float>? weights,
        IRootSimulationHandler? handler,
        bool isByDensity)
    {
        _tileKindsBag.Reset();
        _tileKindsBag.RemoveKindsWithMatch(grid, cell.Coords);
        // If each colour would complete a match, all are allowed again, so that the tile still
        // gets one. The match this makes is left for the caller to detect, as BruteDefine and
        // BoardShuffle do with AreNoMatches.
        if (_tileKindsBag.IsEmpty())
            _tileKindsBag.Reset();

        Tile tile = cell.Tile!;
        tile.Kind = isByDensity
            ? _tileKindsBag.GetRandomKindByDensity(CalculateDensity(cell, grid))
            : _tileKindsBag.GetWeightedRandomKind(weights);
        handler?.OnTileKindDefined(tile.Id, tile.Kind);
    }

    /// <summary>Colours a copy of the board so that as few moves as possible arise.</summary>
    public void MinimumDefine(Grid grid, List<TileKinds> usedKinds)
    {
        _tileKindsBag.SetupUsed(usedKinds);
        // Cells are judged one after another against the board as it is then, so a later colour
        // can still open a move with an earlier tile.
        foreach (Cell cell in grid.Cells)
        {
            if (IsUndefined(cell))
                MinimumDefineTile(cell, grid);

            DefineTntKind(cell, usedKinds);
        }
    }

    /// <summary>Gives the undefined tiles of one board the colours that they have on another.</summary>
    public static void CopyDefinitions(Grid source, Grid destination, IRootSimulationHandler? handler)
    {
        foreach (Cell cell in destination.Cells)
        {
            if (!IsUndefined(cell))
                continue;

            // Cells are paired by coordinates. A missing or uncoloured source tile is logged and
            // the destination tile stays undefined, while the rest are still copied.
            if (source.GetCell(cell.Coords)?.Tile is not { } definedTile || !definedTile.Kind.IsColored())
            {
                QzvDebug.LogError(LogCat.Match3, "Not colored tile is spawned during definition");
                continue;
            }

            cell.Tile!.Kind = definedTile.Kind;
            handler?.OnTileKindDefined(definedTile.Id, definedTile.Kind);
        }
    }

    /// <summary>
    /// The conditions run in order and stop at the first failure, so the search for a move is
    /// reached only on a board without matches. Colour counts of 2, 2 and 2 fail; a single colour
    /// with 3 tiles passes the second condition.
    /// </summary>
    private static bool IsGoodDefinition(Grid grid, bool isPossibleMoveRequired) =>
        SearchMatchesSystem.AreNoMatches(grid)
        && CountMostFrequentKind(grid) > TooFewOfEveryKind
        && (!isPossibleMoveRequired || SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: false));

    /// <summary>
    /// Counts only tiles in cells that can be shuffled; with none of them the result is 0.
    /// </summary>
    private static int CountMostFrequentKind(Grid grid)
    {
        Span<int> counts = stackalloc int[(int)TileKinds.COUNT];
        int highest = 0;
        foreach (Cell cell in grid.Cells)
        {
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

    private static void DefineTntKinds(Grid grid, List<TileKinds> usedKinds)
    {
        foreach (Cell cell in grid.Cells)
            DefineTntKind(cell, usedKinds);
    }

    private static void DefineTntKind(Cell cell, List<TileKinds> usedKinds)
    {
        // A colour that the TNT already has is kept, so calling this again on the same cell does
        // no harm.
        if (cell.TntCount >= 1 && cell.TntKind is TileKinds.Undefined or TileKinds.None)
            cell.TntKind = usedKinds.DeterministicRandomInSelf();
    }

    private void MinimumDefineTile(Cell cell, Grid grid)
    {
        _tileKindsBag.Reset();
        _tileKindsBag.RemoveKindsWithMatch(grid, cell.Coords);
        RemoveTileKindsWithMove(grid, cell);

        // Avoiding moves is given up first and avoiding matches second, so the bag is refilled in
        // two stages. A colour that opens a move is preferred to one that completes a match.
        if (_tileKindsBag.IsEmpty())
        {
            _tileKindsBag.Reset();
            _tileKindsBag.RemoveKindsWithMatch(grid, cell.Coords);
        }

        if (_tileKindsBag.IsEmpty())
            _tileKindsBag.Reset();

        cell.Tile!.Kind = _tileKindsBag.GetRandomKindByDensity(CalculateDensity(cell, grid));
    }

    /// <summary>Takes out the colours with which the tile could be swapped into a match.</summary>
    private void RemoveTileKindsWithMove(Grid grid, Cell cell)
    {
        Tile tile = cell.Tile!;
        // Runs backwards because Remove shortens the bag; going forwards, a colour could be
        // skipped.
        for (int i = _tileKindsBag.Count - 1; i >= 0; i--)
        {
            tile.Kind = _tileKindsBag.Item(i);
            if (HasSimpleMove(grid, cell))
                _tileKindsBag.Remove(tile.Kind);
        }

        // The search needed trial colours on the real tile. The last one must not stay, because
        // CalculateDensity also looks at this cell and would count it.
        tile.Kind = TileKinds.Undefined;
    }

    /// <summary>
    /// Tries only swaps of this cell with its four neighbours. A move in which two other tiles
    /// change places and complete a line with this one goes unnoticed.
    /// </summary>
    private static bool HasSimpleMove(Grid grid, Cell cell)
    {
        foreach (Coords side in s_sides)
        {
            if (grid.TryGetCell(cell.Coords + side, out Cell? neighbour)
                && SearchMatchesSystem.TryFindPossibleMoveBetweenCells(grid, cell, neighbour, out _, leaveOutColorBomb: true))
                return true;
        }

        return false;
    }

    /// <summary>Counts the colours of the cell's row and the two below it, from the column before to the one after.</summary>
    private ReadOnlySpan<int> CalculateDensity(Cell cell, Grid grid)
    {
        const int RowsBelow = 2;
        Array.Clear(_tileKindCountCache);
        for (int x = cell.Coords.X - 1; x <= cell.Coords.X + 1; x++)
        {
            for (int y = cell.Coords.Y - RowsBelow; y <= cell.Coords.Y; y++)
            {
                if (grid.GetCell(new Coords(x, y))?.Tile is { Kind: > TileKinds.None } tile)
                    _tileKindCountCache[(int)tile.Kind]++;
            }
        }

        // The span is a view of the cache, not a copy, so it must be used before the next call.
        return _tileKindCountCache;
    }
}
