namespace Tilewind.Match3.Render.Containers;

/// <summary>The drawing layers of the board. Each has a scene object of the same name.</summary>
public enum ContainerType
{
    Tiles = 0,
    Floors = 1,
    FloorsOverlay = 2,
    LineBreakers = 3,
    FX = 4,
    ParticleFx = 5,
    ScoreFx = 6,
    OverlayFx0 = 7,
    TilesOverlay = 8,
    OverlayFx1 = 9,
    OverlayFx2 = 10,
    CollectEventTileFx = 11,
    UnderFX = 12,
    FormingBoosts = 13,
}
