/*
 * Keeps the standings in LeaderboardData, which ProcessRemoteData rebuilds from a backend record,
 * either a new reply or the stored one. FetchData and SubmitScore both send through CallAsync,
 * which waits for the reply, drops it if the event's state has changed, and otherwise shows and
 * stores the record. Offline nothing is sent: a fetch returns the standings at hand, while a
 * submit writes the score into the stored record and sets _shouldSubmitScore, which turns a later
 * fetch into a submit.
 */
using System.Text.Json;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Teams;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.Social;
using Tilewind.Player;
using Tilewind.Player.Database;

namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>The standings from the backend. The last record is stored, so that they show offline and after a restart.</summary>
/// <remarks>A score that could not be sent goes out in place of the next fetch, as long as the event runs.</remarks>
public sealed class TeamEventLeaderboard : ITeamEventLeaderboard
{
    private const string DefaultCountry = "US";

    private readonly TeamEvent _ownerEvent;
    private readonly bool _battleMode;
    private readonly BrainCloudManager _brainCloudManager;
    private readonly IAccountManager _accountManager;
    private readonly ISocialManager _socialManager;
    private readonly IPlayerManager _playerManager;

    /// <summary>
    /// Set when a submit finds no connection or gets no successful answer. It makes ShouldSyncScore
    /// ask for a submit even if the two scores are equal.
    /// </summary>
    private bool _shouldSubmitScore;

    /// <param name="ownerEvent">Runs the backend's scripts and knows the prizes.</param>
    /// <param name="context">The services of the running game.</param>
    /// <param name="battleMode">Whether the list of teams always has a row for the player's.</param>
    public TeamEventLeaderboard(TeamEvent ownerEvent, IContext context, bool battleMode)
    {
        (_ownerEvent, _battleMode) = (ownerEvent, battleMode);
        // The services must be resolved before the stored record is processed below, as
        // ProcessRemoteData uses them.
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _socialManager = context.Resolve<ISocialManager>();
        _playerManager = context.Resolve<IPlayerManager>();

        // A record can outlast its state, as when a server copy replaces the save.
        if (ownerEvent.State is { LocalLeaderboardVersion: var version } && CachedRemoteData?.LocalLeaderboardVersion == version)
            ProcessRemoteData(CachedRemoteData, fromServer: false);
    }

    public TeamCoopLeaderboardData? LeaderboardData { get; private set; }

    public bool FetchingDataNow { get; private set; }

    /// <summary>
    /// Goes to the database at each access, so UpdateCachedScore can read back its own change.
    /// </summary>
    private BCTeamEventData? CachedRemoteData => DbManager.LoadDataById<BCTeamEventData>(_ownerEvent.Uid);

    private string OwnUserUid => _brainCloudManager.ProfileId;

    /// <summary>
    /// Comparing the scores also catches points that no submit has carried yet: 120 now against 100
    /// submitted turns the next fetch into a submit. Once the event has finished, a fetch stays a
    /// fetch.
    /// </summary>
    private bool ShouldSyncScore => _ownerEvent is { Joined: true, Finished: false }
        && (_shouldSubmitScore || _ownerEvent.CurrentOwnScore != _ownerEvent.CurrentSubmittedOwnScore);

    public Task<TeamCoopLeaderboardData?> FetchData(string eventUid, string? leaderboardId, int leaderboardVersion)
    {
        if (!ConnectivityStatusManager.ConnectivityReachable)
            return Task.FromResult(LeaderboardData);

        // The reply to a submit carries the standings too, so one call serves both purposes.
        return ShouldSyncScore
            ? SubmitScore(_ownerEvent.CurrentOwnScore, eventUid)
            : CallAsync(
                (success, failure) => _ownerEvent.FetchTeamEvent(eventUid, leaderboardId, leaderboardVersion, success, failure),
                isSubmit: false);
    }

    public Task<TeamCoopLeaderboardData?> SubmitScore(int ownScore, string eventUid)
    {
        if (ConnectivityStatusManager.ConnectivityReachable)
        {
            return CallAsync(
                (success, failure) => _ownerEvent.SubmitTeamEventScore(eventUid, ownScore, success, failure), isSubmit: true);
        }

        // The score also goes into the stored record, so that the standings returned here can
        // already show it.
        _shouldSubmitScore = true;
        UpdateCachedScore(ownScore);
        return Task.FromResult(LeaderboardData);
    }

    public void Release()
    {
        // The stored record has to go as well, or the constructor could bring the standings back.
        if (CachedRemoteData is not null)
            DbManager.DeleteDataById<BCTeamEventData>(_ownerEvent.Uid);

        (LeaderboardData, _shouldSubmitScore) = (null, false);
    }

    /// <summary>
    /// Missing friend data gives the default country, and missing extra data means never nudged.
    /// The entry derives its contribution group from the score.
    /// </summary>
    private static TeamCoopLeaderboardEntryData ToEntry(BCTeamEventMembersData member) => new(
        member.PlayerId, member.PlayerName, member.PictureUrl, member.SummaryFriendData?.Country ?? DefaultCountry, member.Score)
    {
        LastNudgedTimestamp = member.EventExtraData?.LastNudgedTimestamp ?? 0,
    };

    private static TeamVsTeamLeaderboardEntryData ToEntry(BCTeamVsTeamData team) =>
        new(team.TeamUid, team.TeamName, team.GroupSummaryData?.Icon, team.TeamScore);

