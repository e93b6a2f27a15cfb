using Engine.Storage;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Diagnostics;

/// <summary>Checks a board that has come to rest, and remembers why its tiles stopped.</summary>
public sealed class M3DebugInfoSystem
{
    private static readonly ProcessValue<ILevel?> s_level = new(null);
    private static readonly ProcessValue<bool> s_allowSnapShots = new(false);

    private readonly Dictionary<Coords, StopReason> _debugCellSkipReasonsDict = [];

    /// <summary>Whether debug tools want boards with a fault kept.</summary>
    public static bool AllowSnapShots
    {
        get => s_allowSnapShots.Value;
        set => s_allowSnapShots.Value = value;
    }

    /// <summary>The level that is played.</summary>
    public static ILevel? Level => s_level.Value;

    public static void SetupLevel(ILevel level) => s_level.Value = level;

    public static void CleanupLevel() => s_level.Value = null;

    /// <summary>Writes a board into a level file, so that it can be looked at.</summary>
    public static void Save(ILevel sourceLevel, Grid grid, string filePath)
    {
        Grid? ownGrid = sourceLevel.Grid;
        sourceLevel.Grid = grid;
        try
        {
            byte[] file = LevelBinarySerializer.Serialize(sourceLevel) ?? throw new IOException($"{filePath} can't be written");
            SafeFile.Write(filePath, file);
        }
        finally
        {
            sourceLevel.Grid = ownGrid;
        }
    }

    /// <summary>Stores nothing: the code that catches a fault saves the board with <see cref="Save"/>.</summary>
    public static void SnapshotGrid(Grid startGrid, Grid exceptionGrid)
    {
    }

    /// <summary>Throws when a tile has been given no colour.</summary>
    public static void DebugFindUndefinedTilesCheck(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { Kind: TileKinds.Undefined })
                throw new InvalidOperationException($"Undefined tile found in {cell.Coords}");
        }
    }

    /// <summary>Clears the stop reasons of the previous sub-turn.</summary>
    public void Clear() => _debugCellSkipReasonsDict.Clear();

    public void AddFallStopReason(Coords cellCoords, StopReason reason) =>
        _debugCellSkipReasonsDict.Add(cellCoords, reason);

    /// <summary>Throws when a tile could still fall straight down.</summary>
    public void FindStuckColumns(Grid grid)
    {
        grid.RefrehsAllCellsMultisizeCaches();

        foreach (Cell cell in grid.Cells)
        {
            Coords aboveCoords = new(cell.Coords.X, cell.Coords.Y + 1);
            if (cell.HasTile()
                || cell.HasMultiSizeCellReference()
                || cell.IsAnyOf(CellState.Water)
                || !grid.TryGetCell(aboveCoords, out Cell? above)
                || above.Tile is not { } tile
                || tile.IsAnyOf(TileState.ZeroGravity)
                || above.HasAnyWall(CardinalDirections.S)
                || above.GetMainCellReference(out _, isCellOverlay: true).TntCount > 0)
                continue;

            string reason = _debugCellSkipReasonsDict.TryGetValue(aboveCoords, out StopReason found)
                ? found.ToString()
                : "Reason not found";
            throw new TileFallNotFinishedException(
                $"ERROR: falling not finished in {aboveCoords} {reason} Busy: {above.IsBusy}");
        }
    }
}
