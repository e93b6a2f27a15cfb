using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Players;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Config;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Time;
using Tilewind.Levels.Play;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Schedules;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Map;
using Tilewind.Meta.Trivia.Challenges;
using Tilewind.Player;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Trivia;

/// <summary>
/// The service of the trivia challenges. It counts the wins that earn a challenge, and applies the backend's snapshots.
/// </summary>
/// <remarks>
/// Two players answer questions in turns until one is wrong or all rounds are won, and each then claims the reward of the round
/// reached. The challenges live on the backend. The player's actions change the local copy at once and wait in the save until the
/// backend has confirmed them; an opponent's moves arrive only with a snapshot, which the maps ask for once a minute.
/// </remarks>
public sealed class ChallengeTriviaManager
    : ILevelCompanion, IContextInitializable, IContextReleasable, IInterruptionTracker, IChallengeOffer
{
    private const string ChallengeTriviaLockUid = "challenge_trivia";
    private const string SocialWigglesLockUid = "wiggles_on_social";

    private static readonly Type[] s_requiredConfigs =
    [
        typeof(ChallengeConfig), typeof(ChallengeLocationConfig),
        typeof(ChallengeTriviaConfig), typeof(ChallengeTriviaRewardsConfig),
    ];

    private readonly PeriodicFetch _periodicFetch;
    private ILockManager _lockManager = null!;
    private IScreensManager _screensManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private IGameEventManager _gameEventManager = null!;
    private IAccountManager _accountManager = null!;
    private ChallengeSave _save = null!;
    private Dictionary<string, int> _challengesCountByPlayer = [];

    public ChallengeTriviaManager() => _periodicFetch = new PeriodicFetch(FetchSilently);

    /// <summary>Raised when a snapshot has been applied.</summary>
    public event Action? ChallengesUpdated;

    public ChallengeRules Rules { get; private set; } = null!;

    public ChallengeLocations Locations { get; } = new();

    public ChallengeTable Challenges { get; private set; } = null!;

    public ChallengeQuestions Questions { get; private set; } = null!;

    public ChallengeRewards Rewards { get; private set; } = null!;

    public ChallengeFavorites Favorites { get; private set; } = null!;

    public ChallengeSuggestions Suggestions { get; private set; } = null!;

    public ChallengeCandidates Candidates { get; private set; } = null!;

    public ChallengeBadge Badge { get; private set; } = null!;

    public ChallengeModals Modals { get; private set; } = null!;

    /// <summary>Computer players whom the backend offers as opponents.</summary>
    public IReadOnlyList<BCPlayerProfileData> BotEntities { get; private set; } = [];

    /// <summary>False until the first snapshot has been applied.</summary>
    public bool ChallengesInitialized { get; private set; }

    /// <summary>While true, a tap on the side button does not interrupt the map's effects.</summary>
    public bool JustShown { get; set; }

    public int CurrentWinCount => _save.HasPlayer ? _save.State.CurrentWinCount : 0;

    public int LastShownScore => _save.HasPlayer ? _save.State.LastShownScore : 0;

    /// <summary>The wins that the player has not seen counted. It is negative right after a completed cycle.</summary>
    public int DeltaScore => CurrentWinCount - LastShownScore;

    public int LastShownScoreWhenLevelStart { get; private set; }

    /// <summary>Whether the last won level has earned a challenge.</summary>
    public bool IsChallengeEarned { get; private set; }

    public int TotalWinsCount => Rules.Config.TotalWinsCount;

    /// <summary>True from the first completed cycle of wins on.</summary>
    public bool ChallengesEnabled => _accountManager.Profile.ChallengesEnabled;

    public bool IsChallengeTriviaEnabled => Rules.Config.Enabled;

    public bool IsWigglesOnSocialChatLocked => _lockManager.IsLocked(SocialWigglesLockUid, LockItemType.Social);

    public bool ReachedMaxActiveChallengesLimit => Challenges.GetInProgressChallengesCount() >= Rules.MaxActiveChallengesCount;

    private bool IsSideMap => (_screensBuilder.CurrentScreenType & ScreenType.SideMap) != 0;

    public void InitializeByContext(IContext context)
    {
        _lockManager = context.Resolve<ILockManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _accountManager = context.Resolve<IAccountManager>();
        var backend = context.Resolve<BrainCloudManager>();

        _save = new ChallengeSave(context.Resolve<IPlayerManager>());
        Rules = new ChallengeRules(backend, context.Resolve<ITimeController>());
        Questions = new ChallengeQuestions(context, _save, Locations);
        Rewards = new ChallengeRewards(context);
        Favorites = new ChallengeFavorites(backend, _save);
        Suggestions = new ChallengeSuggestions(backend, _save, Rules);
        Challenges = new ChallengeTable(backend, _save, Rules, Questions, Rewards, Suggestions);
        Candidates = new ChallengeCandidates(backend);
        Badge = new ChallengeBadge(
            context.Resolve<GameNotificationManager>().GetTriviaChallengeNotifier(), _save, Rules, Challenges.ChallengeEntities);
        Modals = new ChallengeModals(context, this);
        SetupConfigs(context.Resolve<IConfig>(), updatedConfigs: null);

        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupConfigs;
        _accountManager.TriviaChallengeUpdated += OnTriviaChallengeUpdated;
        _accountManager.ProfileUpdated += OnProfileUpdated;
        _screensManager.OnScreenChanged += OnScreenChanged;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        context.Resolve<IModalsManager>().AddToInterruptionTracking(this);
    }

    /// <summary>Applies the snapshot that arrived before this service existed, if any.</summary>
    public void Setup()
    {
        OnTriviaChallengeUpdated(_accountManager.LastTriviaChallengeData);
        _periodicFetch.SetRunning(true);
    }

    public void ReleaseByContext(IContext context)
    {
        Unsubscribe();
        _periodicFetch.Dispose();
        Questions.ReleaseAllTriviaImagesLoaders();
        ChallengesUpdated = null;
    }

    public void ResetTracking() => JustShown = false;

    public bool IsEnvironmentReady() =>
        IsChallengeTriviaEnabled && !_lockManager.IsLocked(ChallengeTriviaLockUid, LockItemType.Social);

    public bool IsEndOfContent() => IsSideMap && _gameEventManager.IsEndOfContentActive();

    /// <summary>Levels of a side map count only if they stand in for the main progression.</summary>
    public bool IsAvailableViaCurrentScreen() => !IsSideMap || IsEndOfContent();

    public bool ShouldShowHud(ScreenType screen) =>
        (screen & ScreenType.Map) != 0 && IsAvailableViaCurrentScreen() && IsEnvironmentReady();

    public bool ShouldAutoShowIntro(ScreenType screen) => ShouldShowHud(screen) && !_save.State.IntroductionAlreadyShown;

    public void MarkIntroShown() => _save.SaveIf(_save.State.TryMarkIntroShown());

    public void ProcessOnLevelStart()
    {
        LastShownScoreWhenLevelStart = LastShownScore;
        if (IsAvailableViaCurrentScreen() && CurrentWinCount + 1 >= TotalWinsCount)
            TryFetchCandidatesSilently();
    }

    public void ProcessOnLevelWin()
    {
        IsChallengeEarned = false;
        if (!IsAvailableViaCurrentScreen() || !IsEnvironmentReady())
            return;

        IsChallengeEarned = _save.State.IncreaseCurrentWinCount(CurrentWinCount, TotalWinsCount);
        if (IsChallengeEarned)
        {
            _save.State.SetLastShownScore(TotalWinsCount);
            TryFetchCandidatesSilently();
        }

        _accountManager.SetChallengesState(IsChallengeEarned);
        _save.Save();
    }

    /// <summary>Notes that the player has seen the current win count.</summary>
    public void UpdateLastShownScore()
    {
        if (DeltaScore == 0)
            return;

        _save.State.UpdateLastShownScore();
        _save.Save();
    }

    /// <summary>Returns whether another player has as many challenges as one may have, by the last snapshot.</summary>
    public bool CheckPlayerChallengesLimitReached(string playerId) =>
        _challengesCountByPlayer.TryGetValue(playerId, out int count) && count >= Rules.MaxActiveChallengesCount;

    public void ChallengeModalClosed() => Favorites.SyncFavorites();

    public bool TryShowGlobeModal() => Modals.TryShowGlobeModal();

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupConfigs;
        _accountManager.TriviaChallengeUpdated -= OnTriviaChallengeUpdated;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
        _screensManager.OnScreenChanged -= OnScreenChanged;
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
    }

    private void SetupConfigs(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        Rules.Config = config.TryGetDefaultFromDictionary<ChallengeConfig>();
        Locations.Setup(config.Get<ChallengeLocationConfig>()?.Values ?? []);
        Questions.Setup(config.Get<ChallengeTriviaConfig>()?.Values ?? []);
        Rewards.Setup(config.Get<ChallengeTriviaRewardsConfig>());
        _save.SaveIf(_save.State.ValidateState(TotalWinsCount));
        Questions.MigrateCachedTriviaUids();
    }

    private void OnTriviaChallengeUpdated(BCTriviaChallenge? snapshot)
    {
        // Without its list, a snapshot says nothing about the challenges, and must not empty the queues.
        if (snapshot?.Challenges is not { } challenges)
            return;

        Favorites.SyncWithLocalFavorites(snapshot.Favorites.Entities);
        Suggestions.SyncWithLocalActiveSuggestions(snapshot.ActiveSuggestions.Entities);
        BotEntities = snapshot.Bots ?? [];
        _challengesCountByPlayer = new(snapshot.ChallengesCountByPlayer ?? []);
        Challenges.Rebuild(challenges);
        Suggestions.UpdateActiveSuggestions(Challenges.ChallengeEntities.Values);
        Badge.UpdateTriviaChallengeNotifications();
        Favorites.SyncFavorites();
        Challenges.Outbox.DropUnlisted(challenges);
        Challenges.Outbox.SyncChallenges();
        ChallengesInitialized = true;
        ChallengesUpdated?.Invoke();
    }

    private void FetchSilently()
    {
        if (ChallengesEnabled && _screensManager.IsOnMap && ConnectivityStatusManager.ConnectivityReachable)
            _accountManager.FetchChallenges();
    }

    private void OnProfileUpdated(IPlayer player)
    {
        Candidates.Forget();
        TryFetchCandidatesSilently();
    }

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view) =>
        TryFetchCandidatesSilently();

    private void OnConnectivityChanged(bool isReachable)
    {
        if (!isReachable)
            return;

        Challenges.Outbox.SyncChallenges();
        Favorites.SyncFavorites();
        TryFetchCandidatesSilently();
    }

    private void TryFetchCandidatesSilently()
    {
        if (IsEnvironmentReady())
            Candidates.Refresh();
    }
}
