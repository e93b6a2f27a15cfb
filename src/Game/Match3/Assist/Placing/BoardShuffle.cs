using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Shuffles a board that has no move.</summary>
internal sealed class BoardShuffle(TileColoring coloring)
{
    private const int ShuffleAttempts = 100;

    // The tiles of each colour that still need a place.
    private readonly Dictionary<TileKinds, int> _groupedTileKindsCount = [];
    private readonly Dictionary<TileKinds, float> _shuffleUsedKindWeights = [];

    /// <summary>Moves the tiles so that there is a move but no match, and records it after everything else.</summary>
    /// <param name="byBooster">Whether the player asked for it; else the board was dead.</param>
    /// <returns>False if no attempt succeeded. The board then keeps the result of the last one.</returns>
    public bool Shuffle(GameSimulation simulation, Grid grid, IRootSimulationHandler handler, bool byBooster)
    {
        ActionShuffle? action = null;
        bool isShuffled = false;
        for (int attempt = 0; attempt <= ShuffleAttempts && !isShuffled; attempt++)
            isShuffled = ShuffleAttempt(simulation, grid, handler, byBooster, out action);

        if (action is not null)
        {
            simulation.AddLogicalAction(simulation.MaxTurn + 1, action);
            action.ModifyGrid(grid);
        }

        _groupedTileKindsCount.Clear();
        return isShuffled;
    }

    private bool ShuffleAttempt(
        GameSimulation simulation,
        Grid grid,
        IRootSimulationHandler handler,
        bool byBooster,
        out ActionShuffle? action)
    {
        action = null;
        Grid copy = grid.CloneIntoUndefinedShuffleable();
        GroupTileKindsCount(grid);
        if (!ShuffleDefine(copy, handler))
            return false;

        if (_groupedTileKindsCount.Count > 0)
        {
            string extraKinds = string.Concat(_groupedTileKindsCount.Select(static kind => $"{kind.Key} {kind.Value} "));
            throw new InvalidOperationException($"Extra kinds left! {extraKinds}");
        }

        action = new ActionShuffle(PairCellsOfSameKind(grid, copy), byBooster, simulation.DefinedTileKinds);
        return SearchMatchesSystem.AreNoMatches(copy)
            && SearchMatchesSystem.SearchForAnyPossibleMove(copy, leaveOutColorBomb: true);
    }

    private void GroupTileKindsCount(Grid grid)
    {
        _groupedTileKindsCount.Clear();
        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsShuffable())
                _groupedTileKindsCount[cell.Tile!.Kind] = _groupedTileKindsCount.GetValueOrDefault(cell.Tile.Kind) + 1;
        }
    }

    private static Dictionary<TileKinds, List<Cell>> GroupTileKinds(Grid grid)
    {
        Dictionary<TileKinds, List<Cell>> groups = [];
        foreach (Cell cell in grid.Cells)
        {
            if (!cell.IsShuffable())
                continue;

            if (!groups.TryGetValue(cell.Tile!.Kind, out List<Cell>? cells))
                groups.Add(cell.Tile.Kind, cells = []);

            cells.Add(cell);
        }

        return groups;
    }

    /// <summary>
    /// Maps each tile id to its new cell. The n-th tile of a colour goes to the n-th cell of that colour in the copy.
    /// </summary>
    private static Dictionary<int, Coords> PairCellsOfSameKind(Grid grid, Grid copy)
    {
        Dictionary<TileKinds, List<Cell>> targets = GroupTileKinds(copy);
        Dictionary<int, Coords> moves = [];
        foreach ((TileKinds kind, List<Cell> cells) in GroupTileKinds(grid))
        {
            for (int i = 0; i < cells.Count; i++)
                moves.TryAdd(cells[i].Tile!.Id, targets[kind][i].Coords);
        }

        return moves;
    }

    /// <summary>Colours a copy of the board with exactly the tiles that there are.</summary>
    private bool ShuffleDefine(Grid copy, IRootSimulationHandler handler)
    {
        ApplyShuffleUsedKinds();
        foreach (Cell cell in copy.Cells)
        {
            if (!TileColoring.IsUndefined(cell))
                continue;

            coloring.StandardDefineTile(cell, copy, _shuffleUsedKindWeights, handler, isByDensity: false);
            TileKinds kind = cell.Tile!.Kind;
            if (kind == TileKinds.Error)
            {
                QzvDebug.LogError(LogCat.Match3, $"Error kind is found in {cell.Coords}");
                return false;
            }

            UseUp(kind);
        }

        return true;
    }

    private void UseUp(TileKinds kind)
    {
        if (!_groupedTileKindsCount.TryGetValue(kind, out int count))
        {
            string kindsLeft = string.Concat(_groupedTileKindsCount.Keys.Select(static left => $"{left} "));
            throw new InvalidOperationException($"ShuffleDefine: {kind} not found in {kindsLeft}");
        }

        if (count > 1)
        {
            _groupedTileKindsCount[kind] = count - 1;
            return;
        }

        _groupedTileKindsCount.Remove(kind);
        ApplyShuffleUsedKinds();
    }

    private void ApplyShuffleUsedKinds()
    {
        coloring.SetupUsed(_groupedTileKindsCount.Keys);
        _shuffleUsedKindWeights.Clear();
        foreach ((TileKinds kind, int count) in _groupedTileKindsCount)
        {
            if (count > 0)
                _shuffleUsedKindWeights[kind] = 1;
        }
    }
}
