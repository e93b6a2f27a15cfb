namespace Tilewind.Match3.Render.Cells;

/// <summary>The templates that draw what is more than a picture on a cell; each bears its name.</summary>
public enum CellOverlayType
{
    None = 0,
    StandardOverlay = 2,
    WallOverlay = 3,
    DespawnerOverlay = 4,
    IvyOverlay = 5,
    TntOverlay = 6,
    InvisibleWallOverlay = 7,
    DestructibleWallsOverlay = 8,
    WaterOverlay = 9,
    FlagEndOverlay = 10,
}
