using Tilewind.Config;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Screens;
using Tilewind.Levels.Starting;
using Tilewind.Levels.Success;
using Tilewind.Match3.Assist.LevelAim;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Plays the levels of the main map.</summary>
public partial class LevelController : LevelControllerBase
{
    /// <summary>The booster that is offered when a level is lost.</summary>
    public const string ItemUid = InventoryBoosters.ShovelBooster;

    /// <summary>The moves that come with that offer.</summary>
    public const int MovesAddCount = 5;

    /// <summary>The introductory level, which has no menu and cannot be left.</summary>
    private const string UidWithoutMenu = "special0";

    protected readonly List<string> _spentAutoBoostersAtStart = [];

    /// <summary>The boosters on the board that the first move will cost.</summary>
    private readonly List<string> _unpaidBoosters = [];

    /// <summary>The boosters on the board that this attempt has cost.</summary>
    private readonly List<string> _paidBoosters = [];

    protected IWalletManager _walletManager = null!;
    protected PopupManager _popupManager = null!;
    protected IScreensBuilder _screensBuilder = null!;
    protected IScreensManager _screensManager = null!;
    protected ILocalizationManager _localizationManager = null!;
    protected IBoosterManager _boosterManager = null!;
    protected IGameEventManager _gameEventManager = null!;
    protected IRoyaleEventManager _royaleEventManager = null!;
    protected IEpisodeTaskManager _episodeTaskManager = null!;
    protected LevelSuccessAdManager _levelSuccessAdManager = null!;
    protected ICarrotsManager _carrotsManager = null!;
    protected CurrencyIconsLoader _currencyIconsLoader = null!;
    protected LevelStarter _levelStarter = null!;
    protected LevelNarrativeController _levelNarrativeController = null!;
    protected ILevelAnalyticsReporter _levelAnalyticsReporter = null!;
    protected ILockManager _lockManager = null!;
    protected AssistSystem _assistSystem = null!;
    protected Match3ResourceProvider _resourceProvider = null!;
    protected LevelExitMenuController _levelExitMenuController = null!;
    protected LevelRevealer _levelRevealer = null!;
    protected LevelSkipper _levelSkipper = null!;
    protected StagePaletteApplier _stagePaletteApplier = null!;
    protected UiScaler _canvasScaler = null!;

    /// <summary>The modal that offers another attempt at a lost level.</summary>
    protected StartLevelController? _startLevelController;

    /// <summary>The goal progress at the time when moves were first added.</summary>
    protected GoalState? _progressAchievedWhenMovesBought;

    /// <summary>The stage of the level when play started.</summary>
    protected int _stageOnStart;

    /// <summary>How often the player paid for more moves in this attempt.</summary>
    protected int _purchasePlus5Counter;

    private Match3BoostProgressProvider? _match3BoostProgress;

    public ViewCamera LevelCamera { get; private set; } = null!;

    public LevelTitle LevelTitle { get; private set; } = null!;

    public UiButton MenuButton { get; private set; } = null!;

    public UiText EventTitle { get; private set; } = null!;

    public PaletteApplier PaletteApplier { get; private set; } = null!;

    public IModalsBuilder ModalsBuilder { get; private set; } = null!;

    public IConfig? Config { get; private set; }

    public GameEventMatch3ManagersCollection GameEventM3ManagerCollection { get; private set; } = null!;

    public IRaceEventMatch3Manager? RaceEventMatch3Manager { get; private set; }

    public IRoyaleEventMatch3Manager? RoyaleEventMatch3Manager { get; private set; }

    public ITeamCoopEventMatch3Manager? TeamCoopEventMatch3Manager { get; private set; }

    public IButlerGiftManager ButlerGiftManager { get; private set; } = null!;

    public ChallengeTriviaManager ChallengeTriviaManager { get; private set; } = null!;

    public SdbManager SdbManager { get; private set; } = null!;

    public WeeklyLeaderboardManager WeeklyLeaderboardManager { get; private set; } = null!;

    /// <summary>Whether a move was made in this attempt, which costs a life unless lives are unlimited.</summary>
    public bool IsStartedLevelPlay { get; protected set; }

    /// <summary>Whether this attempt has cost a life.</summary>
    public bool HasCostLife { get; private set; }

    /// <summary>Whether the player had more lives than usual at the first move.</summary>
    public bool IsStartedLevelWithAdditionalLives { get; protected set; }

    /// <summary>Whether the result of this attempt has been dealt with.</summary>
    public bool ResultReceived { get; protected set; }

    /// <summary>Whether the win brought the level to its next stage.</summary>
    public bool NextStageReached { get; protected set; }

    public bool CanSendChallenge { get; protected set; }

    public override bool IsEditor => false;

    public HintSystem? HintSystem => HintSystemRef;

    public IBoostButtonsController BoostButtonsController => _boostButtons;

    public IWalletTransactionController WalletTransactionController => _walletManager.TransactionController;

    /// <summary>Whether a lost level can be tried again at once.</summary>
    protected virtual bool CanRetryLevelAfterLose => true;

    /// <summary>The screen that is shown when the player leaves a level.</summary>
    protected virtual ScreenType FallbackScreen => ScreenType.EpisodeScreen;

    /// <summary>Whether races, royales and team events count this level.</summary>
    protected virtual bool ProcessNonGameEventManagers => true;

    public void SetMenuButtonInteractable(bool isInteractable)
    {
        if (MenuButton.IsAlive())
            MenuButton.Interactable = isInteractable;
    }

    public void IncrementPurchasePlus5Counter() => _purchasePlus5Counter++;

    public void ResetPurchasePlus5Counter() => _purchasePlus5Counter = 0;
}