    /// <summary>
    /// Turns a pair of callbacks into one awaited reply, where null stands for a call that failed
    /// or was not made. A reply that reports failure throws.
    /// </summary>
    private async Task<TeamCoopLeaderboardData?> CallAsync(Action<Action<BCTeamEventResponse>, Action> send, bool isSubmit)
    {
        // Taken before the first await, so that a change during the save is noticed too.
        PBTeamCoopEventState? state = _ownerEvent.State;
        var answer = new TaskCompletionSource<BCTeamEventResponse?>();
        FetchingDataNow = true;
        // A score goes out only if the save before it succeeds; otherwise the submit ends like a
        // call without an answer. TrySetResult lets a second callback pass without an exception.
        if (!isSubmit || await _playerManager.SaveFrameAsync())
            send(reply => answer.TrySetResult(reply), () => answer.TrySetResult(null));
        else
            answer.SetResult(null);

        BCTeamEventResponse? response = await answer.Task;
        // Cleared ahead of the returns and the throw below, so none of them leaves it set.
        FetchingDataNow = false;

        // The answer is about a team or a period that the player has left meanwhile.
        if (_ownerEvent.State != state)
            return null;

        // Must precede the throw and the later returns, which would otherwise lose the mark. The
        // pattern matches a null response as well.
        _shouldSubmitScore |= isSubmit && response is not { IsSuccess: true };
        if (response is { IsSuccess: false })
        {
            throw new InvalidOperationException(
                (isSubmit ? "Error submitting score: " : "Error fetching score: ")
                + JsonSerializer.Serialize(response, GameJson.Options));
        }

        // A record without a version is malformed, and must not replace the standings.
        if (response?.Response?.TeamEventData is not { LocalLeaderboardVersion: not 0 } record)
            return null;

        ProcessRemoteData(record, fromServer: true);
        // The record is looked up by this uid later, so it is set before saving.
        record.EventUid = _ownerEvent.Uid;
        DbManager.SaveData(record);
        // Still null if the player is in no team, since ProcessRemoteData then builds nothing.
        return LeaderboardData;
    }

    private void UpdateCachedScore(int score)
    {
        if (LeaderboardData is null || LeaderboardData.OwnScore == score || CachedRemoteData is null)
            return;

        // Only the player's row changes; the team's total stays as the backend last gave it.
        DbManager.UpdateDataById<BCTeamEventData>(_ownerEvent.Uid, record =>
        {
            foreach (BCTeamEventMembersData member in record.Members.Where(member => member.PlayerId == OwnUserUid))
                member.Score = score;
        });
        // Rebuilding ranks the rows again with the new score.
        ProcessRemoteData(CachedRemoteData, fromServer: false);
    }

    private void ProcessRemoteData(BCTeamEventData? record, bool fromServer)
    {
        // Cleared first, so a missing record or a player without a team leaves no old standings
        // behind.
        LeaderboardData = null;
        if (record is null || !_accountManager.IsInTeam)
            return;

        int ownScore = record.Members.Find(member => member.PlayerId == OwnUserUid)?.Score ?? 0;
        // Only a server record proves which score has arrived. A stored one may hold an unsent
        // score from UpdateCachedScore, and confirming that would hide the difference
        // ShouldSyncScore looks for.
        if (fromServer)
            _ownerEvent.SetSubmittedScore(ownScore);

        var data = new TeamCoopLeaderboardData(
            ownScore, record.TeamScore ?? 0, record.LocalLeaderboardVersion, record.LocalLeaderboardId)
        {
            TeamLeaderboardEntries = record.Members.ConvertAll(ToEntry),
            TeamVsTeamLeaderboardEntries = record.Teams.ConvertAll(ToEntry),
        };
        // Comes before the ranking, so that the added rows are sorted and get ranks and prizes
        // too.
        ExtendLeaderboardDataWithMissingTeamMates(data);

        // A team's row has room for one item of its prize.
        data.AssignRanks(
            _ownerEvent.GetContributionRewardBasedOnRankIndex,
            place => _ownerEvent.GetTeamRewardBasedOnRankIndex(place).TakeLast(1).ToDictionary());
        LeaderboardData = data;
    }

    /// <summary>
    /// Adds rows for people the record does not mention, such as teammates who have not scored yet.
    /// The lists in data are changed in place.
    /// </summary>
    private void ExtendLeaderboardDataWithMissingTeamMates(TeamCoopLeaderboardData data)
    {
        List<TeamCoopLeaderboardEntryData> members = data.TeamLeaderboardEntries;
        HashSet<string?> listed = [.. members.Select(static member => member.PlayerId)];
        // The query runs while AddRange fills members, so it tests against the separate set of
        // ids. The player is left out here and handled below.
        members.AddRange(
            from mate in _socialManager.TeamMates
            where mate.Uid != OwnUserUid && !listed.Contains(mate.Uid)
            select new TeamCoopLeaderboardEntryData(mate.Uid, mate.Name, mate.Avatar, mate.Country, score: 0));

        Profile profile = _accountManager.Profile;
        // The player's row takes the local score, where a missing teammate gets 0.
        if (!listed.Contains(OwnUserUid))
            members.Add(new(OwnUserUid, profile.Name, profile.Avatar, profile.Country, _ownerEvent.CurrentOwnScore));

        List<TeamVsTeamLeaderboardEntryData> teams = data.TeamVsTeamLeaderboardEntries;
        // A row with score 0 sorts behind each team that has points. Outside battle mode the list
        // stays as the record has it.
        if (_battleMode && profile.CurrentTeam is { } own && !teams.Exists(team => team.TeamUid == own.TeamUid))
            teams.Add(new(own.TeamUid, own.Name, own.Icon, score: 0));
    }
}
