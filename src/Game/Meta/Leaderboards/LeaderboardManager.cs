/*
 * Holds one cache entry per leaderboard and fills it from the server or, failing that, from the
 * stored records. A reload marks its categories as loading and starts GetScoresAsync, which leads
 * to ProcessRemoteLeaderboards or ProcessCachedLeaderboards. Both end the loading, merge the
 * listed rows with the player's own, refresh the seen ranks if asked, and raise ScoresLoaded. Init
 * has to come first, as it supplies the managers and subscribes to the events that cause further
 * reloads. Restart clears _isRunning, after which a late server answer is dropped.
 */
using System.Diagnostics.CodeAnalysis;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Social;
using Tilewind.Player;
using Tilewind.Player.Database;
using Tilewind.Player.Profiles;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Leaderboards;

/// <summary>
/// Fetches the five leaderboards, places the player's rows in them, and tracks the ranks that the player has seen.
/// </summary>
/// <remarks>
/// A reload marks its leaderboards as loading, and only those take their rows from an answer. Fetches may overlap. Without a
/// connection or a session, the records of the last answers stand in; the next sign-in fetches again. There is no timed refresh.
/// </remarks>
public sealed class LeaderboardManager : ILeaderboardManager
{
    private const string Weekly = LeaderboardFilterTypes.PlayersWeekly;
    private const string TrophiesLockUid = "trophies";

    /// <summary>
    /// The player leaderboards that rank by the profile's trophies. The weekly one has a score of
    /// its own and is left out.
    /// </summary>
    private static readonly string[] s_globalPlayerCategories =
        [LeaderboardFilterTypes.PlayersWorld, LeaderboardFilterTypes.PlayersCountry];

    private static readonly string[] s_playerCategories = [Weekly, .. s_globalPlayerCategories];
    private static readonly string[] s_groupCategories = [LeaderboardFilterTypes.TeamsWorld, LeaderboardFilterTypes.TeamsCountry];
    /// <summary>
    /// Static fields are initialized in the order of the text, so this array has to stay below the
    /// ones it is built from.
    /// </summary>
    private static readonly string[] s_allCategories = [.. s_playerCategories, .. s_groupCategories];

    /// <summary>
    /// The order decides which leaderboard opens when several have news: the first match wins.
    /// </summary>
    private static readonly string[] s_categoriesByUrgency =
    [
        Weekly,
        LeaderboardFilterTypes.PlayersCountry,
        LeaderboardFilterTypes.PlayersWorld,
        LeaderboardFilterTypes.TeamsCountry,
        LeaderboardFilterTypes.TeamsWorld,
    ];

    /// <summary>
    /// LoadScores fetches only if the previous screen is one of these. The other reloads do not
    /// look at it.
    /// </summary>
    private static readonly ScreenType[] s_loadingInvokingScreens =
        [ScreenType.None, ScreenType.LoadingScreen, ScreenType.LevelScreen];

    /// <summary>
    /// All five entries exist from the start and are not removed, so the indexer works for each
    /// known name and throws for any other.
    /// </summary>
    private readonly Dictionary<string, CategoryScoresData> _filteredScoresDataByCategory =
        s_allCategories.ToDictionary(static category => category, CreateEntry);

    private readonly RanksDeltas _cachedDeltas = new();
    private GameNotificationManager _notificationManager = null!;
    private IScreensManager _screensManager = null!;
    private IModalsManager _modalsManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IAccountManager _accountManager = null!;
    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ISocialManager _socialManager = null!;
    private ILockManager _lockManager = null!;
    private WeeklyLeaderboardRewardsManager _weeklyRewardsManager = null!;
    private WeeklyLeaderboardManager _weeklyLeaderboardManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private LeaderboardModalController? _leaderboardModalController;
    /// <summary>
    /// True between Subscribe and Restart. Work that resumes after a wait checks it again, because
    /// Restart may have run meanwhile.
    /// </summary>
    private bool _isRunning;

    public event Action? ScoresLoaded;

    public bool GotAtLeastOneResponse { get; private set; }

    /// <summary>
    /// The flag is tested first because the lock manager is null before Init.
    /// </summary>
    public bool IsTrophiesUnlocked => _isRunning && !_lockManager.IsLocked(TrophiesLockUid, LockItemType.Quests);

