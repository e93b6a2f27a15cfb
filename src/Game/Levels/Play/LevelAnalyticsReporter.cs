using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Replays;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Races;
using Tilewind.Meta.Store;
using Tilewind.Meta.Trivia;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play;

/// <summary>Counts what happens in one attempt at a level, and reports its start and its end.</summary>
public sealed partial class LevelAnalyticsReporter : ILevelAnalyticsReporter, IContextInitializable, IContextReleasable
{
    private readonly ReplayLevelSystem _replay = new();
    private readonly Dictionary<string, int> _boostersUsed = [];

    private IConfig _config = null!;
    private GameController _gameController = null!;
    private GoalsSystem _goalsSystem = null!;
    private IEventDispatcher? _eventDispatcher;
    private IGameEventManager _gameEventManager = null!;
    private IRaceEventManager _raceEventManager = null!;
    private IRoyaleEventManager _royaleEventManager = null!;
    private ITeamEventManager _teamEventManager = null!;
    private ILivesManager _livesManager = null!;
    private IPlayerManager _playerManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private ChallengeTriviaManager _challengeTriviaManager = null!;
    private SdbManager _sdbManager = null!;

    private int _timesPlayed;
    private int _difficulty;
    private DateTimeOffset _levelStartTime;
    private Counts _counts = new();
    private bool _isStuckReported;

    private IInventory Inventory => _playerManager.PlayerInventory!;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _gameController = context.Resolve<GameController>();
        _goalsSystem = context.Resolve<GoalsSystem>();
        RemoveListeners();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _raceEventManager = context.Resolve<IRaceEventManager>();
        _royaleEventManager = context.Resolve<IRoyaleEventManager>();
        _teamEventManager = context.Resolve<ITeamEventManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();
        _sdbManager = context.Resolve<SdbManager>();
        _eventDispatcher.AddListener<IapPurchasedEvent>(OnIapPurchased);
        _eventDispatcher.AddListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
        _eventDispatcher.AddListener<GachaSpinPurchasedEvent>(OnGachaSpinPurchased);
        _eventDispatcher.AddListener<MovesWonEvent>(OnMovesWon);
    }

    public void ResetDefaults()
    {
        _counts = new Counts();
        _difficulty = 0;
        _timesPlayed = 0;
        _levelStartTime = default;
    }

    public void ReleaseByContext(IContext context) => RemoveListeners();

    public void BoostUsed(string uid)
    {
        _boostersUsed[uid] = _boostersUsed.GetValueOrDefault(uid) + 1;
        _counts.BoostsUsed++;
    }

    public void RegisterPowerUpCreatedDuringGame() => _counts.GeneratedPowerUps++;

    public void RegisterItemDestroyedOn(Tile tile)
    {
        if (tile.IsSimple())
            _counts.CrushedSimpleItems++;

        if (tile.IsBoost())
            _counts.UsedPowerUps++;
    }

    public void RegisterFirstMove() => _counts.SecondsUntilFirstMove = SecondsSinceStart();

    public void RegisterWastedMove() => _counts.WastedMoves++;

    public void RegisterPlayerMove(NetRandomGenerationValues randomState, IPlayerInput playerInput) =>
        _replay.RegisterPlayerMove(randomState, playerInput);

    public void RegisterMovesAdded(NetRandomGenerationValues randomState, int addedMoves) =>
        _replay.RegisterMovesAdded(randomState, addedMoves);

    public void RegisterSuperDiscoBallValueUpdate(NetRandomGenerationValues randomState, float newValue) =>
        _replay.RegisterSuperDiscoBallValueUpdate(randomState, newValue);

    public void RegisterAppliedAutoBoosters(IReadOnlyList<AutoBoostInstance> boosters)
    {
        if (boosters.Count > 0)
            _replay.RegisterAppliedAutoBoosters(boosters);
    }

    public string GetReplayData() => _replay.GetReplayDataAsString();

    public void MovesBought(Price? price)
    {
        _counts.MovesBought++;
        _counts.CoinsSpent += FirstAmount(price);
    }

    private static int FirstAmount(Price? price) =>
        price is { CurrenciesLength: > 0 } paid ? (int)(paid.Currencies(0)?.Value ?? 0) : 0;

    private int SecondsSinceStart() => (int)(GameLoop.Current.Clock.GetLocalNow() - _levelStartTime).TotalSeconds;

    private void OnIapPurchased(IapPurchasedEvent message) => _counts.UsdSpent += message.Arg0?.TotalUsdPrice ?? 0;

    private void OnSuperBoostInvoked(SuperBoostInvokedEvent message)
    {
        if (message.Arg1 == Coords.OutOfGrid)
            return;

        _counts.SuperBoostsUsed++;
        _replay.RegisterSuperBoostActivated(message.Arg0, message.Arg1);
    }

    private void OnGachaSpinPurchased(GachaSpinPurchasedEvent message)
    {
        if (!message.Arg0)
            return;

        _counts.CoinsSpent += FirstAmount(message.Arg1);
        _counts.WheelSpinsBought++;
    }

    private void OnMovesWon(MovesWonEvent message) => _counts.MovesWonFromWheelSpins += message.Arg0;

    private void RemoveListeners()
    {
        _eventDispatcher?.RemoveListener<IapPurchasedEvent>(OnIapPurchased);
        _eventDispatcher?.RemoveListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
        _eventDispatcher?.RemoveListener<GachaSpinPurchasedEvent>(OnGachaSpinPurchased);
        _eventDispatcher?.RemoveListener<MovesWonEvent>(OnMovesWon);
    }

    /// <summary>What is counted anew in each attempt.</summary>
    private sealed class Counts
    {
        public int BoostsUsed { get; set; }

        public int SuperBoostsUsed { get; set; }

        public int MovesBought { get; set; }

        public double UsdSpent { get; set; }

        /// <summary>On moves and on turns of the prize wheel.</summary>
        public int CoinsSpent { get; set; }

        public int GeneratedPowerUps { get; set; }

        public int UsedPowerUps { get; set; }

        public int CrushedSimpleItems { get; set; }

        public int SecondsUntilFirstMove { get; set; }

        public int WastedMoves { get; set; }

        public int WheelSpinsBought { get; set; }

        public int MovesWonFromWheelSpins { get; set; }
    }
}
