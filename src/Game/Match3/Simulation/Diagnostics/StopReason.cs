namespace Tilewind.Match3.Simulation.Diagnostics;

/// <summary>The reasons why a tile stopped falling.</summary>
[Flags]
public enum StopReason
{
    None = 0,
    TileIsNull = 1,
    TileIsZeroGravity = 2,
    CellIsLocked = 4,
    DropItemDespawn = 8,
    PathBlocked = 16,
    CouldNotMoveSouth = 64,
    NoSouthDirFoundInRoutes = 128,
}
