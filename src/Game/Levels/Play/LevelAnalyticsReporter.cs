/*
 * Follows one attempt at a level, counts what happens in it and reports it to analytics.
 * InitializeByContext must run first, as it resolves the services and subscribes to purchases,
 * super boosts and wheel spins. LevelStarted then sends the start event and clears the counters,
 * after which the Register methods, BoostUsed, MovesBought and the listeners add to the shared
 * Counts or pass actions on to the replay. ReportLevelEnded reads all of this into a LevelAttempt,
 * sends it and closes the replay. The counters survive the end report and are cleared by the next
 * start, ClearLevelData or ResetDefaults.
 */
using System.Text.Json;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Randoms;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Replays;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.Store;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.Analytics.Recording;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Play;

/// <summary>Collects the statistics of one attempt at a level, and reports its start and end to analytics.</summary>
public sealed class LevelAnalyticsReporter : ILevelAnalyticsReporter, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Upper bound of the reported difficulty; SetupDifficulty clamps to it.
    /// </summary>
    private const int HighestDifficulty = 4;

    /// <summary>
    /// Pairs a report parameter with the kind of event that supplies its score. ListEventScores
    /// keeps this order and adds race and sweepstakes after it.
    /// </summary>
    private static readonly (string Name, GameEventGameplayType GameplayType)[] s_scoresBeforeRace =
    [
        (CustomEventParameters.CompetitionEventTypeScore, GameEventGameplayType.Competition),
        (CustomEventParameters.CollectionEventTypeScore, GameEventGameplayType.Collection),
        (CustomEventParameters.SideMapEventTypeScore, GameEventGameplayType.SideMap),
        (CustomEventParameters.EndOfContentEventTypeScore, GameEventGameplayType.EndOfContent),
    ];

    private readonly ReplayLevelSystem _replay = new();
    /// <summary>
    /// Uses per booster uid. The sum of its values matches Counts.BoostsUsed, as BoostUsed raises
    /// both and ClearLevelData clears both.
    /// </summary>
    private readonly Dictionary<string, int> _boostersUsed = [];

    private IConfig _config = null!;
    private GameController _gameController = null!;
    private GoalsSystem _goalsSystem = null!;
    /// <summary>
    /// Null until the first InitializeByContext, which is why RemoveListeners tests for it.
    /// </summary>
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
    /// <summary>
    /// Base of the reported durations. It holds the default date until LevelStarted sets it.
    /// </summary>
    private DateTimeOffset _levelStartTime;
    /// <summary>
    /// Replaced as a whole for a new attempt, so a counter added to Counts is reset without further
    /// code.
    /// </summary>
    private Counts _counts = new();
    private bool _isStuckReported;

    /// <summary>
    /// Needs a loaded player inventory; there is no fallback for a missing one.
    /// </summary>
    private IInventory Inventory => _playerManager.PlayerInventory!;

    /// <summary>
    /// One signed number for both streaks: the win streak if it is the longer, otherwise the loss
    /// streak negated. 4 wins and 0 losses give 4, 0 wins and 3 losses give -3, and no player gives
    /// 0.
    /// </summary>
    private int PlayerStreak => _playerManager.Player is not { } player ? 0
        : player.WinStreak > player.LossStreak ? player.WinStreak
        : -player.LossStreak;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _gameController = context.Resolve<GameController>();
        _goalsSystem = context.Resolve<GoalsSystem>();
        // Detaches from the previous dispatcher while the field still points to it. After the next
        // line that dispatcher would be out of reach, and a repeated initialization could count a
        // purchase twice.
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
        // Listeners added here need a counterpart in RemoveListeners.
        _eventDispatcher.AddListener<IapPurchasedEvent>(OnIapPurchased);
        _eventDispatcher.AddListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
        _eventDispatcher.AddListener<GachaSpinPurchasedEvent>(OnGachaSpinPurchased);
        _eventDispatcher.AddListener<MovesWonEvent>(OnMovesWon);
    }

    /// <summary>
    /// Forgets the counters and the facts about the level. The booster tally and the stuck flag are
    /// left to ClearLevelData, and the replay is not touched.
    /// </summary>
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
        // GetValueOrDefault gives 0 for a booster not seen yet, so its first use stores 1.
        _boostersUsed[uid] = _boostersUsed.GetValueOrDefault(uid) + 1;
        _counts.BoostsUsed++;
    }

    public void RegisterPowerUpCreatedDuringGame() => _counts.GeneratedPowerUps++;

    public void RegisterItemDestroyedOn(Tile tile)
    {
        // The two tests are independent: a tile that passes both raises both counters, and one
        // that passes neither is not counted.
        if (tile.IsSimple())
            _counts.CrushedSimpleItems++;

        if (tile.IsBoost())
            _counts.UsedPowerUps++;
    }

    /// <summary>
    /// Overwrites the value on each call, so it must be called just once per attempt, at the first
    /// move and after LevelStarted.
    /// </summary>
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
        // An empty list leaves no entry in the replay.
        if (boosters.Count > 0)
            _replay.RegisterAppliedAutoBoosters(boosters);
    }

    public string GetReplayData() => _replay.GetReplayDataAsString();

    public void MovesBought(Price? price)
    {
        // Counts purchases, not moves. A null price still counts as a purchase but adds no coins.
        _counts.MovesBought++;
        _counts.CoinsSpent += FirstAmount(price);
    }

    /// <summary>
    /// Takes the amount of the first currency entry and ignores later ones: entries of 900 and 5
    /// give 900. A null price, a price without currencies or a missing entry gives 0.
    /// </summary>
    private static int FirstAmount(Price? price) =>
        price is { CurrenciesLength: > 0 } paid ? (int)(paid.Currencies(0)?.Value ?? 0) : 0;

    /// <summary>
    /// Whole seconds, cut off and not rounded, so 12.9 gives 12. The result makes sense only after
    /// LevelStarted. Subtracting two DateTimeOffset values compares instants, so a change of the
    /// local offset does not distort it.
    /// </summary>
    private int SecondsSinceStart() => (int)(GameLoop.Current.Clock.GetLocalNow() - _levelStartTime).TotalSeconds;

    /// <summary>
    /// A message without purchase details adds 0.
    /// </summary>
    private void OnIapPurchased(IapPurchasedEvent message) => _counts.UsdSpent += message.Arg0?.TotalUsdPrice ?? 0;

    private void OnSuperBoostInvoked(SuperBoostInvokedEvent message)
    {
        // A super boost without a cell on the grid is neither counted nor written to the replay,
        // which keeps the two in step.
        if (message.Arg1 == Coords.OutOfGrid)
            return;

        _counts.SuperBoostsUsed++;
        _replay.RegisterSuperBoostActivated(message.Arg0, message.Arg1);
    }

    private void OnGachaSpinPurchased(GachaSpinPurchasedEvent message)
    {
        // Arg0 must be true for the spin to count; otherwise neither coins nor spins change.
        if (!message.Arg0)
            return;

        _counts.CoinsSpent += FirstAmount(message.Arg1);
        _counts.WheelSpinsBought++;
    }

    /// <summary>
    /// Adds the number of moves won, whereas WheelSpinsBought goes up by one per spin.
    /// </summary>
    private void OnMovesWon(MovesWonEvent message) => _counts.MovesWonFromWheelSpins += message.Arg0;

    /// <summary>
    /// Mirrors the four subscriptions of InitializeByContext and does nothing before the first one.
    /// Both initialization and release call it.
    /// </summary>
    private void RemoveListeners()
    {
        _eventDispatcher?.RemoveListener<IapPurchasedEvent>(OnIapPurchased);
        _eventDispatcher?.RemoveListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
        _eventDispatcher?.RemoveListener<GachaSpinPurchasedEvent>(OnGachaSpinPurchased);
        _eventDispatcher?.RemoveListener<MovesWonEvent>(OnMovesWon);
    }

    /// <summary>
    /// Decides whether an active event belongs in the list: a side map needs its introduction
    /// shown, a competition needs that and a qualified player, and other kinds always pass.
    /// </summary>
    private static bool TakesPart(GameEventBase gameEvent) => gameEvent switch
    {
        SideMapGameEvent sideMap => sideMap.IntroductionAlreadyShown,
        CompetitionGameEvent competition => competition.IsQualifiedToJoin && competition.IntroductionAlreadyShown,
        _ => true,
    };

    /// <summary>Lists the player's score in each kind of event, in the order of the report.</summary>
    private IEnumerable<(string Name, int Score)> ListEventScores()
    {
        // Scores are fetched one at a time while the caller enumerates, so the managers must be
        // resolved by then.
        foreach ((string name, GameEventGameplayType gameplayType) in s_scoresBeforeRace)
            yield return (name, GetEventScore(gameplayType));

        yield return (CustomEventParameters.RaceEventTypeScore, GetRaceScore());
        yield return (CustomEventParameters.SweepstakesEventTypeScore, GetEventScore(GameEventGameplayType.Sweepstakes));
    }

    private int GetEventScore(GameEventGameplayType gameplayType)
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        // The filter runs before priority decides, so an event of another kind or one barred from
        // this screen cannot hide a match. Without a match the score is 0.
        GameEventBase? gameEvent = _gameEventManager.GetHighestPriorityEvent(candidate =>
            candidate.Status == GameEventStatus.Active
            && candidate.GameplayType == gameplayType
            && candidate.CanShowInScreen(screen));
        return gameEvent?.CurrentScore ?? 0;
    }

    /// <summary>
    /// Priority is compared among joined races only, so a race the player has not joined cannot
    /// hide one that he has. No joined race, or a screen that shows no races, gives 0.
    /// </summary>
    private int GetRaceScore() =>
        _raceEventManager.GetHighestPriorityEvent(static race => race.Joined) is { } race
        && RaceEvent.CanShowInScreen(_screensBuilder.CurrentScreenType)
            ? race.CurrentScore
            : 0;

    /// <summary>The ids of the events that the level counts for, with what their streak multiplies scores by.</summary>
    private Dictionary<string, int> ListGameEvents()
    {
        ScreenType screen = _screensBuilder.CurrentScreenType;
        // Keyed by uid, and written through the indexer, so a repeated uid overwrites the earlier
        // entry instead of throwing.
        Dictionary<string, int> multipliers = [];
        foreach (GameEventBase gameEvent in _gameEventManager.GetEvents(candidate =>
            candidate.Status == GameEventStatus.Active && candidate.CanShowInScreen(screen) && TakesPart(candidate)))
        {
            // 0 stands for no active multiplier streak. The event is entered all the same, since
            // the callers build the event list from the keys.
            multipliers[gameEvent.Uid] =
                gameEvent.IsMultiplierScoreStreakActive() ? gameEvent.GetScoreMultiplier(includeCurrentAttempt: true) : 0;
        }

        foreach (RoyaleEvent royale in _royaleEventManager.GetAllEvents())
        {
            // Royale and team events get a fixed 0: they are listed as taking part, without a
            // multiplier.
            if (RoyaleEvent.CanShowInScreen(screen) && royale.Joined)
                multipliers[royale.Uid] = 0;
        }

        foreach (TeamEvent team in _teamEventManager.Events)
        {
            if (TeamEvent.CanShowInScreen(screen) && team.CanSendScore)
                multipliers[team.Uid] = 0;
        }

        foreach (RaceEvent race in _raceEventManager.GetAllEvents())
        {
            // The race must be joined and still active, so a finished race is left out even though
            // the manager returns it.
            if (RaceEvent.CanShowInScreen(screen) && race is { Joined: true, Status: ResultRaceStatus.Active })
            {
                multipliers[race.Uid] =
                    race.IsMultiplierScoreStreakActive() ? race.GetScoreMultiplier(includeCurrentAttempt: true) : 0;
            }
        }

        return multipliers;
    }

    public void LevelStarted(ILevel level, IConfig config, string? activeGameEventUid)
    {
        // Taken first, so that the durations reported later run from this call.
        _levelStartTime = GameLoop.Current.Clock.GetLocalNow();
        _timesPlayed = level.GetNumPlayed();
        // Difficulty and play count must be set before the two events below, which read them.
        SetupDifficulty(level.Stage);
        Analytics.LogEvent(new LevelStartedEvent(DescribeStart(level, config)));
        RedordingManager.SendLevelStartedEvent(level.Config.Uid, DescribeForRecording(level));
        // Wipes what an earlier attempt left behind. The start event does not use the counters, so
        // clearing them after it loses nothing.
        ClearLevelData();
        _replay.RegisterStartLevel(level, config, activeGameEventUid, _playerManager, _gameController);
    }

    public void ReportLevelEnded(
        LevelOutcome outcome,
        ILevel level,
        int shuffleCount,
        IReadOnlyList<string> preLevelBoosters,
        AssistState originalAssistState,
        AssistState progressAchievedAssistState)
    {
        // Has to run before the lines below: it reads the bonus booster, which is then emptied,
        // and takes the replay text before the end is registered.
        LevelAttempt attempt = DescribeEnd(outcome, level, shuffleCount, preLevelBoosters);
        Analytics.LogEvent(new LevelPlayedEvent(attempt, originalAssistState, progressAchievedAssistState));
        // Read at this moment, so the streak covers this attempt only if the player's data has
        // already been updated. A missing player counts as 0.
        int lossStreak = _playerManager.Player?.LossStreak ?? 0;
        // A first loss sends nothing; a streak of 2 or more does, unless the player left without
        // playing.
        if (outcome != LevelOutcome.ExitWithoutPlaying && lossStreak > 1)
            Analytics.LogEventIntoSpecificService<LeanplumWrapper>(new LostLevelStreakEvent(lossStreak));

        // Keeps the ad's booster out of the next report, where GetAdBonus will find "" and return
        // 0.
        Inventory.BonusBooster = "";
        _replay.RegisterLevelEnded();
        RedordingManager.SendLevelEndedEvent(level.Config.Uid, DescribeForRecording(level));
    }

    public void ReportStuckEvent(ILevel? level, string text)
    {
        // One report per attempt is enough: later calls return here until ClearLevelData resets
        // the flag.
        if (_isStuckReported)
            return;

        _isStuckReported = true;
        // The level may be missing, in which case the uid is sent as "". The replay text holds
        // what was recorded up to now.
        Analytics.LogEvent(new LevelStuckEvent(level?.Config.Uid ?? "", text, GetReplayData()));
    }

    /// <summary>
    /// Shifts a zero-based stage to 1 and up, then limits it to 4: stage 0 gives 1, stage 2 gives
    /// 3, stage 9 gives 4, and a negative stage gives 1.
    /// </summary>
    public void SetupDifficulty(int stage) => _difficulty = Math.Clamp(stage + 1, 1, HighestDifficulty);

    /// <summary>
    /// Resets what belongs to one attempt but keeps the difficulty, play count and start time,
    /// which LevelStarted has set just before calling it.
    /// </summary>
    public void ClearLevelData()
    {
        _isStuckReported = false;
        _boostersUsed.Clear();
        _counts = new Counts();
    }

    /// <summary>
    /// Shared by the start, end and recording reports, so that they name a layout in the same form
    /// and can be matched.
    /// </summary>
    private static string LayoutVersion(ILevel level) => level.AssetHash.ToString("N");

    private OrderedDictionary<string, object?> DescribeStart(ILevel level, IConfig config)
    {
        // Requires a loaded player, whose butler streaks are read below.
        IPlayer player = _playerManager.Player!;
        Dictionary<string, int> gameEvents = ListGameEvents();
        OrderedDictionary<string, object?> parameters = new()
        {
            [CustomEventParameters.LevelUid] = level.Config.Uid,
            [CustomEventParameters.LevelNum] = (float)level.GetNum(config),
            [CustomEventParameters.City] = level.Config.LocationUid,
            [CustomEventParameters.Difficulty] = _difficulty,
            [CustomEventParameters.EventList] = string.Join(',', gameEvents.Keys),
            [CustomEventParameters.EventScoreMultiplier] = JsonSerializer.Serialize(gameEvents, GameJson.Options),
            [CustomEventParameters.NumberTimesPlayed] = _timesPlayed,
        };
        foreach ((string name, int score) in ListEventScores())
        {
            // Only scores above 0 are sent; a missing parameter therefore covers both a score of 0
            // and no event.
            if (score > 0)
                parameters[name] = score;
        }

        parameters[CustomEventParameters.LevelVersion] = level.VersionHash;
        parameters[CustomEventParameters.LayoutVersion] = LayoutVersion(level);
        parameters[CustomEventParameters.PlayerStreak] = PlayerStreak;
        parameters[CustomEventParameters.DedurisPerks] = _butlerGiftManager.InitialStreak;
        parameters[CustomEventParameters.DedurisPerksWinStreak] = player.ButlerWinStreak;
        parameters[CustomEventParameters.DedurisPerksLongestWinStreak] = player.ButlerLongestWinStreak;
        parameters[CustomEventParameters.SdbActive] = _sdbManager.SdbActiveWhenLevelStart;
        parameters[CustomEventParameters.Duration] = LoadingTimeMetricsManager.GetLevelLoadingDuration();
        // Left out while the feature is not ready, so that a reported 0 means real progress of 0.
        // The same goes for the disco ball below.
        if (_challengeTriviaManager.IsEnvironmentReady())
            parameters[CustomEventParameters.ChallengeTriviaProgress] = _challengeTriviaManager.CurrentWinCount;

        if (_sdbManager.IsEnvironmentReady())
            parameters[CustomEventParameters.SdbProgress] = _sdbManager.CurrentWinCount;

        return parameters;
    }

    private LevelAttempt DescribeEnd(
        LevelOutcome outcome,
        ILevel level,
        int shuffleCount,
        IReadOnlyList<string> preLevelBoosters)
    {
        // Computed anew at the end, so events that started, ended or were joined meanwhile make it
        // differ from the start report.
        Dictionary<string, int> gameEvents = ListGameEvents();
        // Picks the modifier that belongs to the assist's original aim, winning or losing.
        float skillModifier = AssistParams.OriginalAimAtWinningLevel
            ? _playerManager.GetOnAimToWinSkillModifier()
            : _playerManager.GetOnAimToLoseSkillModifier();
        // The booster tally is copied, because ClearLevelData empties the shared dictionary and
        // would empty the attempt's data with it. MovesAllowed adds the extra moves to the level's
        // limit: a limit of 25 with 5 added gives 30.
        return new LevelAttempt
        {
            LevelResult = outcome.GetResult(),
            TimeSpent = SecondsSinceStart(),
            InitialMoves = level.TurnsLimit,
            MovesLeft = _gameController.RemainingMoves,
            MovesAllowed = level.TurnsLimit + _gameController.ExtraMovesAdded,
            CountBoostersUsed = _counts.BoostsUsed,
            BoostersUsed = new Dictionary<string, int>(_boostersUsed),
            CountSuperBoosts = _counts.SuperBoostsUsed,
            InventoryPowerUps = preLevelBoosters,
            Difficulty = _difficulty,
            City = level.Config.LocationUid,
            LevelNum = level.GetNum(_config),
            LevelUid = level.Config.Uid,
            NumPlayed = _timesPlayed,
            MovesBoughtCount = _counts.MovesBought,
            GameEvents = string.Join(',', gameEvents.Keys),
            GameEventsMultiplier = gameEvents,
            LossReason = outcome.GetLossReason(_goalsSystem.GetGoalProgressValues()),
            TotalUsdSpent = _counts.UsdSpent,
            CoinsSpent = _counts.CoinsSpent,
            LivesRemaining = _livesManager.NumberOfLives,
            ShuffleCount = shuffleCount,
            AdBonus = GetAdBonus(),
            ReplayData = GetReplayData(),
            LevelVersion = level.VersionHash,
            AssetVersion = LayoutVersion(level),
            PlayerStreak = PlayerStreak,
            ButlerStreak = _butlerGiftManager.InitialStreak,
            SdbActive = _sdbManager.SdbActiveWhenLevelStart,
            PowerUpsCreated = _counts.GeneratedPowerUps,
            PowerUpsUsed = _counts.UsedPowerUps,
            SimpleTilesDestroyed = _counts.CrushedSimpleItems,
            SecondsUntilFirstMove = _counts.SecondsUntilFirstMove,
            NumberOfWastedMove = _counts.WastedMoves,
            NumberOfTimesWheelSpinsBought = _counts.WheelSpinsBought,
            MovesWonFromWheelSpins = _counts.MovesWonFromWheelSpins,
            SkillModifier = skillModifier,
        };
    }

    /// <summary>
    /// Used at both ends of the recording. The streak is worked out per call, so the end can show
    /// another value than the start.
    /// </summary>
    private OrderedDictionary<string, object?> DescribeForRecording(ILevel level) => new()
    {
        [CustomEventParameters.LevelUid] = level.Config.Uid,
        [CustomEventParameters.Difficulty] = _difficulty,
        [CustomEventParameters.NumberTimesPlayed] = _timesPlayed,
        [CustomEventParameters.LevelVersion] = level.VersionHash,
        [CustomEventParameters.LayoutVersion] = LayoutVersion(level),
        [CustomEventParameters.PlayerStreak] = PlayerStreak,
    };

    /// <summary>Returns the analytics number of the booster that an ad has granted.</summary>
    private int GetAdBonus()
    {
        // The numbers are part of the report, so existing ones must keep their meaning when a
        // booster is added.
        switch (Inventory.BonusBooster)
        {
            case null or "":
                return 0;
            case InventoryItems.ExtraMoveBooster:
                return 1;
            case InventoryBoosters.LineCrushBooster:
                return 2;
            case InventoryBoosters.BombBooster:
                return 3;
            case InventoryBoosters.LightningStrikeBooster:
                return 4;
            case { } unknown:
                // A booster without a number is logged and sent as 0, the same as no bonus, so the
                // report is not lost.
                QzvDebug.LogError(LogCat.Analytics, $"Unhandled ad bonus: {unknown}");
                return 0;
        }
    }

    /// <summary>The counters that are reset for each attempt.</summary>
    private sealed class Counts
    {
        public int BoostsUsed { get; set; }

        public int SuperBoostsUsed { get; set; }

        /// <summary>
        /// Purchases of extra moves, not the number of moves they brought.
        /// </summary>
        public int MovesBought { get; set; }

        /// <summary>
        /// Summed over the purchases announced since the last reset.
        /// </summary>
        public double UsdSpent { get; set; }

        /// <summary>The coins spent on moves and on spins of the prize wheel.</summary>
        public int CoinsSpent { get; set; }

        public int GeneratedPowerUps { get; set; }

        /// <summary>
        /// Raised when a boost tile is destroyed, whatever destroyed it.
        /// </summary>
        public int UsedPowerUps { get; set; }

        public int CrushedSimpleItems { get; set; }

        /// <summary>
        /// Stays 0 until the first move, so 0 means either no move or one within the first second.
        /// </summary>
        public int SecondsUntilFirstMove { get; set; }

        public int WastedMoves { get; set; }

        public int WheelSpinsBought { get; set; }

        public int MovesWonFromWheelSpins { get; set; }
    }
}
