/*
 * Sets up, shows, retries and releases one level on the level screen. Init takes the player's
 * current level, saves a copy of it, registers the services in a context and prepares the board;
 * OnShow and OnHide then start and stop what runs while the screen is visible. RetryLevelAfterLose
 * restores the saved copy. The LevelServices live in a static value shared by the controllers of
 * the screen: Init fills it, ReleaseByContext empties it, and the static accessors read it.
 * Derived classes add their own services and decide what happens when a level ends.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Help;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Touches;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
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
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Play;

/// <summary>Owns the level that is played on the level screen, with all its services.</summary>
public abstract class LevelControllerBase : QzvComponent, IContextReleasable, IEditorModeDeterminer
{
    // The controllers of one screen share them, and only one of them has a level.
    private static readonly ProcessValue<LevelServices?> s_services = new(null, endsWithScene: true);

    /// <summary>
    /// Added in OnShow and removed in OnHide. Both walk this one list, so a new name is covered on
    /// both sides.
    /// </summary>
    private static readonly string[] s_audioContexts = [Match3ResKeys.Match3SoundsContext, Match3ResKeys.Match3VoiceoverContext];

    /// <summary>
    /// Null until TakeServices has run. Init uses this to tell whether the controller still has to
    /// collect its services, so nothing else should set it earlier.
    /// </summary>
    protected IPlayerManager? _playerManager;
    protected ILivesManager _livesManager = null!;
    protected IAccountManager _accountManager = null!;
    protected ILocationManager _locationManager = null!;
    protected IEventDispatcher _eventDispatcher = null!;
    /// <summary>
    /// Holds the level being played. Init fills it and OnShow relies on that, while a retry copes
    /// with finding it empty.
    /// </summary>
    protected LevelHolder _levelHolder = null!;
    /// <summary>
    /// Comes from the level's own context, not from the previous one, so it is unset until Init has
    /// built that context. OnShow and OnHide both need it.
    /// </summary>
    protected IMatch3SharedResourceProvider _match3SharedResourceProvider = null!;
    protected IBoostButtonsController _boostButtons = null!;
    protected GridController _gridController = null!;
    protected Match3CharacterController _characterController = null!;
    protected AwardRenderer _awardsRenderer = null!;
    protected OverlaysRenderer _overlaysRenderer = null!;
    protected BoostDescriptionPanel _boostDescriptionPanel = null!;
    protected TileMechanicHelpPanel _tileHelpPanel = null!;

    /// <summary>The level as it was loaded.</summary>
    protected ILevel _initialLevelState = null!;

    /// <summary>
    /// Set in the last line of Init, so a first Init that throws leaves it false.
    /// </summary>
    private bool _levelInitialized;

    /// <summary>
    /// Returns null while no level has its services, so that callers can ask at any time. Services,
    /// in contrast, throws in that case.
    /// </summary>
    public static GoalsSystem? GoalsSystem => s_services.Value?.GoalsSystem;

    public static HintSystem? HintSystemRef => s_services.Value?.HintSystem;

    public GameController GameController { get; private set; } = null!;

    public GoalResourcesPanel GoalPanel { get; private set; } = null!;

    /// <summary>
    /// Read from the proxy on each call, so it cannot be used before TakeServices has found the
    /// proxy. The same goes for M3Settings.
    /// </summary>
    public TilesResources TileResources => Proxy.TileResources;

    public TurnsPanelController TurnsPanel { get; private set; } = null!;

    public BackgroundImageController BackgroundImageController { get; private set; } = null!;

    public SuperBoostPanelController SuperBoostPanel { get; private set; } = null!;

    public ButlerGiftGlobeController ButlerGiftGlobe { get; private set; } = null!;

    public M3Settings M3Settings => Proxy.M3Settings;

    public abstract bool IsEditor { get; }

    /// <summary>The services of the level.</summary>
    protected IContext? Context { get; private set; }

    /// <summary>The parts of the level screen.</summary>
    protected LevelControllerReferenceProxy Proxy { get; private set; } = null!;

    /// <summary>
    /// This and the three accessors below go through Services, and so throw when no level is
    /// initialised.
    /// </summary>
    protected static TileController TileController => Services.TileController;

    protected static TileRevealer TileRevealer => Services.TileRevealer;

    protected static GoalViewHelper GoalViewHelper => Services.GoalViewHelper;

    protected static RendererContainers RendererContainers => Services.RendererContainers;

    /// <summary>
    /// For code that cannot work without a level. Code that may run after a release, such as
    /// OnHide, reads s_services.Value and tests it for null.
    /// </summary>
    private protected static LevelServices Services =>
        s_services.Value ?? throw new InvalidOperationException("No level is initialised");

    /// <summary>Creates the services of the current level and prepares it for play.</summary>
    /// <param name="previousContext">The services of the level screen.</param>
    public virtual void Init(IContext previousContext)
    {
        // The services and the screen parts are looked up on the first Init alone. Later levels on
        // the same controller keep them and replace just the level and its context.
        if (_playerManager is null)
            TakeServices(previousContext);

        ILevel level = _playerManager!.CurrentLevel!;
        _levelHolder.level = level;
        // Play changes the grid and the goals in place, so they are cloned here, before anything
        // touches them. RetryLevelAfterLose reads this copy.
        _initialLevelState = new Level
        {
            Grid = level.Grid!.Clone(),
            Goals = level.Goals.Clone(),
            TurnsLimit = level.TurnsLimit,
        };

        // Has to come before the lines below: it finds the grid controller, and it creates the
        // shared services that Services returns.
        Context = InitializeContext(previousContext);
        _match3SharedResourceProvider = Context.Resolve<IMatch3SharedResourceProvider>();
        Enabled = true;
        TileResources.RefreshForLevel(level);
        Proxy.TilesResourcesExtra.RefreshForLevel(level);
        _gridController.SetupLevel(level);
        Services.GoalsSystem.RefreshForLevel(level);
        Services.HintSystem.SetupForLevel(level);
        _boostButtons.InitButtonsForLevel(level);
        Subscribe();
        // Derived classes run their own setup here, with the board ready and the handlers
        // attached. During a first Init, IsLevelInitialized still returns false at this point.
        OnContextInitialized(previousContext, Context);
        _levelInitialized = true;
    }

    /// <summary>
    /// Tells that Init has once run to its end. It does not tell whether the services still exist,
    /// since ReleaseByContext leaves the flag as it is.
    /// </summary>
    public virtual bool IsLevelInitialized() => _levelInitialized;

    /// <summary>Whether leaving now costs the player something.</summary>
    public bool ShouldShowQuitWarning() =>
        GameController.RemainingMoves < GameController.StartingMoves || GameController.BoostersUsed;

    /// <summary>Releases all services of the level.</summary>
    public void DisposeContext() => OnDestroyed();

    /// <summary>
    /// Detaches the handlers, then drops the shared services. From here on Services throws and
    /// GoalsSystem returns null, until the next Init creates a new set. Unsubscribe uses the game
    /// controller and the dispatcher, so Init must have run before.
    /// </summary>
    public virtual void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        s_services.Value = null;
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

    /// <summary>Returns the type of the service that chooses the level's background.</summary>
    protected virtual Type GetBackgroundGetterType(IContext previousContext) => typeof(LocationBasedBackgroundImageGetter);

    /// <summary>
    /// Without shared services there is no screen context to release, and the call does nothing.
    /// </summary>
    protected virtual void ReleaseScreenContext() => s_services.Value?.ScreenContext.Releaser.ReleaseContext();

    /// <summary>
    /// Reached when the component is destroyed and also through DisposeContext, so it must bear
    /// being run twice. The first run clears Context, and the second then skips it. Context is a
    /// reference of its own, so it can still be released after s_services has been emptied.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ReleaseScreenContext();
        Context?.Releaser.ReleaseContext();
        Context = null;
    }

    /// <summary>
    /// Resolves the services of the player and finds the parts of the screen. The proxy must be on
    /// the same scene object as this controller, as TileResources and M3Settings are read through
    /// it.
    /// </summary>
    private void TakeServices(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _livesManager = context.Resolve<ILivesManager>();
        _levelHolder = context.Resolve<LevelHolder>();
        Proxy = SceneObject.Get<LevelControllerReferenceProxy>()!;
        AggregateDependencies();
    }

    /// <summary>
    /// Each lookup throws if the part is missing, so a screen with an incomplete template fails
    /// during Init and names the missing type. A part that may be absent must not be fetched this
    /// way.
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
        _boostButtons = Find<IBoostButtonsController>();
        ButlerGiftGlobe = Find<ButlerGiftGlobeController>();
    }

    /// <summary>
    /// Inactive children count too, since panels can be hidden at this moment. An interface works
    /// as the type as well as a class does.
    /// </summary>
    private T Find<T>()
        where T : class =>
        SceneObject.GetInChildren<T>(includeInactive: true)
        ?? throw new InvalidOperationException($"The level screen has no {typeof(T).Name}");

    /// <summary>
    /// Fills the screen context and registers it over the previous one. The returned context is the
    /// one inside LevelServices, so Context and ScreenContext are the same object. The grid
    /// controller is found here and not in AggregateDependencies, so it is looked up again for each
    /// level.
    /// </summary>
    private Match3LevelContext InitializeContext(IContext previousContext)
    {
        _levelHolder = previousContext.Resolve<LevelHolder>();
        _gridController = Find<GridController>();
        // Existing services are kept, for instance when another controller of the screen has
        // created them. They are replaced after ReleaseByContext has set the value to null.
        LevelServices services = s_services.Value ??= new LevelServices(SceneObject);
        Match3LevelContext context = services.ScreenContext;
        // Registered as LevelControllerBase, the type of "this" here, and not as the derived
        // class. A derived class that wants to be found under its own type has to add itself.
        context.AddServiceToRegisterOverride(this);
        AddBoth<GameController, IGameController>(context, GameController);
        context.AddServiceToRegisterOverride(services.SpawnSystem);
        // Runs before the common services are added, whereas OnInitiliazeContext runs after them.
        // A derived class can pick the hook by the order it needs.
        RegisterSpecificServices(context, previousContext);
        AddBoard(context, services);
        AddRules(context, services);
        AddPanels(context, services);
        UpdateBackgroundImageGetter(previousContext);
        context.AddServiceToRegisterOverride(BackgroundImageController);
        AddBoth<ExtraBoostersHelper, IExtraBoostersHelper>(context, services.ExtraBoostersHelper);
        AddBoth<ButlerGiftGlobeController, IButlerGiftGlobeController>(context, ButlerGiftGlobe);
        OnInitiliazeContext(context, previousContext);
        // Stays last, so that the context holds the whole set when it is registered.
        context.RegisterContextOverride(previousContext);
        return context;
    }

    /// <summary>
    /// Registers what draws the board and what reads touches on it. The renderers are attached to
    /// the scene object of the grid, but the input controller to that of the level screen.
    /// </summary>
    private void AddBoard(Match3LevelContext context, LevelServices services)
    {
        SceneObject board = _gridController.SceneObject;
        // An existing component is used again, so playing several levels on one board does not
        // pile up renderers. This instance goes in under three types: its class, IFxRenderer and
        // IPreSwapInitialtedEffectRenderer.
        FxRenderer effects = board.GetOrAdd<FxRenderer>();
        context.AddServiceToRegisterOverride(_tileHelpPanel);
        AddBoth<TilesResources, ITilesResources>(context, TileResources);
        AddBoth<TileResourceSelector, ITileResourceSelector>(context, Proxy.TilesResourcesExtra);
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
    /// Changes the getter when the wanted type differs from the current one. For example, if a
    /// LocationBasedBackgroundImageGetter is in place and is wanted again, it stays with its state;
    /// if a derived class wants another type, or none is set, a new one is made. The type returned
    /// by GetBackgroundGetterType must have a public parameterless constructor and implement
    /// IBackgroundImageGetter.
    /// </summary>
    private void UpdateBackgroundImageGetter(IContext previousContext)
    {
        Type wanted = GetBackgroundGetterType(previousContext);
        if (BackgroundImageController.BackgroundImageGetter?.GetType() != wanted)
            BackgroundImageController.BackgroundImageGetter = (IBackgroundImageGetter)Activator.CreateInstance(wanted)!;
    }

    /// <summary>
    /// Adds the objects that LevelServices owns and that act on cells, tiles and goals. Those added
    /// under one type can be asked for by that type: the cell controller, for one, goes in as
    /// ICellController and not as its class.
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
    /// Panels come from the screen and the systems from LevelServices, so AggregateDependencies
    /// must have run. The boost buttons go in as IBoostButtonsController, because that is the type
    /// of their field.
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

    /// <summary>Registers a service under both its class and the interface that some callers resolve.</summary>
    private static void AddBoth<TService, TNeeded>(Match3LevelContext context, TService service)
        where TService : class, TNeeded
        where TNeeded : class
    {
        // Two entries for one instance, so a caller gets the same object by either type. The
        // constraint on TService lets the compiler check that the class fits the interface.
        context.AddServiceToRegisterOverride(service);
        context.AddServiceToRegisterOverride<TNeeded>(service);
    }

    /// <summary>
    /// Starts what runs while the screen is visible. The level and the audio provider come from
    /// Init, so that must have run before. What is started or added here needs its counterpart in
    /// OnHide.
    /// </summary>
    public virtual void OnShow()
    {
        foreach (string name in s_audioContexts)
            AudioProxy.AddContext(_match3SharedResourceProvider.GetAudioContext(name));

        ILevel level = _levelHolder.level!;
        TileResources.CalculateCellSize(_gridController.RootBoardTransform.Size);
        SetupRendererContainers(level);
        _characterController.PrepareDeduri();
        // Left to run by itself, so the goals may appear a little after the other panels. A retry
        // awaits the same call instead, because its later steps follow on from it.
        GoalPanel.FillGoalsAsync(level).Forget();
        BackgroundImageController.Refresh();
        _boostDescriptionPanel.Preload(level);
        SuperBoostPanel.Show();
        Services.TileTickPlayer.Launch();
        Subscribe();
    }

    /// <summary>
    /// Stops and empties what OnShow started. The screen can be hidden after the level was
    /// released, so the shared services are read once and may be null, while the panels are handled
    /// regardless.
    /// </summary>
    public virtual void OnHide()
    {
        LevelServices? services = s_services.Value;
        _boostDescriptionPanel.Hide();
        services?.SimulationPlayer.Hide();
        _tileHelpPanel.HidePanelImmediate();
        GoalPanel.Clear();

        // Icons in flight have lost their goal, so stop them and their landing sounds.
        GoalIconFlyAnimator.Instance.StopRoutines();
        WaypointFlyAnimator.Instance.StopRoutines();
        foreach (string name in s_audioContexts)
        {
            // Names for which the provider has no audio context are skipped.
            if (_match3SharedResourceProvider.GetAudioContext(name) is { } settings)
                AudioProxy.RemoveContext(settings);
        }

        services?.RendererContainers.ForceReleaseAllSpawned();
        SuperBoostPanel.Hide();
        services?.TileTickPlayer.Stop();
        // Init subscribes as well as OnShow, but a hidden screen must not react to the moves or
        // the end of a level.
        Unsubscribe();
    }

    /// <summary>
    /// A hook for levels that need other containers. OnShow calls it after the cell size has been
    /// worked out.
    /// </summary>
    protected virtual void SetupRendererContainers(ILevel level) => Services.RendererContainers.SetupContainers(level);

    /// <param name="skipLevelStartNarrative">Whether the story before the level was told already.</param>
    public abstract void RunGame(bool skipLevelStartNarrative);

    /// <summary>Sets the strength of colour bombs.</summary>
    public virtual void SetSuperDiscoBallValue(float value) => M3Settings.SuperDiscoBall = value;

    /// <summary>Restores the level to its loaded state for another attempt.</summary>
    protected virtual async Task RetryLevelAfterLose()
    {
        // The level may have been taken out of the holder since Init. The error is logged and the
        // player's current level is put back, so that the retry can go on; that level must exist,
        // as it is used without a further check.
        if (_levelHolder.level is null)
        {
            QzvDebug.LogError(LogCat.Match3, "[RetryLevelAfterLose] Level has been cleared in the level holder");
            _levelHolder.level = _playerManager!.CurrentLevel;
        }

        ILevel level = _levelHolder.level!;
        // Empties the board but keeps the pools, whose objects the next attempt can use.
        _gridController.Clear(cleanupPools: false);
        await GoalPanel.FillGoalsAsync(level);
        TurnsPanel.Setup(level.TurnsLimit);

        // The saved state is cloned again, not handed over, since the next attempt changes the
        // grid and the goals. Otherwise a second retry would start from a board already played. If
        // an attempt had raised the limit from 25 to 30, the panel shows 30 above and gets 25
        // after the wait.
        level.Goals = _initialLevelState.Goals.Clone();
        level.Grid = _initialLevelState.Grid!.Clone();
        level.TurnsLimit = _initialLevelState.TurnsLimit;
        // Both resets receive the level, so they come after its goals, grid and limit have been
        // restored.
        GameController.ResetOnRetry(level);
        Services.GoalsSystem.ResetOnRetry(level);

        // The new board reports its remaining moves in the next frame. Wait for that, so that it does not count as a move.
        await Frames.Next(LifeToken);
        // Filled a second time because the first call ran before the saved goals were back in the
        // level.
        await GoalPanel.FillGoalsAsync(level);
        TurnsPanel.Setup(level.TurnsLimit);
        Services.SuperBoostSystem.ResetOnRetry(level);
        SuperBoostPanel.ResetOnRetry(level);
    }

    /// <summary>Called when the outcome is known, while the board may still be moving.</summary>
    protected abstract void OnLevelResultPredicted(LevelResultPredicted message);

    /// <summary>
    /// Called through the dispatcher, and so just while the handlers are attached.
    /// </summary>
    protected abstract void OnLevelEnded(LevelEndedEvent message);

    /// <summary>
    /// The panel may already be destroyed when a late message arrives; the message is then dropped.
    /// </summary>
    protected virtual void OnRemainingMovesChanged(RemainingMovesChanged message) =>
        TurnsPanel.OrNull()?.Setup(message.Arg0);

    /// <summary>
    /// Init and OnShow both call this for the same level. Taking the handlers off first leaves one
    /// of each, so a move is not reported twice.
    /// </summary>
    private void Subscribe()
    {
        Unsubscribe();
        GameController.InputLocked += InputLockedHandler;
        _eventDispatcher.AddListener<RemainingMovesChanged>(OnRemainingMovesChanged);
        _eventDispatcher.AddListener<LevelResultPredicted>(OnLevelResultPredicted);
        _eventDispatcher.AddListener<LevelEndedEvent>(OnLevelEnded);
    }

    /// <summary>
    /// Must list the same handlers as Subscribe. It also runs when none are attached, as on the
    /// first Init, and removing an absent handler from InputLocked does nothing.
    /// </summary>
    private void Unsubscribe()
    {
        GameController.InputLocked -= InputLockedHandler;
        _eventDispatcher.RemoveListener<RemainingMovesChanged>(OnRemainingMovesChanged);
        _eventDispatcher.RemoveListener<LevelResultPredicted>(OnLevelResultPredicted);
        _eventDispatcher.RemoveListener<LevelEndedEvent>(OnLevelEnded);
    }

    /// <summary>
    /// Keeps the boosters in step with the board: while its input is locked, the buttons are locked
    /// too, and the same event with false frees them.
    /// </summary>
    private void InputLockedHandler(bool isLocked) => _boostButtons.LockInput(isLocked);
}
