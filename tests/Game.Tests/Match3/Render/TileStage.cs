/*
 * Builds as much of a level as tile views need, so that tests can create and animate tiles without
 * any game logic. The constructor makes a board object, fills a Match3LevelContext with real
 * render services and with fakes for the rest, and then calls SetUp to create the views of the
 * grid. Tests find a view with ViewAt and let time pass through Stage. Content answers requests
 * for templates, and Places answers where cells are.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using Engine.Loop;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Match3.Render;

/// <summary>Tiles with all their layers on a board that knows no moves.</summary>
internal sealed class TileStage : IDisposable
{
    private readonly Match3LevelContext _context = new();
    private readonly MessageDispatcher _dispatcher;

    /// <summary>
    /// Without hasTemplate every template may be used. A test can pass a function that returns
    /// false for a name, and GetPrefab then gives null for it.
    /// </summary>
    public TileStage(Grid grid, Func<string, bool>? hasTemplate = null)
    {
        Grid = grid;
        _dispatcher = new MessageDispatcher();
        // Stage and Effects have initializers, which run before this body, so both can be used
        // here.
        SceneObject board = new("Board", Stage.Canvas.Transform);
        foreach (ContainerType layer in Enum.GetValues<ContainerType>())
            new SceneObject(layer.ToString(), board.Transform);

        Owner = board.Add<RoutineOwner>();
        SceneObject selector = Templates.Copy(Templates.Get("TileResourceSelector")!, board.Transform);
        SceneObject resources = Templates.Copy(Templates.Get("TilesResources")!, board.Transform);
        // One object serves as both resource services registered below, so hasTemplate holds for
        // each of them.
        var content = new Content(hasTemplate ?? (static _ => true));

        _context.AddServiceToRegister<IEventDispatcher>(_dispatcher);
        _context.AddServiceToRegister<IConfig>(new Tilewind.Config.Config());
        _context.AddServiceToRegister(new LevelHolder());
        _context.AddServiceToRegister(new GameEventMatch3ManagersCollection());
        _context.AddServiceToRegister(new SpawnerSettingsManager());
        _context.AddServiceToRegister(FakeBoard.Of<IGameEventResourceManager>());
        _context.AddServiceToRegister(FakeBoard.Of<IGameEventManager>());
        _context.AddServiceToRegister(FakeBoard.Of<IScreensBuilder>());
        _context.AddServiceToRegister(FakeBoard.Of<ICityAssetsProvider>());
        _context.AddServiceToRegister(FakeBoard.Of<IOverlaysRenderer>());
        // Calls to this fake are written to Effects, where a test can read them.
        _context.AddServiceToRegister(FakeBoard.Of<IFxRenderer>(Effects));
        _context.AddServiceToRegister(FakeBoard.Of<IGameController>());
        _context.AddServiceToRegister(FakeBoard.Of<IVibrationsWrapper>());
        _context.AddServiceToRegister(Places.Of(board.Transform));
        _context.AddServiceToRegister<IMatch3SharedResourceProvider>(content);
        _context.AddServiceToRegister<IMatch3ResourceHelper>(content);
        _context.AddServiceToRegister<ICoroutineExecutor>(Owner);
        _context.AddServiceToRegister(new M3Settings());
        _context.AddServiceToRegister(resources.Get<TilesResources>()!);
        _context.AddServiceToRegister(selector.Get<TileResourceSelector>()!);
        _context.AddServiceToRegister(new RendererContainers());
        _context.AddServiceToRegister(new TileController());
        // Services are resolved only after this call, so whatever SetUp needs must be added above
        // it.
        _context.RegisterContext(previousContext: null);
        // The cell size has to be known before SetUp creates views.
        Get<TilesResources>().CalculateCellSize(new Vector2(900, 1100));
        SetUp();

        // There are no configuration tables here, and not every template is built.
        Stage.ForgetErrors();
    }

    public TestStage Stage { get; } = new();

    public Grid Grid { get; }

    /// <summary>The effects that were requested.</summary>
    public List<string> Effects { get; } = [];

    public TileController Tiles => Get<TileController>();

    private RoutineOwner Owner { get; }

    public T Get<T>()
        where T : class =>
        _context.Resolve<T>();

    /// <summary>Begins a level on the board.</summary>
    public void SetUp()
    {
        var level = new PlainLevel { Grid = Grid };
        Get<TileResourceSelector>().RefreshForLevel(level);
        Get<RendererContainers>().SetupContainers(level);
        Tiles.CreateTileViewsInstant(Grid);
    }

    /// <summary>
    /// Needs a cell with a tile at this place. An empty cell or one outside the grid ends in a
    /// NullReferenceException.
    /// </summary>
    public TileView ViewAt(int x, int y) => (TileView)Tiles.GetExistingTileView(Grid.GetCell(new Coords(x, y))!.Tile!.Id)!;

    public void Dispose()
    {
        _dispatcher.Dispose();
        Stage.Dispose();
    }

    /// <summary>
    /// Lets game code that asks for an ICoroutineExecutor run its routines on the board object, so
    /// they go on as the stage is stepped.
    /// </summary>
    private sealed class RoutineOwner : Component, ICoroutineExecutor
    {
        public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

        public void StopCoroutine(Routine? routine) => StopRoutine(routine);
    }

    /// <summary>Knows every template of the game.</summary>
    private sealed class Content(Func<string, bool> hasTemplate) : IMatch3SharedResourceProvider, IMatch3ResourceHelper
    {
        /// <summary>
        /// Looks in the folder of the tile layers first and then among the animals. A name found in
        /// neither gives null.
        /// </summary>
        public SceneObject? GetPrefab(string name) => hasTemplate(name)
            ? Templates.Get(TileLayerStateExtensions.PrefabFolder + name) ?? Templates.Get("Animals/" + name)
            : null;

        public Engine.Drawing.Sprite? GetSprite(string name) => null;

        public Tilewind.App.Audio.AudioContextSettings? GetAudioContext(string name) => null;

        public List<FxType> GetUsedFxTypes(ILevel level, IConfig config, SpawnerSettings[]? globalSpawners) => [];

        /// <summary>
        /// Lists every layer state whatever the level contains, so a test can put any tile on its
        /// grid.
        /// </summary>
        public List<TileResourceInfo> GetTileResourceInfos(ILevel level, SpawnerSettings[]? globalSpawners) =>
            [.. TileLayerStateExtensions.All.Select(static state => new TileResourceInfo(state))];
    }

    /// <summary>A board that only knows where its cells are.</summary>
    private class Places : DispatchProxy
    {
        /// <summary>
        /// Set after creation, because DispatchProxy creates the object itself through a
        /// constructor without parameters.
        /// </summary>
        private Transform? _board;

        public static IGridController Of(Transform board)
        {
            IGridController places = Create<IGridController, Places>();
            ((Places)places)._board = board;
            return places;
        }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            // Any method that turns one place into a Vector2 uses 100 units per cell: the cell (2,
            // 1) gives (200, 100), and the point (0, 4.5) gives (0, 450).
            if (targetMethod!.ReturnType == typeof(Vector2) && args is [var place])
                return (place is Coords coords ? coords.ToEngineVector2() : (Vector2)place!) * 100;

            Type type = targetMethod.ReturnType;
            if (type == typeof(Transform))
                return _board;

            // Everything else does nothing and returns the default of its type, such as false for
            // bool. Void is left out because it is a value type of which no instance can be
            // created.
            return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
        }
    }
}
