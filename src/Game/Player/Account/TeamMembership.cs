/*
 * Decides which team the player is in, stores it in the account's profile and tells listeners.
 * Server answers enter through UpdateTeamWithServerData, which passes teams that list the player
 * on to SetTeamData; callers can also use that method directly. SetTeamData compares the new team
 * with the stored one, and ReportChange logs the analytics event and raises TeamChanged. Init must
 * run first, because recognising the player needs the backend's profile id.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Records.Teams;
using Tilewind.Core;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player.State;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Player.Account;

/// <summary>Keeps the player's team in the profile and reports when it changes.</summary>
internal sealed class TeamMembership(IAccountManager account)
{
    private BrainCloudManager _brainCloudManager = null!;

    public event Action? TeamChanged;

    public event Action? TeamDataChanged;

    public bool IsCurrentUserLeaderOrCoLeader =>
        account.Profile.CurrentTeam?.Members?.Find(member => member.Uid == _brainCloudManager.ProfileId) is { } own
        && (own.IsOwner || own.IsAdmin);

    public void Init(IContext context) => _brainCloudManager = context.Resolve<BrainCloudManager>();

    public void SetTeamData(TeamData? teamData, bool lastSocialModalOpening)
    {
        TeamData? previous = account.Profile.CurrentTeam;
        bool isSameTeam = teamData?.TeamUid == previous?.TeamUid;
        // The same team without the player among its members means that the player was removed,
        // and a missing member list counts the same. For a different team the list is not checked
        // here.
        bool isRemoved = isSameTeam && teamData is not null && teamData.Members?.Exists(member => IsPlayer(member.Uid)) != true;
        TeamData? team = isRemoved ? null : teamData;
        if (team is not null && previous is not null)
        {
            // The clock may have been ahead when the player joined.
            if (previous.JoinedAt > 0)
                team.JoinedAt = Math.Min(previous.JoinedAt, Util.UnixUtcTimestamp());

            if (isSameTeam && (previous.Name, previous.Icon) != (team.Name, team.Icon))
                TeamDataChanged?.Invoke();
        }

        account.Profile.CurrentTeam = team;
        if (isRemoved || !isSameTeam)
            ReportChange(previous, lastSocialModalOpening);
    }

    /// <summary>
    /// Takes the first team that lists the player; if none does, nothing changes. An empty or missing list means no team.
    /// </summary>
    public void UpdateTeamWithServerData(BCTeamData[]? teams)
    {
        if (teams is not { Length: > 0 })
        {
            SetTeamData(null, lastSocialModalOpening: false);
            return;
        }

        // Going backwards leaves the first match of the array in place: if both teams of [A, B]
        // list the player, B is set and then A replaces it.
        foreach (BCTeamData team in Enumerable.Reverse(teams))
        {
            if (team.groupMembers?.Values.Any(member => IsPlayer(member?.summaryFriendData?.Uid)) == true)
                SetTeamData(team.ToTeamData(), lastSocialModalOpening: false);
        }

        if (teams.Length > 1)
            EngineLog.Error("[DEBUG ACCOUNT ONLY] Found more than one team channels");
    }

    /// <summary>
    /// A null id matches nobody, even while the profile's own id is null.
    /// </summary>
    private bool IsPlayer(string? uid) => uid is not null && (uid == _brainCloudManager.ProfileId || uid == account.Profile.Uid);

    private void ReportChange(TeamData? previous, bool isJoinedFromPopup)
    {
        // The cache takes the previous team before the event reads it back. Without a previous
        // team, the event gets what the cache already held.
        TeamDataCacheProxy? cache = account.LocalPlayer?.TeamDataCacheProxy;
        if (previous is not null)
            cache?.UpdatePrevTeamData(previous);

        Analytics.LogEvent(account.Profile.CurrentTeam is { } team
            ? new TeamChangedEvent(team, cache?.GetPrevTeamData(), isJoinedFromPopup)
            : new TeamExitEvent(previous));
        TeamChanged?.Invoke();
    }
}
