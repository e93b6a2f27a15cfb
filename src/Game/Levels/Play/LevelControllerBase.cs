using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Debug.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Help;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Overlays;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Lives;
using Tilewind.Player;

namespace Tilewind.Levels.Play;

/// <summary>Owns the level that is played on the level screen, with all its services.</summary>
public abstract partial class LevelControllerBase : QzvComponent, IContextReleasable, IEditorModeDeterminer
{
    // The controllers of one screen share them, and only one of them has a level.
    private static readonly ProcessValue<LevelServices?> s_services = new(null, endsWithScene: true);

    protected IPlayerManager? _playerManager;
    protected ILivesManager _livesManager = null!;
    protected IAccountManager _accountManager = null!;
    protected ILocationManager _locationManager = null!;
    protected IEventDispatcher _eventDispatcher = null!;
    protected LevelHolder _levelHolder = null!;
    protected IMatch3SharedResourceProvider _match3SharedResourceProvider = null!;
    protected IBoostButtonsController _boostButtons = null!;
    protected GridController _gridController = null!;
    protected Match3CharacterController _characterController = null!;
    protected AwardRenderer _awardsRenderer = null!;
    protected OverlaysRenderer _overlaysRenderer = null!;
    protected BoostDescriptionPanel _boostDescriptionPanel = null!;
    protected TileMechanicHelpPanel _tileHelpPanel = null!;
    protected AssistValuesPanelController _assistValuesPanelController = null!;
    protected TileResourceSelector _tilesResourcesExtra = null!;

    /// <summary>The level as it was loaded.</summary>
    protected ILevel _initialLevelState = null!;

    /// <summary>The moves that the level started with.</summary>
    protected int _startingMoves;

    /// <summary>The moves that are left, as last told.</summary>
    protected int _currentMoves;

    private bool _levelInitialized;

    public static GoalsSystem? GoalsSystem => s_services.Value?.GoalsSystem;

    public static HintSystem? HintSystemRef => s_services.Value?.HintSystem;

    public GameController GameController { get; private set; } = null!;

    public GoalResourcesPanel GoalPanel { get; private set; } = null!;

    public TilesResources TileResources { get; private set; } = null!;

    public TurnsPanelController TurnsPanel { get; private set; } = null!;

    public BackgroundImageController BackgroundImageController { get; private set; } = null!;

    public SuperBoostPanelController SuperBoostPanel { get; private set; } = null!;

    public ButlerGiftGlobeController ButlerGiftGlobe { get; private set; } = null!;

    public M3Settings M3Settings { get; private set; } = null!;

    public abstract bool IsEditor { get; }

    /// <summary>The services of the level.</summary>
    protected IContext? Context { get; private set; }

    protected static TileController TileController => Services.TileController;

    protected static TileRevealer TileRevealer => Services.TileRevealer;

    protected static GoalViewHelper GoalViewHelper => Services.GoalViewHelper;

    protected static RendererContainers RendererContainers => Services.RendererContainers;

    private protected static LevelServices Services =>
        s_services.Value ?? throw new InvalidOperationException("No level is initialised");

    /// <summary>Prepares the level that the player plays now.</summary>
    /// <param name="previousContext">The services of the level screen.</param>
    public virtual void Init(IContext previousContext)
    {
        if (_playerManager is null)
            TakeServices(previousContext);

        ILevel level = _playerManager!.CurrentLevel!;
        _levelHolder.level = level;
        _startingMoves = _currentMoves = level.TurnsLimit;
        _initialLevelState = new Level
        {
            Grid = level.Grid!.Clone(),
            Goals = level.Goals.Clone(),
            TurnsLimit = level.TurnsLimit,
        };

        Context = InitializeContext(previousContext);
        _match3SharedResourceProvider = Context.Resolve<IMatch3SharedResourceProvider>();
        Enabled = true;
        TileResources.RefreshForLevel(level);
        _tilesResourcesExtra.RefreshForLevel(level);
        _gridController.SetupLevel(level);
        Services.GoalsSystem.RefreshForLevel(level);
        Services.HintSystem.SetupForLevel(level);
        _boostButtons.InitButtonsForLevel(level);
        Subscribe();
        OnContextInitialized(previousContext, Context);
        _levelInitialized = true;
    }

    public virtual bool IsLevelInitialized() => _levelInitialized;

    /// <summary>Whether leaving now costs the player something.</summary>
    public bool ShouldShowQuitWarning() => _currentMoves < _startingMoves || GameController.BoostersUsed;

    /// <summary>Lets go of all services of the level.</summary>
    public void DisposeContext() => OnDestroyed();

    public virtual void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        s_services.Value = null;
    }
}
