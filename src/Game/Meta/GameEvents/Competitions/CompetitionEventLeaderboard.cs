/*
 * Requests go out through FetchItems and SubmitScore, and usable answers pass to TakeAnswer, which
 * keeps the backend's entries and copies version, id and submitted score into the saved state.
 * UpdateCachedLeaderboardData then turns the entries into rows, zones and a new display list,
 * triggers a save if _isDirty is set, and raises OnDataUpdated. Queries about places, rewards and
 * zones read the result of the last rebuild, so they are no fresher than that. After Release a
 * rebuild does nothing until another answer arrives.
 */
using System.Diagnostics.CodeAnalysis;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Players;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Player;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>
/// The player's league group in one competition: it fetches the group, submits the score and builds the display list.
/// </summary>
/// <remarks>
/// The standings are not saved; the first fetch after a start rebuilds them. A submit that fails or is made offline is owed, and
/// every fetch begins with it. A failed or malformed answer leaves the standings as they were.
/// </remarks>
public sealed class CompetitionEventLeaderboard
{
    private const string YourNameLocKey = "YOU_STANDART";
    /// <summary>
    /// The gain must exceed this: if 150 was last shown, 250 is not enough but 251 is.
    /// </summary>
    private const int ScoreDeltaToAutoShow = 100;
    /// <summary>
    /// Reaching this is enough, for example with 4 rows behind before the gain and 7 after it.
    /// </summary>
    private const int OvertakenToAutoShow = 3;
    private const int FallbackPromotionRatio = 10;
    private const int FallbackDemotionRatio = -1;

    private readonly Dictionary<League, LeagueRatio> _ratios = [];
    private readonly CompetitionGameEvent _ownerEvent;
    private readonly IGlobalGameEventDataProvider _dataProvider;
    private readonly GameEventStateProxy _stateProxy;
    private readonly IEventDispatcher _eventDispatcher;
    private readonly BrainCloudManager _brainCloudManager;
    private readonly IPlayerManager _playerManager;
    private readonly ILocalizationManager _localizationManager;
    private List<PlayerEventLeaderboardItem> _playerItems = [];
    /// <summary>
    /// The list of the last usable answer, to which AddOwnEntry may add the player. While it is
    /// null, rebuilds return at once.
    /// </summary>
    private List<BCLeaderboardUserData>? _entries;
    /// <summary>
    /// When set, it is an element of _entries, so a score written here reaches the player's row in
    /// the next rebuild.
    /// </summary>
    private BCLeaderboardUserData? _ownEntry;
    private LeagueZones? _zones;
    /// <summary>
    /// Set by a submit that fails or is made offline, and by an answer that lacks a score submitted
    /// earlier. A usable reply to a submit or a release clears it.
    /// </summary>
    private bool _shouldSubmitScore;
    private bool _isDirty;

    internal CompetitionEventLeaderboard(
        CompetitionGameEvent ownerEvent,
        CompetitionGameEventConfig config,
        IGlobalGameEventDataProvider dataProvider,
        IContext context)
    {
        _ownerEvent = ownerEvent;
        _dataProvider = dataProvider;
        _stateProxy = dataProvider.GameEventStateProxy;
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        // Reads the owner's special type, so _ownerEvent must be set before this call.
        ReadRatios(config);
    }

    /// <summary>Raised after each rebuild of the display list.</summary>
    public event Action? OnDataUpdated;

    /// <summary>Whether a request is in progress.</summary>
    public bool UpdatingData { get; private set; }

    /// <summary>Whether the standings arrived after the event had ended.</summary>
    public bool HasFinalStandings { get; private set; }

    /// <summary>The display list; null until the first answer and after the event's release.</summary>
    public List<EventLeaderboardItemBase>? CachedLeaderboardItems { get; private set; }

    /// <summary>The display list as it was at the last release.</summary>
    public List<EventLeaderboardItemBase>? LastLeaderboardItems { get; private set; }

    /// <summary>
    /// Between the claim and the release it is the league that was played, not the one that the player moved to.
    /// </summary>
    public League CurrentLeague =>
        State is { Status: (int)GameEventStatus.EndRewardCollected, CompetitiveState: { } played }
            ? (League)played.LastPlayedLeague
            : _stateProxy.GetCurrentLeague(EventUid);

    public bool IsInitialized => State is not null;

    public int CurrentScore => State?.CurrentScore ?? 0;

    public string OwnUserUid => _brainCloudManager.ProfileId;

