using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Player;

namespace Tilewind.Levels.Play;

// The services of a level. Each is there under all names by which the board and the panels ask for it.
public abstract partial class LevelControllerBase
{
    /// <summary>Takes what the template of the screen holds for the controller.</summary>
    protected virtual void AggregateProxyDependencies()
    {
        LevelControllerReferenceProxy proxy = SceneObject.Get<LevelControllerReferenceProxy>()!;
        TileResources = proxy.TileResources;
        _tilesResourcesExtra = proxy.TilesResourcesExtra;
        M3Settings = proxy.M3Settings;
    }

    /// <summary>Adds the services that only this kind of level has.</summary>
    protected abstract void RegisterSpecificServices(Match3LevelContext context, IContext previousContext);

    /// <summary>Runs before the services are initialised.</summary>
    protected virtual void OnInitiliazeContext(Match3LevelContext context, IContext previousContext)
    {
    }

    /// <summary>Runs when the level is set up.</summary>
    protected virtual void OnContextInitialized(IContext previousContext, IContext context)
    {
    }

    protected virtual void ReleaseScreenContext() => s_services.Value?.ScreenContext.Releaser.ReleaseContext();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseScreenContext();
        Context?.Releaser.ReleaseContext();
        Context = null;
    }

    private void TakeServices(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _levelHolder = context.Resolve<LevelHolder>();
        AggregateProxyDependencies();
        AggregateDependencies();
    }

    private void AggregateDependencies()
    {
        GameController = Find<GameController>();
        GoalPanel = Find<GoalResourcesPanel>();
        TurnsPanel = Find<TurnsPanelController>();
        _characterController = Find<Match3CharacterController>();
        _awardsRenderer = Find<AwardRenderer>();
        _overlaysRenderer = Find<OverlaysRenderer>();
        _boostButtons = Find<IBoostButtonsController>();
    }

    private T Find<T>()
        where T : class =>
        SceneObject.GetInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The level screen has no {typeof(T).Name}");

    private Match3LevelContext InitializeContext(IContext previousContext)
    {
        _levelHolder = previousContext.Resolve<LevelHolder>();
        _gridController = Find<GridController>();
        LevelServices services = s_services.Value ??= new LevelServices(SceneObject);
        Match3LevelContext context = services.ScreenContext;
        context.AddServiceToRegisterOverride(this);
        context.AddServiceToRegisterOverride(GameController);
        context.AddServiceToRegisterOverride<IGameController>(GameController);
        context.AddServiceToRegisterOverride(services.SpawnSystem);
        RegisterSpecificServices(context, previousContext);
        AddBoard(context, services);
        AddRules(context, services);
        AddPanels(context, services);
        OnInitiliazeContext(context, previousContext);
        context.RegisterContextOverride(previousContext);
        return context;
    }

    private void AddBoard(Match3LevelContext context, LevelServices services)
    {
        SceneObject board = _gridController.SceneObject;
        FxRenderer effects = board.GetOrAdd<FxRenderer>();
        context.AddServiceToRegisterOverride(TileResources);
        context.AddServiceToRegisterOverride<ITilesResources>(TileResources);
        context.AddServiceToRegisterOverride(_tilesResourcesExtra);
        context.AddServiceToRegisterOverride<ITileResourceSelector>(_tilesResourcesExtra);
        context.AddServiceToRegisterOverride(M3Settings);
        context.AddServiceToRegisterOverride<IM3CharacterAnimator>(_characterController);
        context.AddServiceToRegisterOverride<IInputController>(SceneObject.GetOrAdd<BoardTouchInputController>());
        context.AddServiceToRegisterOverride(services.RendererContainers);
        context.AddServiceToRegisterOverride<IGridController>(_gridController);
        context.AddServiceToRegisterOverride<IGridoverlayContainer>(_gridController);
        context.AddServiceToRegisterOverride(effects);
        context.AddServiceToRegisterOverride<IFxRenderer>(effects);
        context.AddServiceToRegisterOverride<IPreSwapInitialtedEffectRenderer>(effects);
    }

    private static void AddRules(Match3LevelContext context, LevelServices services)
    {
        context.AddServiceToRegisterOverride<ICellController>(services.CellController);
        context.AddServiceToRegisterOverride(services.TileController);
        context.AddServiceToRegisterOverride<ITileController>(services.TileController);
        context.AddServiceToRegisterOverride(services.TileRevealer);
        context.AddServiceToRegisterOverride<ITileRevealer>(services.TileRevealer);
        context.AddServiceToRegisterOverride(services.GoalsSystem);
        context.AddServiceToRegisterOverride(services.GoalViewHelper);
        context.AddServiceToRegisterOverride(services.SimulationPlayer);
        context.AddServiceToRegisterOverride(services.TileTickPlayer);
        context.AddServiceToRegisterOverride<ITileTickPlayer>(services.TileTickPlayer);
    }

    private void AddPanels(Match3LevelContext context, LevelServices services)
    {
        context.AddServiceToRegisterOverride<IOverlaysRenderer>(_overlaysRenderer);
        context.AddServiceToRegisterOverride<ITurnsPanelController>(TurnsPanel);
        context.AddServiceToRegisterOverride<IGoalResourcesPanel>(GoalPanel);
        context.AddServiceToRegisterOverride<IPerimeterRenderer>(services.PerimeterRenderer);
        context.AddServiceToRegisterOverride<IHintPerimeterRenderer>(services.HintPerimeterRenderer);
        context.AddServiceToRegisterOverride(services.HintSystem);
        context.AddServiceToRegisterOverride(services.HighlightSystem);
        context.AddServiceToRegisterOverride(services.SuperBoostSystem);
        context.AddServiceToRegisterOverride<IAwardRenderer>(_awardsRenderer);
        context.AddServiceToRegisterOverride<IMatch3SpecialVoiceoversPlayer>(services.SpecialVoiceoversPlayer);
        context.AddServiceToRegisterOverride(_boostButtons);
        context.AddServiceToRegisterOverride<IAutoBoostInputFactory>(services.AutoBoosterInputFactory);
        context.AddServiceToRegisterOverride<IExtraBoostersHelper>(services.ExtraBoostersHelper);
    }
}
