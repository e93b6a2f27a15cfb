/*
 * Handles asking to join a private team, withdrawing the request and accepting it. Each command
 * runs a chain of checks and writes the first failure, or the no-error code, to the message. Open
 * requests are stored under the team, one per applicant: Request opens one, and Cancel and Accept
 * both close it through TryClose, which demands the matching request id.
 */
using Tilewind.Formats.Messages.Rpc.Teams;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Features.Commands;

/// <summary>Requests to join a private team, which its owner or an admin can accept.</summary>
public sealed class JoinRequests : ServerFeature
{
    /// <summary>For each team, the ids of its open requests by their applicants.</summary>
    private static readonly StateKey<Dictionary<string, string>> s_requests = new("join-requests");

    private Groups Groups => Feature<Groups>();

    /// <summary>A player who asks again gets the id of the request that is still open.</summary>
    public RequestJoinTeamError Request(string playerId, RequestJoinTeam message)
    {
        // The order of the checks decides which error is reported when several apply: a player who
        // is already in a team hears only that, even if the requested team does not exist.
        if (Groups.FindOf(playerId) is not null)
            return RequestJoinTeamError.RequestJoinTeamErrorInTeam;

        if (Groups.Find(message.TeamUid) is not { } group)
            return RequestJoinTeamError.RequestJoinTeamErrorTeamNoExists;

        if (group.IsOpen)
            return RequestJoinTeamError.RequestJoinTeamErrorTeamType;

        if (group.Members.Count >= Group.MostMembers)
            return RequestJoinTeamError.RequestJoinTeamErrorTeamMembersLimit;

        if (group.Banned.Contains(playerId))
            return RequestJoinTeamError.RequestJoinTeamErrorCouldNotSend;

        Dictionary<string, string> requests = State.Of(s_requests, group.Id);
        // One id goes to both the store and the message: the open request's if there is one,
        // otherwise a new one.
        message.MessageId = requests[playerId] = requests.GetValueOrDefault(playerId) ?? World.NewId();
        return RequestJoinTeamError.RequestJoinTeamErrorNoError;
    }

    public CancelRequestJoinTeamError Cancel(string playerId, CancelRequestJoinTeam message)
    {
        if (Groups.FindOf(playerId) is not null)
            return CancelRequestJoinTeamError.CancelRequestJoinTeamErrorInTeam;

        if (Groups.Find(message.TeamUid) is not { } group)
            return CancelRequestJoinTeamError.CancelRequestJoinTeamErrorTeamNoExists;

        if (group.IsOpen)
            return CancelRequestJoinTeamError.CancelRequestJoinTeamErrorTeamType;

        return TryClose(group, playerId, message.MessageId)
            ? CancelRequestJoinTeamError.CancelRequestJoinTeamErrorNoError
            : CancelRequestJoinTeamError.CancelRequestJoinTeamErrorCouldNotCancel;
    }

    public AcceptRequestJoinTeamError Accept(string adminId, AcceptRequestJoinTeam message)
    {
        string applicantId = message.UserId ?? "";
        if (Groups.Find(message.TeamUid) is not { } group)
            return AcceptRequestJoinTeamError.AcceptRequestJoinTeamErrorTeamNoExists;

        if (group.IsOpen)
            return AcceptRequestJoinTeamError.AcceptRequestJoinTeamErrorTeamType;

        if (Groups.FindOf(applicantId) is not null)
            return AcceptRequestJoinTeamError.AcceptRequestJoinTeamErrorInTeam;

        // For someone outside the team the role is null, and comparing null with Admin gives
        // false, so only members of sufficient rank pass.
        bool canAdmit = group.FindMember(adminId)?.Role >= GroupRole.Admin
            && group.Members.Count < Group.MostMembers
            && !group.Banned.Contains(applicantId);
        // TryClose removes the request, so it has to run last. When the team is full, the short
        // circuit leaves the request open and it can be accepted later.
        if (!canAdmit || !TryClose(group, applicantId, message.MessageId))
            return AcceptRequestJoinTeamError.AcceptRequestJoinTeamErrorCouldNotAccept;

        Groups.Join(group, applicantId, isAdmitted: true);
        return AcceptRequestJoinTeamError.AcceptRequestJoinTeamErrorNoError;
    }

    protected internal override void Register(Routes routes)
    {
        routes.Command<RequestJoinTeam>((call, message) => message.Error = Request(call.Player.Id, message));
        routes.Command<CancelRequestJoinTeam>((call, message) => message.Error = Cancel(call.Player.Id, message));
        routes.Command<AcceptRequestJoinTeam>((call, message) => message.Error = Accept(call.Player.Id, message));
    }

    protected internal override void OnWiping(Account player)
    {
        // Requests lie under the team's id, where wiping the player's own state does not reach
        // them. Open teams are passed over, as they take no requests.
        foreach (Group group in Groups.All.Where(static group => !group.IsOpen))
            State.Of(s_requests, group.Id).Remove(player.Id);
    }

    private bool TryClose(Group group, string applicantId, string? requestId)
    {
        Dictionary<string, string> requests = State.Of(s_requests, group.Id);
        // Removes only when the ids match, so an id from a request that was withdrawn and made
        // anew closes nothing. A missing request gives null, which cannot equal the given id.
        return requestId is not null && requests.GetValueOrDefault(applicantId) == requestId && requests.Remove(applicantId);
    }
}
