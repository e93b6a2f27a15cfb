namespace Tilewind.Match3.Model.Boards;

/// <summary>The layers and roles of a cell. The values are stored in level files.</summary>
[Flags]
public enum CellState
{
    None = 0,

    /// <summary>New tiles enter the board here.</summary>
    Spawner = 0x1,

    /// <summary>Drop items that arrive here are collected.</summary>
    Despawner = 0x2,
    Wall = 0x10,
    BackOne = 0x20,
    BackDouble = 0x40,
    AssistMarker = 0x200,
    NotAcceptingTiles = 0x400,
    NotShuffable = 0x800,
    Ivy = 0x1000,
    Tnt = 0x2000,
    InvisibleWall = 0x4000,

    /// <summary>The cell takes no direct damage until its busy time ends.</summary>
    InvinvibleWhileBusy = 0x8000,
    Petal = 0x10000,
    IceBar = 0x20000,
    MetalBar = 0x40000,
    DestructibleWall = 0x80000,

    /// <summary>The track on which a gondola rides; tiles do not land here.</summary>
    Water = 0x100000,

    /// <summary>The flag that ends a gondola's track.</summary>
    FlagEnd = 0x200000,

    /// <summary>The layers that a hit can damage on an empty cell.</summary>
    HammerTarget = BackOne | BackDouble | Ivy | Petal | DestructibleWall,
}
