namespace Tilewind.Match3.Render.Cells;

/// <summary>The kinds of cell overlays. Each has a template of the same name.</summary>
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
