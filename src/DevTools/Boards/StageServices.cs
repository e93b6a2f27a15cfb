/*
 * Builds the Match3LevelContext that a stand-alone board runs on. MakeContext takes the grid from
 * the given board, adds components and template copies to that board, enters the services one by
 * one, and registers the context last. AddStandIns covers the game around the level, mostly with
 * StandIn proxies, and AddHeader takes panels from a header if there is one. Several objects are
 * entered under both their class and an interface, so that a request for either gets the same
 * instance.
 */
using Tilewind.App;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Content.Settings;
using Tilewind.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Touches;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Player;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;

namespace Tilewind.DevTools.Boards;

/// <summary>Puts the services of a level together as its screen does.</summary>
internal static class StageServices
{
    /// <summary>
    /// Null for effects, boosterBar, player or header is allowed and gets a replacement or a proxy
    /// below. Each call adds new components and copies to the board, so a board should go through
    /// it once.
    /// </summary>
    public static Match3LevelContext MakeContext(
        SceneObject board,
        ILevel level,
        IConfig config,
        SpawnerSettingsManager spawners,
        IFxRenderer? effects,
        IBoostButtonsController? boosterBar,
        IPlayerManager? player,
        IMatch3SharedResourceProvider resources,
        SceneObject? header,
        bool editorMode)
    {
        // The search includes inactive children, so the board may still be switched off. It must
        // contain a GridController, which AddOverlays and the FxRenderer below need.
        GridController grid = board.GetInChildren<GridController>(includeInactive: true)!;
        var controller = board.Add<GameController>();
        // The three template copies are parented to the board, so each board has its own tile
        // resources, selector and award banner.
        TilesResources tiles =
            Templates.Copy(Templates.Get(TilesResourcesTemplate.Name)!, board.Transform).Get<TilesResources>()!;
        var selector =
            Templates.Copy(Templates.Get(TileResourceSelectorTemplate.Name)!, board.Transform).Get<TileResourceSelector>()!;
        AwardRenderer awards = Templates.Copy(Templates.Get(AwardBannerTemplate.Name)!, board.Transform).Get<AwardRenderer>()!;
        var tileController = new TileController();
        var tickPlayer = new TileTickPlayer();
        var revealer = new TileRevealer();

        var context = new Match3LevelContext();
        context.AddServiceToRegister<IEventDispatcher>(new MessageDispatcher());
        context.AddServiceToRegister(config);
        context.AddServiceToRegister(new LevelHolder { level = level });
        context.AddServiceToRegister(new GameEventMatch3ManagersCollection());
        context.AddServiceToRegister(spawners);
        context.AddServiceToRegister<IUpdateDispatcher>(board.Add<UpdateDispatcher>());
        // The GameController also serves as the coroutine executor; the same object is entered
        // again below under its class and as IGameController.
        context.AddServiceToRegister<ICoroutineExecutor>(controller);
        AddStandIns(context);
        context.AddServiceToRegister(ReadSettings());
        context.AddServiceToRegister(resources);
        context.AddServiceToRegister<IMatch3ResourceHelper>(new Match3ResourceHelper(editorMode));
        context.AddServiceToRegister<GenericResourceProvider>(new StageAssets());
        context.AddServiceToRegister<IOverlaysRenderer>(AddOverlays(board, grid));
        context.AddServiceToRegister(tiles);
        context.AddServiceToRegister<ITilesResources>(tiles);
        context.AddServiceToRegister(selector);
        context.AddServiceToRegister<ITileResourceSelector>(selector);
        context.AddServiceToRegister(new GoalsSystem());
        context.AddServiceToRegister(new SuperBoostSystem());
        context.AddServiceToRegister(new M3SpawnSystem());
        context.AddServiceToRegister(new RendererContainers());
        context.AddServiceToRegister<IPerimeterRenderer>(board.GetInChildren<PerimeterRenderer>(includeInactive: true)!);
        context.AddServiceToRegister<IHintPerimeterRenderer>(board.GetInChildren<HintPerimeterRenderer>(includeInactive: true)!);
        context.AddServiceToRegister<ICellController>(new CellController());
        context.AddServiceToRegister(tileController);
        context.AddServiceToRegister<ITileController>(tileController);
        context.AddServiceToRegister<IGridController>(grid);
        FxRenderer renderer = grid.SceneObject.Add<FxRenderer>();
        context.AddServiceToRegister(renderer);
        // The type argument here is IFxRenderer. If effects were passed in, IFxRenderer leads to
        // them while FxRenderer still leads to the component added above; otherwise both are one
        // object.
        context.AddServiceToRegister(effects ?? renderer);
        context.AddServiceToRegister(tickPlayer);
        context.AddServiceToRegister<ITileTickPlayer>(tickPlayer);
        context.AddServiceToRegister(revealer);
        context.AddServiceToRegister<ITileRevealer>(revealer);
        context.AddServiceToRegister(new Match3SimulationPlayer());
        context.AddServiceToRegister(controller);
        context.AddServiceToRegister(new HighlightSystem());
        context.AddServiceToRegister(new HintSystem());
        context.AddServiceToRegister<IGameController>(controller);
        context.AddServiceToRegister<IAwardRenderer>(awards);
        context.AddServiceToRegister<IAutoBoostInputFactory>(new AutoBoosterInputFactory());
        context.AddServiceToRegister<IExtraBoostersHelper>(new ExtraBoostersHelper());
        context.AddServiceToRegister<IInputController>(board.Add<BoardTouchInputController>());
        // A proxy runs each Action argument at once, except when an event handler is removed, so
        // code that waits for a callback from the bar goes on.
        context.AddServiceToRegister(boosterBar ?? StandIn.For<IBoostButtonsController>());
        context.AddServiceToRegister(player ?? StandIn.For<IPlayerManager>());
        AddHeader(context, header);
        // Registration follows the last added service, those of AddHeader included, so a new
        // service belongs above this line.
        context.RegisterContext(previousContext: null);
        return context;
    }