    /// <summary>The id under which the server lists the player.</summary>
    public string OwnUserUid => _brainCloudManager.ProfileId;

    private bool IsAnyLoading => s_allCategories.Any(category => GetFilteredScoresData(category).Loading);

    public void Init(IContext context)
    {
        _notificationManager = context.Resolve<GameNotificationManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _accountManager = context.Resolve<IAccountManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _socialManager = context.Resolve<ISocialManager>();
        _lockManager = context.Resolve<ILockManager>();
        _weeklyRewardsManager = context.Resolve<WeeklyLeaderboardRewardsManager>();
        _weeklyLeaderboardManager = context.Resolve<WeeklyLeaderboardManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _cachedDeltas.SetZeros();
        // This comes last because the handlers use the managers resolved above.
        Subscribe();
    }

    public void LoadScores()
    {
        if (!IsAnyLoading && s_loadingInvokingScreens.Contains(_screensManager.GetPreviousScreenType()))
            ReloadAllData(affectUi: true);
    }

    /// <summary>
    /// Sets the seen rank to 0 and marks it as visualized too, so that the reset itself does not
    /// count as a change of rank. The cached delta is cleared even without a player.
    /// </summary>
    public void ClearLastSeenRanks(string category)
    {
        if (_playerManager.Player?.SocialInfo is { } socialInfo)
        {
            socialInfo.SetLastSeenRank(category, 0);
            socialInfo.AssignSeenToVisualized(category);
        }

        _cachedDeltas.SetDelta(category, 0);
    }

    /// <summary>
    /// An unknown category gives null, and null &gt; 0 is false.
    /// </summary>
    public bool HasData(string category) => Find(category)?.ScoresCount > 0;

    public bool HasValidDataInAnyCategory() =>
        s_allCategories.Any(category => Find(category) is { Loading: false, UserPosition: >= 0, ScoresCount: > 0 });

    public int GetOwnPlayerRankPosition(string category) => Find(category)?.UserPosition ?? 0;

    public FilteredScoresData GetFilteredScoresData(string category) => _filteredScoresDataByCategory[category].Data;

    public bool HasWeeklyRewardForCurrentOwnPosition() => _weeklyRewardsManager.GetBestOwnReward() is not null;

    /// <summary>
    /// An unknown category and an unlisted or null uid both end as null here, and so as -1.
    /// </summary>
    public int GetOtherPlayerRankPosition(string category, string? userId) =>
        Find(category)?.FindPlayerInScoresWithIndex(userId, out _)?.Position ?? -1;

    public void UpdateLocalPlayerState(LocalPlayerUpdateData data, bool silentHandling)
    {
        // A player without trophies gets no own row from an answer either; see
        // ProcessRemotePlayerLeaderboard.
        if (!_isRunning || data.Trophies < 1)
            return;

        foreach (string category in s_globalPlayerCategories)
            GetFilteredScoresData(category).UpdateLocalPlayerScoreFor(data);

        if (!silentHandling)
            RefreshRanksAndNotifyUI();
    }

    /// <summary>
    /// This is the live object, which later refreshes change in place.
    /// </summary>
    public RanksDeltas GetLastDeltas() => _cachedDeltas;

    /// <summary>
    /// The entry gets a new data object, so a caller that still holds the old one keeps seeing the
    /// old rows.
    /// </summary>
    public void ResetWeeklyData() => PlayerEntry(Weekly).Reset();

    public void ReloadWeeklyData(bool affectUi)
    {
        // The mark has to be set before the fetch starts: only marked leaderboards take rows from
        // the answer, and LoadScores holds back while one is set.
        SetLoading([Weekly], true);
        GetScoresAsync(LeaderboardCategory.LeaderboardCategoryWeekly, affectUi).Forget();
    }

    public void ReloadAllData(bool affectUi)
    {
        SetLoading(s_allCategories, true);
        GetScoresAsync(LeaderboardCategory.LeaderboardCategoryAll, affectUi).Forget();
    }