    public bool IsPlayerDataLoaded => _playerItems.Count > 0;

    /// <summary>
    /// Nothing is synced after the end. Before it, an event that submits automatically syncs on any
    /// difference, such as 120 now against 100 submitted, while one with separate runs syncs only
    /// when a score is owed.
    /// </summary>
    public bool ShouldSyncScore =>
        !_ownerEvent.IsEnded && (_shouldSubmitScore || (_ownerEvent.ShouldAutoSubmit && CurrentScore != GetSubmittedScore()));

    private string EventUid => _ownerEvent.Uid;

    private PBGameEventState? State => _ownerEvent.State;

    private PBCompetitiveGameEventState? CState => State?.CompetitiveState;

    private CompetitionRewardsContainer Rewards => _ownerEvent.CompetitionRewards;

    private PlayerEventLeaderboardItem? OwnRow => _playerItems.Find(static row => row.Type == PlayerItemType.OwnSubmitted);

    /// <summary>Brings the standings up to date, first submitting a score that is owed.</summary>
    /// <param name="callback">Gets the display list and the league. It is not called if another request is on its way.</param>
    public void FetchItems(Action<List<EventLeaderboardItemBase>?, League>? callback)
    {
        // Done ahead of the submit branch, so that both kinds of request carry the replaced
        // version.
        if (State is { LocalLeaderboardVersion: 0 })
            State.LocalLeaderboardVersion = -1;

        if (ShouldSyncScore)
        {
            // During a level the run is set aside and the saved score is 0, but it is the run that is owed.
            SubmitScore(_ownerEvent.ShouldAutoSubmit ? CurrentScore : _ownerEvent.ScoreThatWouldBeLost, _ => Answer());
            return;
        }

        if (UpdatingData)
            return;

        // The caller still gets an answer here: the cached list, which is null if nothing has
        // arrived yet.
        if (State is null || !ConnectivityStatusManager.ConnectivityReachable)
        {
            Answer();
            return;
        }

        UpdatingData = true;
        _brainCloudManager.GetCompEventLeaderboard(
            EventUid,
            State.LocalLeaderboardVersion,
            State.LocalLeaderboardId,
            CurrentLeague.ToString(),
            reply => OnAnswered(reply.Response),
            () => OnAnswered(null));

        void OnAnswered(BCCompEventLeaderboardData? data)
        {
            // Cleared before the callback runs, because a fetch started from that callback would
            // otherwise return without an answer.
            UpdatingData = false;
            if (!IsUsable(data))
            {
                Answer();
                return;
            }

            TakeAnswer(data);
            // TakeAnswer sets the flag when a submitted score is saved but the answer has no entry
            // for the player. The saved score is then sent again, and the caller is answered only
            // after that second request.
            if (_shouldSubmitScore && !_ownerEvent.IsEnded)
            {
                SubmitScore(GetSubmittedScore(), OnResubmitted);
                return;
            }

            UpdateScore();
            Answer();
        }

        void OnResubmitted(List<EventLeaderboardItemBase>? items)
        {
            if (items is not { Count: > 0 })
                QzvDebug.LogError(
                    LogCat.General, $"EventLeaderboard: result list is {(items is null ? "null" : "empty")} after resubmit");

            Answer();
        }

        void Answer() => callback?.Invoke(CachedLeaderboardItems, CurrentLeague);
    }

    public void SubmitCurrentScore(Action<List<EventLeaderboardItemBase>?>? callback = null)
    {
        if (State is not null)
            SubmitScore(State.CurrentScore, callback);
    }

