/*
 * Builds the scene object whose TilesResources component knows how tiles, colour crates and cell
 * layers look. Build fetches the prefabs from their templates and turns the two tables into view
 * data. The colour table feeds both MakeTile and MakeCrate, so one row keeps a tile and the crate
 * of its colour in step. TilesResources puts the tile and cell data into dictionaries when its
 * context initialises it, so the arrays have to be filled by then.
 */
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Resources;

[Template(Name)]
internal static class TilesResourcesTemplate
{
    public const string Name = "TilesResources";

    /// <summary>
    /// Color and Explosion are RGB hex strings for Tint.Parse. MakeTile leaves Explosion unused,
    /// and MakeCrate leaves Picture unused. The White row doubles as the fallback of
    /// TilesResources.GetKindData, so removing it would leave unknown colours without data.
    /// </summary>
    private static readonly (TileKinds Kind, string Picture, string Color, string Explosion)[] s_colors =
    [
        (TileKinds.Green, "piece_green", "46d032", "c0f85e"),
        (TileKinds.Yellow, "piece_yellow", "ffd21c", "fff27a"),
        (TileKinds.Blue, "piece_blue", "2296f8", "7adcff"),
        (TileKinds.Red, "piece_red", "f9303e", "ff8f78"),
        (TileKinds.Purple, "piece_purple", "b44cf4", "eaa6ff"),
        (TileKinds.Orange, "piece_orange", "ff8e14", "ffcc6a"),
        (TileKinds.White, "piece_white", "cfc4ee", "ffffff"),
    ];

    // The sprite of each cell layer, and its order above the floor.
    private static readonly (CellLayerState State, string Picture, int Order)[] s_cells =
    [
        (CellLayerState.None, "floor_a", 0),
        (CellLayerState.BackOne, "grass_1", 2),
        (CellLayerState.BackDouble, "grass_2", 2),
        (CellLayerState.Petal, "petals", 2),
        (CellLayerState.WallLeft, "", 130),
        (CellLayerState.WallTop, "", 130),
        (CellLayerState.WallRight, "", 130),
        (CellLayerState.WallBottom, "", 130),
        (CellLayerState.Despawner, "", 3),
        (CellLayerState.Ivy, "", 126),
        (CellLayerState.Tnt, "", 128),
        (CellLayerState.Water, "", 1),
        (CellLayerState.FlagEnd, "", 4),
    ];

    /// <summary>The pieces by their colour.</summary>
    public static TileViewData[] Colors => [.. s_colors.Select(MakeTile)];

    /// <summary>
    /// Fields that are not set here, such as the column and row counts, keep the defaults of
    /// TilesResources.
    /// </summary>
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        root.Add<TilesResources>(static resources =>
        {
            resources._tileContainerPrefab = Templates.Get(TileContainerTemplate.Name);
            resources._cellPrefab = Templates.Get(BoardCellTemplate.Name);
            resources._cellImagePrefab = Templates.Get(BoardCellImageTemplate.Name);
            resources._edgePrefab = Templates.Get(BoardEdgeTemplate.Name);
            resources._glassImagePrefab = Templates.Get(BoardGlassTemplate.Name);
            resources._tileViewData = Colors;
            resources._colorCrateSprites = [.. s_colors.Select(MakeCrate)];
            // Each state should have one row only, because TilesResources indexes these by state
            // and a later row would replace an earlier one.
            resources._cellData =
                [.. s_cells.Select(static cell => new CellViewData(cell.State, TileArt.Picture(cell.Picture), cell.Order))];
        });
        return root;
    }

    private static TileViewData MakeTile((TileKinds Kind, string Picture, string Color, string Explosion) color) => new()
    {
        TileKinds = color.Kind,
        Sprite = TileArt.Picture(color.Picture),
        Color = Tint.Parse(color.Color),
    };

    private static ColorCrateViewData MakeCrate((TileKinds Kind, string Picture, string Color, string Explosion) color) => new()
    {
        Kind = color.Kind,
        Color = Tint.Parse(color.Color),
        ExplosionColor = Tint.Parse(color.Explosion),
    };
}