    public (string Category, int Status) GetCategoryBasedOnNotifications(string defaultCategory)
    {
        // A status of 1 or more counts as news. If PlayersWorld and TeamsCountry both have some,
        // PlayersWorld is returned, as it stands earlier in the list.
        string? withNews = s_categoriesByUrgency.FirstOrDefault(category => StatusOf(category) >= 1);
        // Without news the status is read from TeamsWorld. The default category is not looked up,
        // so an unknown name passes through without an exception.
        return (withNews ?? defaultCategory, StatusOf(withNews ?? LeaderboardFilterTypes.TeamsWorld));

        int StatusOf(string category) =>
            _notificationManager.GetLeaderboardNotifier(LeaderboardFilterTypes.CategoryToNotifierType(category)).GetStatus();
    }

    public void ShowLeaderboard(string tab, ShowMode showMode)
    {
        if (!IsTrophiesUnlocked)
            return;

        _leaderboardModalController = _modalsBuilder.CreateModalView<LeaderboardModalController>(ModalsType.LeaderboardModal)!;
        _leaderboardModalController.SetupCategory(tab);
        _leaderboardModalController.ShowModal(showMode);
    }

    public void AutoShowLeaderboard(string tab, ShowMode showMode)
    {
        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name,
            DauInteractions.AutoPopups.GameEvent,
            CurrencyFlow.GameEvents.WeeklyLeaderboard,
            notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(
            DauInteractions.TapOnAutoPopups.GameEventClick, DauInteractions.TapOnAutoPopups.GameEventClose);
        ShowLeaderboard(tab, showMode);
    }

    public void HideLeaderboard()
    {
        // A modal that is already hiding does not count as showing and is not hidden again.
        if (_leaderboardModalController is not null
            && _modalsManager.IsShowingModal(ModalsType.LeaderboardModal, includingHidingModals: false))
        {
            _leaderboardModalController.Hide();
        }
    }

    public void Restart()
    {
        // A second call, or one before Init, ends here, before the account manager is touched.
        if (!_isRunning)
            return;

        _isRunning = false;
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        _accountManager.Authenticated -= OnAuthenticated;
        _accountManager.TeamChanged -= OnTeamChanged;
        _accountManager.TeamDataChanged -= ReloadTeamsData;
        _accountManager.OnAvatarChanged -= UpdateLocalPlayerAvatar;
        _accountManager.ProfileUpdated -= OnProfileUpdated;
    }

    /// <summary>
    /// Only the stored records go; the rows and records in memory stay until something replaces
    /// them.
    /// </summary>
    public void ResetLeaderboards()
    {
        DbManager.DropAllCollections<BCPlayerLeaderboardData>();
        DbManager.DropAllCollections<BCGroupLeaderboardData>();
    }

    /// <summary>
    /// The record type chosen here must match the casts in PlayerEntry and GroupEntry, which would
    /// throw otherwise.
    /// </summary>
    private static CategoryScoresData CreateEntry(string category) => LeaderboardFilterTypes.IsOfTeams(category)
        ? new CategoryScoresDataWithCaching<BCGroupLeaderboardData>(category, static (record, key) => record.Category = key)
        : new CategoryScoresDataWithCaching<BCPlayerLeaderboardData>(category, static (record, key) => record.Category = key);

    private FilteredScoresData? Find(string category) => _filteredScoresDataByCategory.GetValueOrDefault(category)?.Data;

    private CategoryScoresDataWithCaching<BCPlayerLeaderboardData> PlayerEntry(string category) =>
        (CategoryScoresDataWithCaching<BCPlayerLeaderboardData>)_filteredScoresDataByCategory[category];

    private CategoryScoresDataWithCaching<BCGroupLeaderboardData> GroupEntry(string category) =>
        (CategoryScoresDataWithCaching<BCGroupLeaderboardData>)_filteredScoresDataByCategory[category];

    private void SetLoading(string[] categories, bool isLoading)
    {
        foreach (string category in categories)
            GetFilteredScoresData(category).Loading = isLoading;
    }

    /// <summary>Ends the loading of a category, and returns whether it was loading.</summary>
    private bool EndLoading(string category)
    {
        FilteredScoresData data = GetFilteredScoresData(category);
        // The flag is read before it is cleared, because the caller merges rows only if the
        // category was still waiting for them.
        bool wasLoading = data.Loading;
        data.Loading = false;
        return wasLoading;
    }