    /// <summary>Sends a score. Where the score is a run, success starts a new run from 0.</summary>
    /// <param name="score">The score to send.</param>
    /// <param name="callback">Gets the display list, whether or not the score arrived.</param>
    public void SubmitScore(int score, Action<List<EventLeaderboardItemBase>?>? callback)
    {
        // Only the fact that a score is owed is remembered, not the score passed in; the next
        // fetch works out the amount again.
        if (State is not { } state || !ConnectivityStatusManager.ConnectivityReachable)
        {
            _shouldSubmitScore = true;
            callback?.Invoke(CachedLeaderboardItems);
            return;
        }

        UpdatingData = true;
        // Puts the current score into the list before the request leaves, and triggers a save of
        // changes still pending. Before the first answer it has no effect.
        UpdateScore();
        SendWhenSavedAsync().Forget();

        async Task SendWhenSavedAsync()
        {
            // Read before the wait for the save, so the score goes to the league the player was in
            // when submitting.
            string league = CurrentLeague.ToString();
            // The request leaves only once the save has succeeded. A failed save is treated like a
            // failed request, which leaves the score owed.
            if (!await _playerManager.SaveFrameAsync())
            {
                OnAnswered(null);
                return;
            }

            _brainCloudManager.SubmitCompEventScore(
                EventUid,
                state.LocalLeaderboardVersion,
                state.LocalLeaderboardId,
                league,
                score,
                reply => OnAnswered(reply.Response),
                () => OnAnswered(null));
        }

        void OnAnswered(BCCompEventLeaderboardData? data)
        {
            UpdatingData = false;
            // Must come before TakeAnswer, which may set the flag again if the reply lacks the
            // player's entry; assigning it afterwards would lose that.
            _shouldSubmitScore = !IsUsable(data);
            if (!_shouldSubmitScore && State is not null)
            {
                TakeAnswer(data!);
                // The new run starts before the rebuild, so the run row shows the reset score, and
                // the dirty flag makes the same rebuild trigger the save.
                if (!_ownerEvent.ShouldAutoSubmit)
                {
                    _isDirty = true;
                    _ownerEvent.StartNewRun();
                }

                UpdateCachedLeaderboardData(submitted: true);
            }

            callback?.Invoke(CachedLeaderboardItems);
        }
    }

    /// <summary>Rebuilds the display list with the player's current score.</summary>
    public void UpdateScore() => UpdateCachedLeaderboardData(submitted: false);

    /// <summary>Rebuilds rows, zones and the display list from the last answer, if there is one.</summary>
    /// <param name="submitted">Whether that answer is the reply to a submit.</param>
    public void UpdateCachedLeaderboardData(bool submitted)
    {
        if (_entries is null)
            return;

        // A run has a row of its own, so the submitted row keeps the backend's score.
        if (_ownerEvent.ShouldAutoSubmit)
            _ownEntry?.Score = CurrentScore;

        bool isEnded = _ownerEvent.Status is GameEventStatus.Ended or GameEventStatus.EndRewardCollected;
        LeagueRules rules = GetRules();
        _playerItems = BuildRows(_entries, rules.League);
        // The zones are worked out with the demotion flag of the previous rebuild, so the new
        // value may be stored only afterwards. Once the event has ended, the flag keeps its last
        // value.
        _zones = LeagueZones.Of(_playerItems, rules, CurrentScore, isEnded, GetWasIinDemotionLastTime());
        if (!isEnded)
            SetLastTimeDemotionZone(_zones.IsInDemotionZone);

        List<EventLeaderboardItemBase> items = LeaderboardDisplayList.Build(_playerItems, rules, _zones);
        bool isOver = isEnded && !submitted;
        // The run row is left out when the event submits automatically, or when it is over and the
        // player has a submitted entry. An ended event without such an entry still gets the row,
        // as does the rebuild that follows a reply to a submit.
        if (!_ownerEvent.ShouldAutoSubmit && !(isOver && _ownEntry is not null))
        {
            // The run row is created without a place; the callback sets the place and its rewards
            // once InsertRun supplies it.
            LeaderboardDisplayList.InsertRun(
                items,
                CreateRunRow(rules.League),
                isTailed: isOver,
                (row, place) => row.SetPlaceAndDetermineRewards(place, rules.League, Rewards));
        }

        if (rules.HasZones)
            LeaderboardDisplayList.MarkZones(items, rules.League);

        TryForceSave();
        if (items.Count == 0)
        {
            QzvDebug.LogErrorFormat(
                LogCat.General,
                "EventLeaderboard: result list is empty after fetch and processed. Received dtos count {0}.",
                _entries.Count);
        }

        // Assigned before the event is raised, so handlers that read the property get the new
        // list.
        CachedLeaderboardItems = items;
        OnDataUpdated?.Invoke();
    }

