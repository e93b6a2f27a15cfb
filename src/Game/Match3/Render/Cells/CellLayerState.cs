namespace Tilewind.Match3.Render.Cells;

/// <summary>The drawable layers of a cell. The values differ from those of the model's <c>CellState</c>.</summary>
[Flags]
public enum CellLayerState
{
    None = 0,
    Spawner = 1,
    Despawner = 2,
    BackOne = 16,
    BackDouble = 32,
    WallLeft = 64,
    WallTop = 128,
    WallRight = 256,
    WallBottom = 512,
    AssistMarker = 2048,
    Ivy = 4096,
    Tnt = 8192,
    Petal = 16384,
    Water = 32768,
    FlagEnd = 65536,
}