    private void Subscribe()
    {
        // Restart clears _isRunning, so the flag must be set after it.
        Restart();
        _isRunning = true;
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _accountManager.Authenticated += OnAuthenticated;
        _accountManager.TeamChanged += OnTeamChanged;
        _accountManager.TeamDataChanged += ReloadTeamsData;
        _accountManager.OnAvatarChanged += UpdateLocalPlayerAvatar;
        _accountManager.ProfileUpdated += OnProfileUpdated;
    }

    private void OnConnectivityChanged(bool isReachable)
    {
        // A lost connection leaves the rows as they are.
        if (isReachable)
            ReloadAllData(affectUi: false);
    }

    private void OnAuthenticated() => ReloadAllData(affectUi: true);

    private void OnProfileUpdated(IPlayer player)
    {
        foreach (string category in s_allCategories)
            GetFilteredScoresData(category).Clear();

        // The reload below reads its week from this manager, so the rebinding comes first.
        _weeklyLeaderboardManager.Rebind();
        ReloadAllData(affectUi: false);
    }

    /// <summary>The place of another team is no climb.</summary>
    private void OnTeamChanged()
    {
        foreach (string category in s_groupCategories)
            ClearLastSeenRanks(category);

        ReloadTeamsData();
    }

    private void ReloadTeamsData()
    {
        // A new object also forgets the own position, which Clear would keep. The old team's place
        // must not pass for the new team's.
        foreach (string category in s_groupCategories)
            GroupEntry(category).Data = new FilteredScoresData { Loading = true };

        // The global request also covers the world and country leaderboards of players. They are
        // not marked here, so unless another reload has marked them, their records are saved but
        // their rows stay.
        GetScoresAsync(LeaderboardCategory.LeaderboardCategoryGlobal, affectUi: true).Forget();
    }

    private void UpdateLocalPlayerAvatar()
    {
        foreach (FilteredScoresData data in s_playerCategories.Select(GetFilteredScoresData))
        {
            // The row found is a copy, so the changed one has to be written back at its index. Its
            // position and trophies stay the same.
            if (data.FindOwnScore(out int index) is { } own)
                data.Replace(own with { Avatar = _accountManager.Profile.Avatar }, index);
        }
    }

    /// <summary>
    /// Collects what to ask for, then sends one request or falls back to the stored records. The
    /// request object travels with the callbacks, so the answer is handled for exactly the
    /// categories that were asked for.
    /// </summary>
    private async Task GetScoresAsync(LeaderboardCategory filter, bool affectUi)
    {
        bool hasGlobal = filter.HasFlag(LeaderboardCategory.LeaderboardCategoryGlobal);
        var request = new Request(hasGlobal ? s_globalPlayerCategories : [], hasGlobal ? s_groupCategories : [], null, affectUi);
        Dictionary<string, RotatingLeaderboardPeriodParams> joinedPeriods = [];
        bool debugMode = false;
        if (filter.HasFlag(LeaderboardCategory.LeaderboardCategoryWeekly))
        {
            await _weeklyLeaderboardManager.GetWeeklyLeaderboardConfigAsync();
            // The snapshot is taken after the configuration has arrived and before the request
            // leaves. ProcessRemoteLeaderboards compares it with the current period when the
            // answer comes.
            request = request with { Players = [.. request.Players, Weekly], Week = _weeklyLeaderboardManager.TakeSnapshot() };
            joinedPeriods[_weeklyLeaderboardManager.GetWeeklyLeaderboardUidForBrainCloud()] =
                _weeklyLeaderboardManager.ParamsLastJoinedPeriod;
            debugMode = _weeklyLeaderboardManager.DebugMode;
        }

        // Restart may have run during the wait above.
        if (!_isRunning)
            return;

        if (!ConnectivityStatusManager.ConnectivityReachable || !_brainCloudManager.IsAuthenticated)
        {
            ProcessCachedLeaderboards(request);
            return;
        }

        // The last argument is the fallback: it handles the same request from the stored records.
        _brainCloudManager.GetLeaderboards(
            request.Players,
            request.Groups,
            debugMode,
            joinedPeriods,
            reply => ProcessRemoteLeaderboards(request, reply.Response!),
            () => ProcessCachedLeaderboards(request));
    }