    /// <summary>Saves the game if the standings changed any saved value.</summary>
    public void TryForceSave()
    {
        if (!_isDirty)
            return;

        // Cleared before the message goes out, so a handler that leads back here does not trigger
        // a second save.
        _isDirty = false;
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<LeaderboardMadeDirty>());
    }

    public int GetSubmittedScore() => CState?.CurrentSubmittedScore ?? 0;

    public string GetLeaderboardId() => State?.LocalLeaderboardId ?? "";

    public int GetTotalPlayerCount() => _playerItems.Count;

    public int GetBotCountForThisRace() => _playerItems.Count(static row => GameEventBase.BotMask.IsMatch(row.Uid));

    public bool DoesOwnItemExist() => OwnRow is not null;

    /// <summary>Returns the place after the last one if the player has no row.</summary>
    public int GetOwnPlace() => OwnRow?.Place ?? _playerItems.Count + 1;

    /// <summary>Returns <see cref="int.MaxValue"/> if the player has no row.</summary>
    public int GetOwnSubmittedPlace() => OwnRow?.Place ?? int.MaxValue;

    /// <summary>Returns the best place among the player's submitted rows, or <see cref="int.MaxValue"/> without one.</summary>
    public int GetTopSubmittedOwnPlace() =>
        _playerItems.Where(static row => row.Type == PlayerItemType.OwnSubmitted).Min(static row => (int?)row.Place)
        ?? int.MaxValue;

    /// <summary>
    /// Places count from 1 but the reward lookup counts from 0, hence the subtraction. Without a
    /// row the answer is false.
    /// </summary>
    public bool IsOwnInAnyWinningPlace() => OwnRow is { } row && Rewards.HasRewardForPlace(CurrentLeague, row.Place - 1);

    /// <summary>
    /// The number of rows with at least this score is the place counted from 0. With rows of 300,
    /// 200 and 100, a score of 200 gives 2, the third place, because ties count as ahead.
    /// </summary>
    public bool CanGetToWinningPlace(int score) =>
        Rewards.HasRewardForPlace(CurrentLeague, _playerItems.Count(row => row.Score >= score));

    /// <summary>Returns the reward of the player's place, or the league's consolation.</summary>
    public Dictionary<string, int>? GetOwnEndReward() => Rewards.GetEndReward(CurrentLeague, (OwnRow?.Place ?? 0) - 1);

    public bool HasFailureReward() => Rewards.HasFailureReward(CurrentLeague);

    /// <summary>
    /// Logs an error and returns false if no rebuild has produced zones yet. It still answers after
    /// a release, which keeps the zones.
    /// </summary>
    public bool IsInPromotionZone() => RequireZones()?.IsInPromotionZone ?? false;

    public bool IsInDemotionZone() => RequireZones()?.IsInDemotionZone ?? false;

    /// <summary>
    /// Returns -1 while there are no zones, without logging.
    /// </summary>
    public int GetIndexOfFirstNeutralZonePlayer() => _zones?.FirstNeutral ?? -1;

    public int GetIndexOfFirstDemotionZonePlayer() => _zones?.FirstDemoted ?? -1;

    public bool GetWasIinDemotionLastTime() => CState?.LastTimeInDemotionZone ?? false;

    public void SetLastTimeDemotionZone(bool isInZone)
    {
        // The comparison has to precede the assignment, or a change would never be noticed.
        _isDirty |= isInZone != GetWasIinDemotionLastTime();
        CState?.LastTimeInDemotionZone = isInZone;
    }

    /// <summary>
    /// Counts rows with a strictly lower score, so a tie is not behind. Take this snapshot before
    /// the score changes, since CheckForAutoShowCondition compares it with a fresh one.
    /// </summary>
    public LeaderboardAutoShowState GetAutoShowState()
    {
        List<PlayerEventLeaderboardItem> behind = _playerItems.FindAll(row => row.Score < CurrentScore);
        return new LeaderboardAutoShowState(
            CurrentScore > GetSubmittedScore(), behind.Count(static row => row.Type == PlayerItemType.Friend), behind.Count);
    }

    /// <summary>Whether a gain is worth showing the leaderboard for.</summary>
    /// <param name="previous">The state before the gain.</param>
    public bool CheckForAutoShowCondition(LeaderboardAutoShowState previous)
    {
        LeaderboardAutoShowState now = GetAutoShowState();
        // A tie with the first row counts as leading, and so does the player's own row at the top.
        // An empty list has no leader.
        bool isLeading = _playerItems is [var first, ..] && (CurrentScore >= first.Score || first.Uid == OwnUserUid);
        if (isLeading || now.PeopleBehind - previous.PeopleBehind >= OvertakenToAutoShow)
            return true;

        // For special events, only leading or overtaking enough rows can show the leaderboard.
        if (_ownerEvent.SpecialType != SpecialCompetitionEventType.None)
            return false;

        int lastShown = _ownerEvent.GetLastScoreShownInCurrentLeague();
        // True just for the gain that takes the score past the submitted one, and only if at least
        // 1 had been submitted before.
        bool hasBeatenRecord = now.CanSubmit && !previous.CanSubmit && GetSubmittedScore() >= 1;
        return lastShown == -1 || CurrentScore - lastShown > ScoreDeltaToAutoShow || hasBeatenRecord;
    }

    /// <summary>
    /// Takes the league from the state proxy, so it must run before a promotion or demotion;
    /// afterwards it would store the new league, and CurrentLeague would report that one after the
    /// claim.
    /// </summary>
    internal void UpdateLastPlayedLeague() => CState?.LastPlayedLeague = (int)_stateProxy.GetCurrentLeague(EventUid);

    internal void GoToStartLeague() => ChangeLeague(_stateProxy.GoToStartLeague);

    internal void PromotePlayer() => ChangeLeague(_stateProxy.PromoteCurrentLeague);

    internal void DemotePlayer() => ChangeLeague(_stateProxy.DemoteCurrentLeauge);

    /// <summary>Drops the standings. The zones stay, because the league change is shown after the release.</summary>
    internal void Release()
    {
        _playerItems = [];
        _entries = null;
        _ownEntry = null;
        _shouldSubmitScore = false;
        HasFinalStandings = false;
        // Has to precede the next line, which drops the only other reference held here to the
        // list.
        LastLeaderboardItems = CachedLeaderboardItems;
        CachedLeaderboardItems = null;
    }

    /// <summary>
    /// The lists are shared with the other leaderboard, not copied. The backend's entries are not
    /// taken over, so these rows and zones stay as they are until this leaderboard gets an answer
    /// of its own.
    /// </summary>
    internal void MigrateData(CompetitionEventLeaderboard other)
    {
        CachedLeaderboardItems = other.CachedLeaderboardItems;
        LastLeaderboardItems = other.LastLeaderboardItems;
        _playerItems = other._playerItems;
        _zones = other._zones;
    }

    private static bool IsUsable([NotNullWhen(true)] BCCompEventLeaderboardData? data)
    {
        if (data is { UserDataList: null })
            EngineLog.Error("EventLeaderboard: null leaderboard list returned from server");

        // An empty list is usable, but a missing list or one with a null entry is not. Both
        // requests treat an unusable answer like a failed one.
        return data?.UserDataList is { } entries && !entries.Contains(null!);
    }

    private void TakeAnswer(BCCompEventLeaderboardData data)
    {
        // Without a competitive state the answer is ignored as a whole, and earlier entries stay
        // in use.
        if (State is not { CompetitiveState: { } competitive } state)
            return;

        _ownerEvent.UpdateLastRemoteDataSyncTime();
        _entries = data.UserDataList!;
        if (_entries.Count == 0)
            EngineLog.Error("EventLeaderboard: empty leaderboard list returned from server");

        state.LocalLeaderboardVersion = data.UpdatedLeaderboardVersion;
        state.LocalLeaderboardId = data.UpdatedLeaderboardId;
        _ownEntry = _entries.Find(entry => entry.UserId == OwnUserUid);
        HasFinalStandings = _ownerEvent.IsEnded;
        // After the end the backend's score replaces the local one, so a run that was never
        // submitted counts as 0.
        if (HasFinalStandings)
        {
            state.CurrentScore = _ownEntry?.Score ?? 0;
            _isDirty = true;
        }

        if (_ownEntry is not null)
        {
            _isDirty |= competitive.CurrentSubmittedScore != _ownEntry.Score;
            competitive.CurrentSubmittedScore = _ownEntry.Score;
            return;
        }

        // The saved state says that a score was submitted, yet the answer has no entry for the
        // player, so it is owed again.
        _shouldSubmitScore |= competitive.CurrentSubmittedScore > 0;
        // Someone who has neither qualified nor scored gets no entry, and an empty list stays
        // empty.
        if ((_ownerEvent.IsQualified || state.CurrentScore >= 1) && _entries.Count > 0)
            AddOwnEntry(_entries);
    }

    /// <summary>
    /// Adds an entry made from the local profile, ranked after all others: with 20 entries it gets
    /// rank 21. Sorting by score may still put its row higher up.
    /// </summary>
    private void AddOwnEntry(List<BCLeaderboardUserData> entries)
    {
        QzvDebug.LogError(LogCat.General, "Player entry was not in the list for " + EventUid);
        Profile profile = _dataProvider.OwnProfile;
        _ownEntry = new BCLeaderboardUserData
        {
            UserId = OwnUserUid,
            UserName = profile.Name,
            AvatarUrl = profile.Avatar,
            Score = _ownerEvent.ShouldAutoSubmit ? CurrentScore : GetSubmittedScore(),
            Rank = entries.Count + 1,
            SummaryFriendData = new BCSummaryFriendData { Uid = OwnUserUid, Country = profile.Country },
        };
        entries.Add(_ownEntry);
    }

    /// <summary>The rows are sorted by score, but keep the backend's ranks as their places.</summary>
    private List<PlayerEventLeaderboardItem> BuildRows(List<BCLeaderboardUserData> entries, League league)
    {
        List<PlayerEventLeaderboardItem> rows = [];
        foreach (BCLeaderboardUserData entry in entries.OrderByDescending(static e => e.Score).ThenBy(static e => e.Rank))
        {
            var row = new PlayerEventLeaderboardItem(entry);
            row.SetPlaceAndDetermineRewards(entry.Rank, league, Rewards);
            // Compares with the entry that TakeAnswer found or added, so only that one becomes the
            // player's submitted row. It is checked before the team, so the player is never marked
            // as a friend.
            if (entry == _ownEntry)
            {
                row.SetType(PlayerItemType.OwnSubmitted);
                row.ReplaceName(_localizationManager.getLocalizedText(YourNameLocKey));
            }
            else if (_dataProvider.SocialManager.IsTeamMate(row.Uid))
            {
                row.SetType(PlayerItemType.Friend);
            }

            rows.Add(row);
        }

        return rows;
    }

    /// <summary>
    /// Builds the row of the run in progress, which exists beside the submitted row and is told
    /// apart from it by its type. It goes only into the display list, so counts and places taken
    /// from _playerItems ignore it.
    /// </summary>
    private PlayerEventLeaderboardItem CreateRunRow(League league)
    {
        var row = new PlayerEventLeaderboardItem(new PlayerEventLeaderboardDto
        {
            Uid = OwnUserUid,
            Name = _localizationManager.getLocalizedText(YourNameLocKey),
            Score = CurrentScore,
            League = league.ToString(),
        });
        row.UpdateProfile(_dataProvider.OwnProfile);
        row.SetType(PlayerItemType.OwnUnsubmitted);
        return row;
    }

    /// <summary>
    /// A league without a configured ratio gets the fallback ratios. Side map events have no zones,
    /// whatever their ratios.
    /// </summary>
    private LeagueRules GetRules()
    {
        League league = CurrentLeague;
        bool hasZones = _ownerEvent.SpecialType != SpecialCompetitionEventType.SideMap;
        return _ratios.TryGetValue(league, out LeagueRatio ratio)
            ? new LeagueRules(league, ratio.PromotionRatio, ratio.DemotionRatio, hasZones)
            : new LeagueRules(league, FallbackPromotionRatio, FallbackDemotionRatio, hasZones);
    }

    private LeagueZones? RequireZones()
    {
        if (_zones is null)
            QzvDebug.LogError(LogCat.General, "Impossible to define if promoted or demoted, zoneParams are null");

        return _zones;
    }

    /// <summary>
    /// The message follows the change, so its handlers already find the new league in the state
    /// proxy.
    /// </summary>
    private void ChangeLeague(Action<string> change)
    {
        change(EventUid);
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<LeagueChangeDone>());
    }

    private void ReadRatios(CompetitionGameEventConfig config)
    {
        // Missing ratios are logged as an error except for side map events, whose rules have no
        // zones.
        if (config.LeagueRatiosFbLength == 0 && _ownerEvent.SpecialType != SpecialCompetitionEventType.SideMap)
            EngineLog.Error("Promotion demotion ratios config not found");

        for (int i = 0; i < config.LeagueRatiosFbLength; i++)
        {
            // Entries without a value or with a key that is no league are skipped. If a league is
            // listed twice, the first ratio stays and the second is logged.
            if (config.LeagueRatiosFb(i) is { Value: { } ratio } entry
                && Enum.TryParse(entry.Key, ignoreCase: true, out League league)
                && !_ratios.TryAdd(league, ratio))
                QzvDebug.LogErrorFormat(
                    LogCat.General, "League enum parsing issue for {0} {1}", entry.Key, "which is listed twice");
        }
    }
}
