/*
 * Builds the service context of a level and takes it down again. TakeServices resolves the
 * player's services and finds the parts of the screen; InitializeContext then adds these parts,
 * and the objects held by the shared LevelServices, to the screen context. The context is
 * registered over the previous one as the last step, so whatever a level adds must be added before
 * that. OnDestroyed releases the screen context and then Context.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Debug.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Help;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Lives;
using Tilewind.Player;

namespace Tilewind.Levels.Play;

// The services of a level. Each is there under all names by which the board and the panels ask for it.
public abstract partial class LevelControllerBase
{
    /// <summary>Takes what the template of the screen holds for the controller.</summary>
    protected virtual void AggregateProxyDependencies()
    {
        // The proxy sits on the same scene object as the controller. AddBoard later registers what
        // is taken here, so this has to run before InitializeContext.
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

    /// <summary>What says which background belongs to the level.</summary>
    protected virtual Type GetBackgroundGetterType(IContext previousContext) => typeof(LocationBasedBackgroundImageGetter);

    /// <summary>
    /// Does nothing when the shared services are already gone, so it can be called before a level
    /// was set up or after it was released.
    /// </summary>
    protected virtual void ReleaseScreenContext() => s_services.Value?.ScreenContext.Releaser.ReleaseContext();

    /// <summary>
    /// DisposeContext calls this too, so it can run more than once. Context is cleared at the end,
    /// and a second run then skips its release.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseScreenContext();
        Context?.Releaser.ReleaseContext();
        Context = null;
    }

    /// <summary>
    /// Must run before InitializeContext, which registers the panels and resources that are
    /// gathered here.
    /// </summary>
    private void TakeServices(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _livesManager = context.Resolve<ILivesManager>();
        _levelHolder = context.Resolve<LevelHolder>();
        AggregateProxyDependencies();
        AggregateDependencies();
    }

    /// <summary>
    /// Looks up the parts once and keeps them in fields. A missing part throws here, with its type
    /// in the message, and does not surface later as a null in the middle of a level.
    /// </summary>
    private void AggregateDependencies()
    {
        GameController = Find<GameController>();
        GoalPanel = Find<GoalResourcesPanel>();
        TurnsPanel = Find<TurnsPanelController>();
        BackgroundImageController = Find<BackgroundImageController>();
        _characterController = Find<Match3CharacterController>();
        _awardsRenderer = Find<AwardRenderer>();
        _overlaysRenderer = Find<OverlaysRenderer>();
        _boostDescriptionPanel = Find<BoostDescriptionPanel>();
        SuperBoostPanel = Find<SuperBoostPanelController>();
        _tileHelpPanel = Find<TileMechanicHelpPanel>();
        _assistValuesPanelController = Find<AssistValuesPanelController>();
        _boostButtons = Find<IBoostButtonsController>();
        ButlerGiftGlobe = Find<ButlerGiftGlobeController>();
    }

    /// <summary>
    /// Searches inactive children as well, because panels may be hidden when the level is set up.
    /// The type can be a class or an interface, as with IBoostButtonsController.
    /// </summary>
    private T Find<T>()
        where T : class =>
        SceneObject.GetInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The level screen has no {typeof(T).Name}");

    /// <summary>
    /// Fills the screen context in a fixed order: the controller, the services of this kind of
    /// level, then the board, the rules and the panels. It returns the same object as
    /// LevelServices.ScreenContext, so releasing one releases the other.
    /// </summary>
    private Match3LevelContext InitializeContext(IContext previousContext)
    {
        _levelHolder = previousContext.Resolve<LevelHolder>();
        _gridController = Find<GridController>();
        // The services are created when there are none yet; otherwise the existing ones are used
        // again. A new set therefore needs s_services to be emptied first.
        LevelServices services = s_services.Value ??= new LevelServices(SceneObject);
        Match3LevelContext context = services.ScreenContext;
        // The type argument is inferred as LevelControllerBase, even when the object is of a
        // derived class.
        context.AddServiceToRegisterOverride(this);
        AddBoth<GameController, IGameController>(context, GameController);
        context.AddServiceToRegisterOverride(services.SpawnSystem);
        RegisterSpecificServices(context, previousContext);
        AddBoard(context, services);
        AddRules(context, services);
        AddPanels(context, services);
        UpdateBackgroundImageGetter(previousContext);
        context.AddServiceToRegisterOverride(BackgroundImageController);
        context.AddServiceToRegisterOverride(_assistValuesPanelController);
        AddBoth<ExtraBoostersHelper, IExtraBoostersHelper>(context, services.ExtraBoostersHelper);
        AddBoth<ButlerGiftGlobeController, IButlerGiftGlobeController>(context, ButlerGiftGlobe);
        // The last point at which a derived class can add services before the registration below.
        OnInitiliazeContext(context, previousContext);
        context.RegisterContextOverride(previousContext);
        return context;
    }

    /// <summary>
    /// Registers what draws the board and takes its input. The grid controller must have been found
    /// already, as the renderers are attached to its scene object.
    /// </summary>
    private void AddBoard(Match3LevelContext context, LevelServices services)
    {
        SceneObject board = _gridController.SceneObject;
        // GetOrAdd uses the component that is already on the board, so setting up another level on
        // it does not add a second one. The one renderer is registered below under its class and
        // two interfaces.
        FxRenderer effects = board.GetOrAdd<FxRenderer>();
        context.AddServiceToRegisterOverride(_tileHelpPanel);
        AddBoth<TilesResources, ITilesResources>(context, TileResources);
        AddBoth<TileResourceSelector, ITileResourceSelector>(context, _tilesResourcesExtra);
        context.AddServiceToRegisterOverride(M3Settings);
        context.AddServiceToRegisterOverride<IM3CharacterAnimator>(_characterController);
        context.AddServiceToRegisterOverride<IInputController>(SceneObject.GetOrAdd<BoardTouchInputController>());
        context.AddServiceToRegisterOverride(services.RendererContainers);
        context.AddServiceToRegisterOverride<IGridController>(_gridController);
        context.AddServiceToRegisterOverride<IGridoverlayContainer>(_gridController);
        context.AddServiceToRegisterOverride(effects);
        context.AddServiceToRegisterOverride<IFxRenderer>(effects);
        context.AddServiceToRegisterOverride<IPreSwapInitialtedEffectRenderer>(effects);
        context.AddServiceToRegisterOverride(board.GetOrAdd<CollectedEventTilesRenderer>());
    }

    /// <summary>
    /// Keeps the current getter if its type is exactly the wanted one, and with it whatever it
    /// holds. With no getter yet, the left side is null, which differs from the wanted type, so one
    /// is created. The wanted type needs a public parameterless constructor and must implement
    /// IBackgroundImageGetter, or the creation or the cast throws.
    /// </summary>
    private void UpdateBackgroundImageGetter(IContext previousContext)
    {
        Type wanted = GetBackgroundGetterType(previousContext);
        if (BackgroundImageController.BackgroundImageGetter?.GetType() != wanted)
            BackgroundImageController.BackgroundImageGetter = (IBackgroundImageGetter)Activator.CreateInstance(wanted)!;
    }

    /// <summary>
    /// Takes everything from LevelServices and nothing from the screen, which is why it can be
    /// static. The cell controller is added under its interface alone, unlike the tile controller,
    /// which goes in under its class as well.
    /// </summary>
    private static void AddRules(Match3LevelContext context, LevelServices services)
    {
        context.AddServiceToRegisterOverride<ICellController>(services.CellController);
        AddBoth<TileController, ITileController>(context, services.TileController);
        AddBoth<TileRevealer, ITileRevealer>(context, services.TileRevealer);
        context.AddServiceToRegisterOverride(services.GoalsSystem);
        context.AddServiceToRegisterOverride(services.GoalViewHelper);
        context.AddServiceToRegisterOverride(services.SimulationPlayer);
        AddBoth<TileTickPlayer, ITileTickPlayer>(context, services.TileTickPlayer);
    }

    /// <summary>
    /// Mixes panels found on the screen with systems from LevelServices. The field _boostButtons is
    /// typed as an interface, so the plain call registers IBoostButtonsController although no type
    /// is named.
    /// </summary>
    private void AddPanels(Match3LevelContext context, LevelServices services)
    {
        AddBoth<OverlaysRenderer, IOverlaysRenderer>(context, _overlaysRenderer);
        AddBoth<TurnsPanelController, ITurnsPanelController>(context, TurnsPanel);
        AddBoth<GoalResourcesPanel, IGoalResourcesPanel>(context, GoalPanel);
        context.AddServiceToRegisterOverride<IPerimeterRenderer>(services.PerimeterRenderer);
        context.AddServiceToRegisterOverride<IHintPerimeterRenderer>(services.HintPerimeterRenderer);
        context.AddServiceToRegisterOverride(services.HintSystem);
        context.AddServiceToRegisterOverride(services.HighlightSystem);
        context.AddServiceToRegisterOverride(services.SuperBoostSystem);
        AddBoth<AwardRenderer, IAwardRenderer>(context, _awardsRenderer);
        AddBoth<Match3SpecialVoiceoversPlayer, IMatch3SpecialVoiceoversPlayer>(context, services.SpecialVoiceoversPlayer);
        context.AddServiceToRegisterOverride<IBoostDescriptionPanel>(_boostDescriptionPanel);
        context.AddServiceToRegisterOverride(_boostButtons);
        AddBoth<SuperBoostPanelController, ISuperBoostPanelController>(context, SuperBoostPanel);
        context.AddServiceToRegisterOverride<IAutoBoostInputFactory>(services.AutoBoosterInputFactory);
    }

    /// <summary>Some ask for the class, others for what they need of it.</summary>
    private static void AddBoth<TService, TNeeded>(Match3LevelContext context, TService service)
        where TService : class, TNeeded
        where TNeeded : class
    {
        // The first call infers TService and the second names TNeeded, so both lead to the same
        // instance. The constraints make the compiler refuse a class that does not implement the
        // interface.
        context.AddServiceToRegisterOverride(service);
        context.AddServiceToRegisterOverride<TNeeded>(service);
    }
}