    /// <summary>
    /// Handles each category even if it has no stored record, because that call also ends its
    /// loading. The results are ignored, since these records need no saving.
    /// </summary>
    private void ProcessCachedLeaderboards(Request request)
    {
        foreach (string category in request.Players)
            ProcessPlayerRecord(category, PlayerEntry(category).LoadLeaderboardFromCache());

        foreach (string category in request.Groups)
            ProcessGroupRecord(category, GroupEntry(category).LoadLeaderboardFromCache());

        if (request.AffectsUi)
            RefreshRanksAndNotifyUI();

        ScoresLoaded?.Invoke();
    }

    /// <summary>Takes an answer. A leaderboard that is missing from it stops loading and keeps its rows.</summary>
    private void ProcessRemoteLeaderboards(Request request, BCLeaderboardsData answer)
    {
        if (!_isRunning)
            return;

        GotAtLeastOneResponse = true;
        // The weekly leaderboard is handled further down, because its answer counts only for the
        // period it was asked about.
        foreach (string category in request.Players.Where(static category => category != Weekly))
        {
            BCPlayerLeaderboardData? record = answer.PlayerLeaderboards?.GetValueOrDefault(category);
            // The record is saved even if its rows were not taken. When two fetches overlap, the
            // first answer fills the rows and ends the loading, and the second one only updates
            // the stored record.
            if (ProcessPlayerRecord(category, record))
                PlayerEntry(category).Save(record);
        }

        foreach (string category in request.Groups)
        {
            BCGroupLeaderboardData? record = answer.GroupLeaderboards?.GetValueOrDefault(category);
            if (ProcessGroupRecord(category, record))
                GroupEntry(category).Save(record);
        }

        // An answer about a week that has been closed meanwhile must not touch the next one.
        if (request.Week is { } week && _weeklyLeaderboardManager.IsSamePeriod(week))
            ProcessRemoteWeek(week, answer.PlayerLeaderboards?.GetValueOrDefault(Weekly));

        if (request.AffectsUi)
            RefreshRanksAndNotifyUI();

        ScoresLoaded?.Invoke();
    }

    private void ProcessRemoteWeek(WeeklySnapshot week, BCPlayerLeaderboardData? record)
    {
        // The final standings decide the prize, so they count even if an earlier answer has ended the loading.
        GetFilteredScoresData(Weekly).Loading |= week.HasEnded;
        // If the server did not know the period, the weekly data has just been reset, and saving
        // the record would bring it back.
        if (!ProcessPlayerRecord(Weekly, record))
            return;

        PlayerEntry(Weekly).Save(record);
        // The list may contain null rows. A player who is not listed counts as 0.
        int listedScore = record.Leaderboard.Find(row => row?.PlayerId == OwnUserUid)?.Score ?? 0;
        _weeklyLeaderboardManager.TakeAnswer(week, listedScore);
    }

    /// <summary>Returns false if there is no record, or the server does not know its period.</summary>
    private bool ProcessPlayerRecord(string category, [NotNullWhen(true)] BCPlayerLeaderboardData? record)
    {
        // Loading ends before the checks, so a missing record ends it too. It must also come
        // before the weekly handling, which may start a new reload whose mark would otherwise be
        // cleared here.
        bool wasLoading = EndLoading(category);
        // The weekly handling runs even if the category was not loading, so the rewards follow
        // each weekly record that gets this far.
        if (record is null || (category == Weekly && !TryHandleWeeklyLeaderboardData(record)))
            return false;

        if (wasLoading)
            ProcessRemotePlayerLeaderboard(category, record);

        return true;
    }

    private bool ProcessGroupRecord(string category, [NotNullWhen(true)] BCGroupLeaderboardData? record)
    {
        // EndLoading must stay on the left: with the null check first, a missing record would
        // leave the leaderboard loading.
        if (EndLoading(category) && record is not null)
            ProcessRemoteGroupLeaderboard(category, record);

        return record is not null;
    }

    private bool TryHandleWeeklyLeaderboardData(BCPlayerLeaderboardData record)
    {
        // The rewards are taken over even if the period turns out to be unknown.
        _weeklyRewardsManager.UpdateRewards(record.PayoutRules);
        if (!record.PeriodNotFound)
            return true;

        // Without a joined period, asking again would only bring the same answer.
        bool hadJoined = _weeklyLeaderboardManager.HaveJoinedSomePeriod;
        // The joined state has been read above, before the two resets can affect it. The rows go
        // first, so that the reload below marks the new data object.
        ResetWeeklyData();
        _weeklyLeaderboardManager.Reset();
        if (hadJoined && ConnectivityStatusManager.ConnectivityReachable)
            ReloadWeeklyData(affectUi: true);

        return false;
    }

