using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Player;

namespace Tilewind.DevTools.Boards;

/// <summary>One level's board with all its rules and views, and nothing of the game around it.</summary>
public sealed class BoardStage
{
    private readonly Match3LevelContext _context;
    private readonly PossibleMoveSet _moves = new();

    /// <param name="level">The level to play.</param>
    /// <param name="parent">Gives the board its room.</param>
    /// <param name="config">The game's configuration.</param>
    /// <param name="spawners">The spawners that all levels share.</param>
    /// <param name="effects">Shows the effects over the board; null for the game's own.</param>
    /// <param name="boosterBar">Says which booster waits for a cell; null for none.</param>
    /// <param name="player">Provides the player; null for one who owns nothing.</param>
    /// <param name="resources">Gives the board its art; null for everything that was ever drawn.</param>
    /// <param name="header">Holds what shows the moves, the goals, the character and the super boost; null for none.</param>
    /// <param name="editorMode">Whether everything there is may be put on the board, whatever its level needs.</param>
    public BoardStage(
        ILevel level,
        Transform parent,
        IConfig? config = null,
        SpawnerSettingsManager? spawners = null,
        IFxRenderer? effects = null,
        IBoostButtonsController? boosterBar = null,
        IPlayerManager? player = null,
        IMatch3SharedResourceProvider? resources = null,
        SceneObject? header = null,
        bool editorMode = false)
    {
        SceneObject board = Templates.Copy(Templates.Get(LevelBoardTemplate.Name)!, parent);
        _context = StageServices.MakeContext(
            board,
            level,
            config ?? new Config.Config(),
            spawners ?? new SpawnerSettingsManager(),
            effects,
            boosterBar,
            player,
            resources ?? new StageResources(),
            header,
            editorMode);
        GameController = _context.Resolve<GameController>();
        Player = _context.Resolve<Match3SimulationPlayer>();
        var grid = (GridController)_context.Resolve<IGridController>();
        grid.SetupLevel(level);
        _context.Resolve<TilesResources>().CalculateCellSize(grid.RootBoardTransform.Size);
        _context.Resolve<TileResourceSelector>().RefreshForLevel(level);
        _context.Resolve<GoalsSystem>().RefreshForLevel(level);
        _context.Resolve<RendererContainers>().SetupContainers(level);
        _context.Resolve<TileTickPlayer>().Launch();
    }

    public GameController GameController { get; }

    public Match3SimulationPlayer Player { get; }

    /// <summary>The context, for parts of the level screen that a test adds.</summary>
    public IContext Context => _context;

    public T Get<T>() => _context.Resolve<T>();

    /// <summary>Plays any move that the board allows; false when there is none or another one still plays.</summary>
    public bool PlayAnyMove(Random random)
    {
        if (GameController.IsInputLocked)
            return false;

        _moves.Clear();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(GameController.Grid!, _moves);
        if (_moves.Count == 0)
            return false;

        Play(_moves[random.Next(_moves.Count)].ToPlayerInput());
        return true;
    }

    /// <summary>Puts another tile on a cell.</summary>
    public void Place(Coords coords, TileAsset asset)
    {
        Grid grid = GameController.Grid!;
        Cell cell = grid.GetCell(coords)!;
        cell.Tile = TileFactory.CreateTile(grid.TilesSpawnedCount++, asset, TileOrigin.Default, TileKinds.None, []);
        var tiles = Get<TileController>();
        tiles.DestroyMissedTiles(grid);
        tiles.GetOrCreateTileView(cell.Tile, cell)!.TileMotionController.SetPosAndFreeze(coords.ToEngineVector2());
    }

    /// <summary>The middle of a cell, in pixels of the screen. A fraction leads to a place between cells.</summary>
    public Vector2 ToScreen(Vector2 cell)
    {
        IGridController grid = Get<IGridController>();
        var place = (UiRect)grid.Transform;
        return place.ToScreen(place.Rect.Min + grid.ToLocalPosition(cell));
    }

    public void Play(IPlayerInput input) => GameController.PlayerInputAsync(input).Forget();

    public void Close()
    {
        Player.Hide();
        _context.Resolve<TileTickPlayer>().Stop();
        var messages = _context.Resolve<IEventDispatcher>() as IDisposable;
        _context.Releaser.ReleaseContext();
        messages?.Dispose();
    }
}
