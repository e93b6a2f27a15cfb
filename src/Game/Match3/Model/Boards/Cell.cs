using Tilewind.App.Logging;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

/// <summary>One square of the board: the tile on it, and what belongs to the square itself.</summary>
/// <remarks>Cells compare by identity. Boards are copied for every simulated move, so rare parts are made on first use.</remarks>
public sealed partial class Cell(Coords coords) : IGridActor
{
    private const CellState KeptByClearState = CellState.Spawner
        | CellState.Despawner
        | CellState.BackOne
        | CellState.BackDouble
        | CellState.Petal
        | CellState.DestructibleWall
        | CellState.Water
        | CellState.FlagEnd;

    public Coords Coords { get; private set; } = coords;

    public Tile? Tile { get; set; }

    /// <summary>The hit that last took this cell's tile, so that it does not also damage the cell it has just emptied.</summary>
    public int HitSourceUid { get; set; } = -1;

    /// <summary>The layers of grass or petals.</summary>
    public int BackgroundCount { get; set; }

    public int IvyCount { get; set; }

    /// <summary>The remaining count of the TNT overlay that starts at this cell.</summary>
    public int TntCount { get; set; }

    public bool IceBarStatus { get; set; }

    public bool MetalBarStatus { get; set; }

    public TileKinds TntKind { get; set; }

    public TntTargetType TntTarget { get; set; }

    /// <summary>Columns of the TNT overlay that starts here; below 2 it has one.</summary>
    public int SizeX { get; set; }

    /// <summary>Rows of the TNT overlay that starts here; below 2 it has one.</summary>
    public int SizeY { get; set; }

    /// <summary>The number of simulation sub-turns for which the cell remains busy.</summary>
    public int IsBusy { get; set; }

    public CellState State { get; set; }

    /// <summary>The diagonal that a tile sliding off this cell tries first.</summary>
    public CellDir CellDir { get; set; } = CellDir.SE;

    /// <summary>The settings by which tiles are spawned here.</summary>
    public int SpawnerUid { get; set; }

    public Coords GetCoords(Grid grid) => Coords;

    public bool Is(CellState state) => (State & state) == state;

    public bool IsAnyOf(CellState state) => (State & state) != 0;

    public bool IsNoneOf(CellState state) => (State & state) == 0;

    public bool IsBackState() => IsAnyOf(CellState.BackOne | CellState.BackDouble);

    public bool IsPetal() => IsAnyOf(CellState.Petal);

    public void Add(CellState state) => State |= state;

    public void Remove(CellState state)
    {
        State &= ~state;

        switch (state)
        {
            case CellState.Wall:
                Walls = null;
                break;
            case CellState.InvisibleWall:
                InvisibleWalls = null;
                break;
            case CellState.DestructibleWall:
                DestructibleWalls = null;
                break;
            case CellState.None:
            case CellState.Spawner:
            case CellState.Despawner:
            case CellState.BackOne:
            case CellState.BackDouble:
            case CellState.AssistMarker:
            case CellState.NotShuffable:
            case CellState.Ivy:
            case CellState.Tnt:
            case CellState.InvinvibleWhileBusy:
            case CellState.Petal:
            case CellState.IceBar:
            case CellState.MetalBar:
            case CellState.Water:
            case CellState.FlagEnd:
                break;
            default:
                QzvDebug.LogError(LogCat.Match3, $"Not expected cell state removed: {state}");
                break;
        }
    }

    /// <summary>Clears all flags, or none when the cell has one that must stay.</summary>
    public void ClearState(bool excludeSpecialStates)
    {
        if (!excludeSpecialStates || IsNoneOf(KeptByClearState))
            State = CellState.None;
    }

    /// <summary>Brings the flags in line with the counts after a layer has gone.</summary>
    public void UpdateCellBackgroundState()
    {
        if (IsAnyOf(CellState.Ivy))
        {
            if (IvyCount == 0)
                Remove(CellState.Ivy);
        }
        else if (IsPetal())
        {
            if (BackgroundCount == 0)
                Remove(CellState.Petal);
        }
        else if (IsBackState())
        {
            Remove(CellState.BackOne);
            Remove(CellState.BackDouble);
            if (BackgroundCount is 1 or 2)
                Add(BackgroundCount == 2 ? CellState.BackDouble : CellState.BackOne);
        }
        else if (IsAnyOf(CellState.FlagEnd))
        {
            Remove(CellState.FlagEnd);
        }
    }

    public void SwitchCellDir() => CellDir = CellDir.Opposite();

    // Coordinates never change, and unlike an object's own hash they are the same in every run.
    public override int GetHashCode() => (Coords.Y * 31) + Coords.X;

    public override string ToString() => $"{{{Coords} CellState={State} {Tile?.ToStringWithOrigin() ?? "[No]"}}}";

    public string ToConsole() => $"{{{Coords} CellState={State} {Tile?.ToConsole() ?? "[No]"}}}";
}
