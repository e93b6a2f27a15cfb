using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Comes before every level, also before another try at one that was lost.</summary>
public partial class StartLevelController : BaseModalsController<IStartLevelViewPresenter>
{
    private GoalViewHelper? _goalViewHelper;
    private GoalsSystem? _goalSystem;
    private ILevel? _level;
    private Action? _retryCallback;
    private Action? _exitCallback;
    private ILivesManager _livesManager = null!;
    private ILockManager _lockManager = null!;
    private IBoosterManager _boosterManager = null!;
    private ILocationManager _locationManager = null!;
    private IPlayerManager _playerManager = null!;
    private VideoAdManager _videoAdManager = null!;
    private IEventDispatcher _eventDispatcher = null!;

    // The one that is listened to; a game that is loaded anew brings another one.
    private IInventory? _inventory;

    /// <summary>Play was accepted since the modal was last shown.</summary>
    private bool _goButtonClicked;

    /// <summary>Whether the level has been asked for since the last first start was set up.</summary>
    public bool IsStartLevelRequested { get; protected set; }

    protected string LevelUid { get; set; } = "";

    protected bool IsRetry { get; set; }

    protected IConfig Config { get; private set; } = null!;

    protected LevelStarter LevelStarter { get; set; } = null!;

    /// <summary>How often the player has tried the stage that comes next.</summary>
    public static int GetTriesCount(LevelState levelState) =>
        levelState.TriesCount?.ElementAtOrDefault(levelState.Stage) ?? 0;

    /// <summary>Offers the level for the first time.</summary>
    public void SetupAsStartLevel(string levelUid)
    {
        LevelUid = levelUid;
        IsStartLevelRequested = false;
        IsRetry = false;
    }

    /// <summary>Offers a lost level again.</summary>
    /// <param name="retryCallback">Plays the level again.</param>
    /// <param name="exitCallback">Leaves the level.</param>
    public void SetupAsRetryLevel(
        GoalViewHelper goalViewHelper, GoalsSystem goalSystem, ILevel level, Action retryCallback, Action exitCallback)
    {
        LevelUid = level.Config.Uid;
        _goalViewHelper = goalViewHelper;
        _goalSystem = goalSystem;
        _level = level;
        _retryCallback = retryCallback;
        _exitCallback = exitCallback;
        IsRetry = true;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        _retryCallback = null;
        _exitCallback = null;
    }

    protected virtual LevelState? GetLevelState() => _locationManager.MainProgressionLocation.GetLevelState(LevelUid);

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        Config = context.Resolve<IConfig>();
        LevelStarter = context.Resolve<LevelStarter>();
        _livesManager = context.Resolve<ILivesManager>();
        _lockManager = context.Resolve<ILockManager>();
        _boosterManager = context.Resolve<IBoosterManager>();
        _locationManager = context.Resolve<ILocationManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        _goButtonClicked = false;
        SetupViewAsync().Forget();
        Subscribe();
        LevelStarter.PreloadLevel(LevelUid);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        SetVisibleLivesWidget(false);
    }

    protected override void OnCloseButtonClicked()
    {
        if (IsRetry)
            _exitCallback?.Invoke();

        base.OnCloseButtonClicked();
    }

    private void Subscribe()
    {
        Unsubscribe();
        View!.PlayButtonClicked += PlayButtonHandler;
        View.BoosterAdButtonClicked += AdButtonHandler;
        View.PurchaseBoosterClicked += PurchaseBooster;
        _inventory = _playerManager.PlayerInventory!;
        _inventory.OnEquippedAutoBoosterEvent += OnBoosterChanged;
        _boosterManager.InfiniteBoosterStateChangeEvent += OnBoosterChanged;
    }

    private void Unsubscribe()
    {
        if (View is not null)
        {
            View.PlayButtonClicked -= PlayButtonHandler;
            View.BoosterAdButtonClicked -= AdButtonHandler;
            View.PurchaseBoosterClicked -= PurchaseBooster;
        }

        if (_inventory is not null)
            _inventory.OnEquippedAutoBoosterEvent -= OnBoosterChanged;

        if (_boosterManager is not null)
            _boosterManager.InfiniteBoosterStateChangeEvent -= OnBoosterChanged;
    }

    private void OnBoosterChanged(string boosterUid) => RefreshBoosters();

    private void RefreshBoosters()
    {
        View!.RefreshBoosters();
        View.HighlightBooster("");
    }

    /// <summary>Shows or hides the lives above the modal. The panel of an event leaves no place for them.</summary>
    private void SetVisibleLivesWidget(bool visible)
    {
        if (visible && View?.IsBottomPanelEnabled() == true)
            return;

        _eventDispatcher.SetCounterVisible(TopBarController.Widgets.Lives, visible);
    }
}
