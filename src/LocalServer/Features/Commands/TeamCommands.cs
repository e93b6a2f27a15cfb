/*
 * Translates team commands into calls on Groups and writes the outcome into the message that came
 * in. Handlers that name a team start with Groups.Require, which also takes the caller's id, and a
 * role where one is needed, before anything is changed. Groups go out as TeamData through
 * Describe, whose group overload calls the member overload, and that one asks Accounts for the
 * player's details.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Accounts;
using Tilewind.Formats.Messages.Rpc.Teams;
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Commands;

/// <summary>The game server's team commands, on the backend's groups. Only the developers' command tester sends them.</summary>
public sealed class TeamCommands : ServerFeature
{
    /// <summary>
    /// Caps the answers of both TopTeams and SearchTeams, as they share ListTeams.
    /// </summary>
    private const int MostTeamsListed = 50;

    private Groups Groups => Feature<Groups>();

    protected internal override void Register(Routes routes)
    {
        routes.Command<CreateTeam>((call, message) =>
        {
            // The country comes from the caller's account and not from the message.
            var summary = new GroupSummary(message.Desc, message.MinTrophyCount, message.Icon, call.Player.Country);
            // A type other than public gives a closed team; Edit applies the same rule.
            bool isOpen = message.TeamType == TeamType.TeamTypePublic;
            message.TeamData = Describe(Groups.Create(call.Player.Id, message.Name ?? "", isOpen, summary));
            message.IsAdmin = true;
        });
        routes.Command<FetchTeamInfo>((_, message) => message.TeamData = Describe(Groups.Require(message.TeamUid)));
        routes.Command<JoinTeam>((call, message) =>
        {
            Group group = Groups.Require(message.TeamUid);
            Groups.Join(group, call.Player.Id);
            // Described after the join, so that the answer reflects the new membership.
            message.TeamData = Describe(group);
        });
        routes.Command<LeaveTeam>((call, message) =>
            Groups.Leave(Groups.Require(message.TeamUid, call.Player.Id), call.Player.Id));
        // Require gets only the team here; the caller's id goes to Kick, together with the member
        // to remove.
        routes.Command<KickTeamMember>((call, message) =>
            Groups.Kick(Groups.Require(message.TeamUid), call.Player.Id, message.UserId, bans: false));
        // Each name contains the empty string, so this is a search that filters nothing out.
        routes.Command<TopTeams>((_, message) => message.Teams = ListTeams(""));
        routes.Command<SearchTeams>((_, message) => message.Teams = ListTeams(message.Query ?? ""));
        routes.Command<SendHelp>(SendHelp);
        routes.Command<EditTeam>(Edit);
        routes.Command<ToggleTeamAdminPrivileges>(ToggleAdmin);
        routes.Command<ChatLoginChallenge>((call, _) =>
            Refusal.Unless(Groups.FindOf(call.Player.Id) is not null, Reason.NotAMember, "Only a team's members can chat"));
    }

    private void Edit(ServerCall call, EditTeam message)
    {
        Group group = Groups.Require(message.TeamUid, call.Player.Id, GroupRole.Admin);
        // A blank name keeps the old one. The other fields are taken as sent, so a null
        // description replaces the stored one.
        group.Name = string.IsNullOrWhiteSpace(message.Name) ? group.Name : message.Name;
        group.IsOpen = message.TeamType == TeamType.TeamTypePublic;
        // The copy made by "with" keeps what the message does not carry, such as the country and
        // the group activity.
        group.Summary = group.Summary with
        {
            Description = message.Desc,
            RequiredLevel = message.MinTrophyCount,
            Icon = message.Icon,
        };
    }

    private void ToggleAdmin(ServerCall call, ToggleTeamAdminPrivileges message)
    {
        Group group = Groups.Require(message.TeamUid, call.Player.Id, GroupRole.Owner);
        GroupMember? member = group.FindMember(message.UserId);
        // The pattern fails both for a null member and for the owner, so the owner's role cannot
        // be toggled, and the member is known to exist below.
        Refusal.Unless(member is { Role: not GroupRole.Owner }, Reason.NotAMember, "There is no such member");
        // An admin becomes a plain member and a plain member becomes an admin, so sending the
        // command twice restores the first state.
        Groups.SetRole(group, member, member.Role == GroupRole.Admin ? GroupRole.Member : GroupRole.Admin);
        message.TeamData = Describe(group);
    }

    /// <summary>
    /// A count below one or help to oneself is refused outright, while a missing team or member is
    /// reported in the message's Error. Otherwise the receiver gets a "Gift" entity: a count of 3
    /// is stored as amount 3, beside the name of the help type.
    /// </summary>
    private void SendHelp(ServerCall call, SendHelp message)
    {
        Refusal.Unless(message.Count > 0 && message.UserId != call.Player.Id, Reason.BadInput, "That is no help");
        if (Groups.FindOf(call.Player.Id) is not { } group)
            message.Error = SendHelpError.SendHelpErrorNotInTeam;
        else if (group.FindMember(message.UserId) is not { } member)
            message.Error = SendHelpError.SendHelpErrorMemberDoesntExists;
        else
            Feature<Entities>().Add(member.Id, "Gift", new { gift_type = message.Type.ToString(), amount = message.Count });
    }

    /// <summary>
    /// Groups are described before they are sorted because the score exists only in the
    /// description. Each match is therefore described, even when the limit then drops it. The sort
    /// is stable, so teams with equal scores keep their order in Groups.All.
    /// </summary>
    private List<TeamData> ListTeams(string namePart) =>
    [
        .. Groups.All
            .Where(group => group.Name.Contains(namePart, StringComparison.OrdinalIgnoreCase))
            .Select(Describe)
            .OrderByDescending(static team => team.Score)
            .Take(MostTeamsListed),
    ];

    private TeamData Describe(Group group)
    {
        // The team's score is summed from these entries: members with 10, 0 and 25 trophies give
        // 35, and an empty list gives 0.
        List<TeamMemberData> members = group.Members.ConvertAll(Describe);
        return new TeamData
        {
            TeamUid = group.Id,
            Name = group.Name,
            TeamType = group.IsOpen ? TeamType.TeamTypePublic : TeamType.TeamTypePrivate,
            Description = group.Summary.Description,
            Icon = group.Summary.Icon,
            Country = group.Summary.Country,
            RequiredLevel = group.Summary.RequiredLevel,
            Activity = group.Summary.GroupActivity,
            Members = members,
            Score = members.Aggregate(0, static (sum, member) => sum + member.Trophies),
        };
    }

    private TeamMemberData Describe(GroupMember member)
    {
        // A member whose account yields no description still appears, without a name and with 0
        // trophies, and so adds nothing to the team's score.
        PublicPlayer? player = Feature<Accounts>().Describe(member.Id);
        return new TeamMemberData
        {
            Uid = member.Id,
            Name = player?.Name,
            Avatar = player?.Avatar,
            Country = player?.Country,
            Trophies = player?.Trophies ?? 0,
            HelpCount = player?.Summary.HelpCount ?? 0,
            LastActivityTimestamp = player?.Summary.LastActivityTimestamp ?? 0,
            IsOwner = member.Role == GroupRole.Owner,
            IsAdmin = member.Role == GroupRole.Admin,
        };
    }
}