    /// <summary>
    /// Turns a record into rows and merges them with the player's own row. Null entries are
    /// dropped, and the own row is recognized by the server's id for the player.
    /// </summary>
    private void ProcessRemotePlayerLeaderboard(string category, BCPlayerLeaderboardData record)
    {
        Profile profile = _accountManager.Profile;
        string ownUid = OwnUserUid;
        // Weekly trophies are counted apart from the profile's total.
        int ownScore = category == Weekly ? _weeklyLeaderboardManager.WeeklyTrophiesScore : profile.Trophies;
        // The server may lag behind the profile. If it lists the player with 1200 trophies and the
        // profile has 1250, the row gets 1250; with 1100 in the profile it keeps 1200. Weekly rows
        // stay as listed.
        List<Score> listed =
        [
            .. record.Leaderboard.OfType<BCPlayerLeaderboardEntry>()
                .Select(row => row.ToSocialUserInfo().ToScoreData(row.Rank, row.PlayerId == ownUid))
                .Select(row => row.IsOwnPlayer && category != Weekly && ownScore > row.Trophies
                    ? row with { Trophies = ownScore }
                    : row),
        ];

        // The profile's own uid is the device's id, which the rows of the server never show.
        Score own = profile.ToSocialUserInfo(ownScore).ToScoreData(0, isOwn: true) with { Uid = ownUid };
        // With a score below 1 no own row is handed over, so only the listed rows go into the
        // merge.
        GetFilteredScoresData(category).Merge(listed, ownScore >= 1 ? own : null);
    }

    private void ProcessRemoteGroupLeaderboard(string category, BCGroupLeaderboardData record)
    {
        // Without a team no row is marked as own, and the merge gets no own row. Unlike a player's
        // trophies, a team's listed score is not raised here.
        TeamData? team = _accountManager.IsInTeam ? _accountManager.Profile.CurrentTeam : null;
        List<Score> listed =
        [
            .. record.Leaderboard.OfType<BCGroupLeaderboardEntry>()
                .Select(row => row.ToSocialTeamInfo().ToScoreData(row.Rank, team is not null && row.GroupId == team.TeamUid)),
        ];
        GetFilteredScoresData(category).Merge(listed, team?.ToSocialTeamInfo().ToScoreData(0, isOwn: true));
    }

    /// <summary>
    /// Records the current ranks as seen, then compares them with the ranks last visualized and
    /// announces each leaderboard where they differ. Nothing changes while social features are
    /// locked or there is no player.
    /// </summary>
    private void RefreshRanksAndNotifyUI()
    {
        if (!_socialManager.IsSocialUnlocked || _playerManager.Player?.SocialInfo is not { } socialInfo)
            return;

        foreach (string category in s_allCategories)
        {
            // Positions of 0 and -1 mean that there is no rank, and the last seen one stays.
            if (GetOwnPlayerRankPosition(category) is > 0 and var position)
                socialInfo.SetLastSeenRank(category, position);

            // The last player of a leaderboard has overtaken no one.
            int lastSeenRank = socialInfo.GetLastSeenRank(category);
            // A row with a higher position number stands below the player. With a last seen rank
            // of 5 and rows only down to 5 there is none, so the leaderboard is skipped and its
            // cached delta stays as it was.
            if (!GetFilteredScoresData(category).GetScores().Any(row => row.Position > lastSeenRank))
                continue;

            int delta = socialInfo.GetVisualizedSeenRankDif(category);
            // A delta of 0 is stored as well, which clears an earlier one, but it raises no event.
            _cachedDeltas.SetDelta(category, delta);
            if (delta == 0)
                continue;

            LeaderboardRankChangedEvent message = _eventDispatcher.GetMessage<LeaderboardRankChangedEvent>();
            message.Set(LeaderboardFilterTypes.CategoryToNotifierType(category));
            _eventDispatcher.TriggerEvent(message);
        }
    }

    /// <param name="Week">The tournament as it was when the request left; null if the weekly board is not asked for.</param>
    private sealed record Request(string[] Players, string[] Groups, WeeklySnapshot? Week, bool AffectsUi);
}