    /// <summary>Titles lie over the middle of the board; effects that cover it move with it.</summary>
    private static OverlaysRenderer AddOverlays(SceneObject board, GridController grid) =>
        new SceneObject("Overlays", board.Transform, ui: true).Add<OverlaysRenderer>(overlays =>
            overlays._overlayLayers = [grid.OverlayTransform, grid.OverlayTransform, grid.OverlayTransform]);

    /// <summary>
    /// When there is no content folder, a default M3Settings is used, so the board can still be
    /// built.
    /// </summary>
    private static M3Settings ReadSettings() => BuiltInContent.Folder is { } content
        ? SettingsReader.Read<M3Settings>(content, nameof(M3Settings))
        : new M3Settings();

    /// <summary>
    /// Each ?? below has the interface as its type, so a panel from the header is entered under the
    /// same type as its proxy. A null header and a header without the panel end alike.
    /// </summary>
    private static void AddHeader(Match3LevelContext context, SceneObject? header)
    {
        context.AddServiceToRegister(new GoalViewHelper());
        context.AddServiceToRegister(header?.GetInChildren<GoalResourcesPanel>() ?? StandIn.For<IGoalResourcesPanel>());
        context.AddServiceToRegister(
            header?.GetInChildren<SuperBoostPanelController>() ?? StandIn.For<ISuperBoostPanelController>());
        context.AddServiceToRegister(header?.GetInChildren<Match3CharacterController>() ?? StandIn.For<IM3CharacterAnimator>());
        // The turns panel has no proxy: without one in the header, ITurnsPanelController is not
        // entered here.
        if (header?.GetInChildren<TurnsPanelController>() is { } moves)
            context.AddServiceToRegister<ITurnsPanelController>(moves);
    }

    /// <summary>
    /// A proxy returns a completed task for Task, else the first given answer that fits the return
    /// type, else null or the default of a value type. A bool member of ILockManager thus says
    /// false. The voice-over player and the boost progress provider are real objects.
    /// </summary>
    private static void AddStandIns(Match3LevelContext context)
    {
        context.AddServiceToRegister(StandIn.For<IAssistParamsProvider>(new AssistParams.Builder().GetResult()));
        context.AddServiceToRegister(StandIn.For<IGameEventResourceManager>());
        context.AddServiceToRegister(StandIn.For<IGameEventManager>());
        context.AddServiceToRegister(StandIn.For<ILockManager>());
        context.AddServiceToRegister(StandIn.For<ILevelsOrderingManager>());
        context.AddServiceToRegister(StandIn.For<IScreensBuilder>());
        // Members that return a SceneObject get this very template, not a copy of it.
        context.AddServiceToRegister(StandIn.For<ICityAssetsProvider>(Templates.Get(LevelCharacterTemplate.Name)!));
        context.AddServiceToRegister(StandIn.For<IVibrationsWrapper>());
        context.AddServiceToRegister<IMatch3SpecialVoiceoversPlayer>(new Match3SpecialVoiceoversPlayer());
        context.AddServiceToRegister(StandIn.For<IThemeManager>());
        context.AddServiceToRegister(StandIn.For<ILevelSkipper>());
        context.AddServiceToRegister(StandIn.For<ILevelAnalyticsReporter>());
        // The cast sets the type argument, so the object is entered as the interface and not as
        // its class.
        context.AddServiceToRegister((IMatch3BoostProgressProvider)new Match3BoostProgressProvider());
        context.AddServiceToRegister(StandIn.For<IButlerGiftGlobeController>());
        context.AddServiceToRegister(StandIn.For<IButlerGiftManager>());
        context.AddServiceToRegister(StandIn.For<ILevelRevealer>());
        context.AddServiceToRegister(StandIn.For<ITutorialPlaybackController>());
        context.AddServiceToRegister(StandIn.For<IScreensManager>());
    }
}
