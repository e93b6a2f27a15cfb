/*
 * Builds a real match-3 board of 11 by 11 cells without a running game and lays gallery tiles on
 * it. Show prepares the board object and its layers, MakeContext registers the services that the
 * renderers resolve, and MakeLevel puts the tiles into a grid. The resources are then sized and
 * refreshed for that level, the containers are set up, and only after that come the floor and the
 * tile views. TileShow finally animates the finished tiles. The board object itself serves as
 * several of the registered services, so it must exist before the context.
 */
using System.Numerics;
using Tilewind.App;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Content.Settings;
using Tilewind.DevTools.Boards;
using Tilewind.Levels;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Gallery;

/// <summary>Every kind of tile on the floor of a board, at the size that it has in a level.</summary>
internal static class TilesPage
{
    private const int Columns = 11;
    private const int Rows = 11;
    private const float Side = 96;

    [GalleryPage("tiles")]
    public static void Build(GallerySheet sheet) => Show(sheet, GalleryTiles.Small);

    [GalleryPage("large-tiles")]
    public static void BuildLarge(GallerySheet sheet) => Show(sheet, GalleryTiles.Large);

    private static void Show(GallerySheet sheet, IEnumerable<GalleryTile> tilesToShow)
    {
        sheet.Ground("2a2f72");
        // The board is 1056 wide, which leaves 12 on either side of a width of 1080.
        SceneObject board = sheet.BoardArea((1080 - (Columns * Side)) / 2, 200, Columns * Side, Rows * Side);
        // Each layer is a child of the board named after its enum value. They are made before
        // SetupContainers runs.
        foreach (ContainerType layer in Enum.GetValues<ContainerType>())
            new SceneObject(layer.ToString(), board.Transform);

        board.Add<SheetBoard>().CellSize = new Vector2(Side);
        var context = MakeContext(sheet, board.Get<SheetBoard>()!);
        Level level = MakeLevel(tilesToShow);
        // The resources are sized and refreshed for the level before any tile view is created from
        // them.
        context.Resolve<TilesResources>().CalculateCellSize(new Vector2(Columns, Rows) * Side);
        context.Resolve<TileResourceSelector>().RefreshForLevel(level);
        var containers = context.Resolve<RendererContainers>();
        containers.SetupContainers(level);
        // FloorsContainer is read only after SetupContainers, and the floor is laid before the
        // tile views are made.
        AddFloor(containers.FloorsContainer!, level.Grid!);
        var tiles = context.Resolve<TileController>();
        tiles.CreateTileViewsInstant(level.Grid!);
        board.Add<TileShow>(show => show.Tiles = tiles);
    }

    /// <summary>Lies over the board, around its middle.</summary>
    private static Transform MakeOverlay(SheetBoard board)
    {
        SceneObject overlay = new("Overlay", board.Transform);
        ((UiRect)overlay.Transform).Fill();
        overlay.Add<UiCanvas>(static canvas =>
            (canvas.Mode, canvas.OverridesOrder, canvas.Order) = (CanvasMode.World, true, 400));
        return overlay.Transform;
    }

    /// <summary>
    /// Expects the board to have its SheetBoard already. The services are added first and
    /// RegisterContext closes the list, so a new service belongs above that call. Callers resolve
    /// from the returned context.
    /// </summary>
    internal static Match3LevelContext MakeContext(GallerySheet sheet, SheetBoard board)
    {
        // The resources and the selector are components on templates, so they are copied under the
        // sheet's root and taken from the copies.
        TilesResources resources = Templates.Copy(Templates.Get("TilesResources")!, sheet.Root.Transform).Get<TilesResources>()!;
        var selector = Templates.Copy(Templates.Get("TileResourceSelector")!, sheet.Root.Transform).Get<TileResourceSelector>()!;
        var context = new Match3LevelContext();
        context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        context.AddServiceToRegister(sheet.Config);
        context.AddServiceToRegister(new LevelHolder());
        context.AddServiceToRegister(new GameEventMatch3ManagersCollection());
        context.AddServiceToRegister(new SpawnerSettingsManager());
        context.AddServiceToRegister(StandIn.For<IGameEventResourceManager>());
        context.AddServiceToRegister(StandIn.For<IGameEventManager>());
        context.AddServiceToRegister(StandIn.For<IScreensBuilder>());
        context.AddServiceToRegister(StandIn.For<ICityAssetsProvider>());
        context.AddServiceToRegister(StandIn.For<IOverlaysRenderer>(MakeOverlay(board)));
        context.AddServiceToRegister(StandIn.For<IFxRenderer>());
        context.AddServiceToRegister(StandIn.For<IGameController>());
        context.AddServiceToRegister(StandIn.For<IVibrationsWrapper>());
        // The same board is registered under three interfaces, here and twice below, so grid
        // control, resource help and coroutines all end at one object.
        context.AddServiceToRegister<IGridController>(board);
        context.AddServiceToRegister<IMatch3SharedResourceProvider>(new StageResources());
        context.AddServiceToRegister<IMatch3ResourceHelper>(board);
        context.AddServiceToRegister<ICoroutineExecutor>(board);
        context.AddServiceToRegister(SettingsReader.Read<M3Settings>(sheet.Content, nameof(M3Settings)));
        context.AddServiceToRegister(resources);
        context.AddServiceToRegister(selector);
        context.AddServiceToRegister(new RendererContainers());
        context.AddServiceToRegister(new TileController());
        context.RegisterContext(previousContext: null);
        return context;
    }

    /// <summary>
    /// Creates all the cells first, because the second loop expects to find a cell at each arranged
    /// place.
    /// </summary>
    private static Level MakeLevel(IEnumerable<GalleryTile> tiles)
    {
        Grid grid = new(Columns, Rows, 0);
        // Cells are made from the top row down: i = 0 gives (0, 10), i = 11 gives (0, 9) and i =
        // 120 gives (10, 0).
        for (int i = 0; i < Columns * Rows; i++)
            grid.CreateCell(new Coords(i % Columns, Rows - 1 - (i / Columns)));

        int id = 0;
        foreach ((Coords place, GalleryTile tile) in GalleryTiles.Arrange(tiles, Columns, Rows))
        {
            // The id is raised before use, so the tiles are numbered from 1.
            grid.GetCell(place)!.Tile = TileFactory.CreateUnspecifiedTile(
                ++id, TileOrigin.Default, tile.Asset, tile.Mods, tile.Kind, tile.Parameters);
        }

        return new Level { Grid = grid };
    }

    private static void AddFloor(UiRect floors, Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            var floor = new SceneObject("Floor", floors).Add<WorldSprite>();
            var place = (UiRect)floor.Transform;
            place.AnchorMin = place.AnchorMax = Vector2.Zero;
            // The anchors sit at the lower left corner, and the added half moves the sprite to the
            // middle of its cell. Cell (2, 3) gives (240, 336).
            place.AnchoredPosition = (cell.Coords.ToEngineVector2() + new Vector2(0.5f)) * Side;
            floor.Size = new Vector2(Side);
            // An even sum of the coordinates takes one sprite and an odd sum the other, which
            // makes a chessboard.
            floor.Sprite = BuiltInContent.Find<Sprite>((cell.Coords.X + cell.Coords.Y) % 2 == 0 ? "floor_a" : "floor_b");
        }
    }
}
