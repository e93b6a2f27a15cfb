/*
 * Answers the scripts with which a player finds, edits and leads a team, and writes team events
 * into the team's chat. The scripts check the caller's role through Groups.Require and change the
 * group, directly or through Groups. Announcements take two ways: Edit and Kick post their own,
 * while joining, leaving and changes of role are posted by the handlers that Register adds to the
 * events of Groups. Both ways end in Announce.
 */
using Tilewind.LocalServer.Players;

namespace Tilewind.LocalServer.Features.Social;

/// <summary>The team scripts, and the announcements of what happens to a team.</summary>
public sealed class Teams : ServerFeature
{
    private const int MostSuggestions = 20;

    private Groups Groups => Feature<Groups>();

    /// <summary>Posts an announcement about a player, whose name is its text.</summary>
    public void Announce(Group group, string profileId, string messageType, object? properties = null) =>
        Feature<Chat>().Post(group, profileId, NameOf(profileId), messageType, properties);

    /// <summary>
    /// An unknown player gives an empty name, so an announcement can still be posted.
    /// </summary>
    public string NameOf(string profileId) => Feature<Accounts>().Describe(profileId)?.Name ?? "";

    protected internal override void Register(Routes routes)
    {
        routes.Script("/teams/GetSuggestions", Suggest);
        routes.Script("/teams/GetOwn", call => new
        {
            data = Groups.FindOf(call.Player.Id) is { } group ? Groups.Describe(group) : null,
        });
        routes.Script("UpdateGroupData", Edit);
        routes.Script("/teams/KickFromTeam", Kick);
        routes.Script("/teams/ResignLeadership", Resign);
        Groups.Created += group => Announce(group, group.Members[0].Id, "CreatedTeam");
        Groups.Joined += (group, member) => Announce(group, member.Id, "JoinedTeam");
        Groups.Leaving += (group, member) => Announce(group, member.Id, "LeftTeam");
        Groups.AdminToggled += (group, member, adminId) => Announce(
            group, member.Id, "AdminToggled", new { admin_name = NameOf(adminId), is_admin = member.Role == GroupRole.Admin });
        // A change of role is announced for the new owner alone, so Resign, which sets two roles,
        // leads to one AdminTransfer message.
        Groups.RoleChanged += (group, member) =>
        {
            if (member.Role == GroupRole.Owner)
                Announce(group, member.Id, "AdminTransfer");
        };
    }

    /// <summary>Teams that the player can join come first, the livelier ones before the others.</summary>
    private object Suggest(ServerCall call)
    {
        Feature<ComputerTeams>().FoundOnce();
        string playerId = call.Player.Id;
        string levelUid = Feature<Accounts>().Describe(playerId)?.Summary.HighestPassedLevelId ?? "";
        // "level12" gives 12; an empty id, or one that is no number after the removal, gives 0.
        int level = int.TryParse(levelUid.Replace("level", "", StringComparison.Ordinal), out int number) ? number : 0;
        // False sorts before true, so teams that are full or ask for a higher level go to the end
        // instead of dropping out. Closed teams, the player's own and those that banned the player
        // are left out.
        IEnumerable<Group> teams = Groups.All
            .Where(group => group.IsOpen && group.FindMember(playerId) is null && !group.Banned.Contains(playerId))
            .OrderBy(group => group.Summary.RequiredLevel > level || group.Members.Count >= Group.MostMembers)
            .ThenByDescending(static group => group.Summary.GroupActivity)
            .Take(MostSuggestions);
        return new { data = new { results = teams.Select(Groups.Describe).ToList() } };
    }

    private object Edit(ServerCall call)
    {
        Group group = Groups.Require(call.Text("groupId"), call.Player.Id, GroupRole.Admin);
        string name = call.Text("name");
        Groups.CheckName(name);
        // Without a summary in the call the present one stays, and the description then counts as
        // unchanged.
        GroupSummary summary = call.Optional<GroupSummary>("summaryData") ?? group.Summary;
        // The changes are collected before the group is written, since they come from comparing
        // old and new values.
        var changes = new Dictionary<string, string> { ["admin_name"] = NameOf(call.Player.Id) };
        if (name != group.Name)
            changes["new_name"] = name;

        if ((summary.Description ?? "") != (group.Summary.Description ?? ""))
            changes["new_desc"] = summary.Description ?? "";

        group.Name = name;
        // A missing group type leaves the team open; "Private" alone closes it.
        group.IsOpen = call.Optional<string>("groupType") != "Private";
        // The activity is kept from the stored summary, so a client cannot set the number by which
        // Suggest sorts.
        group.Summary = summary with { GroupActivity = group.Summary.GroupActivity };
        group.UpdatedAt = World.NowMilliseconds;
        Announce(group, call.Player.Id, "TeamInfoEdited", changes);
        return new { data = Groups.Describe(group) };
    }

    private object Kick(ServerCall call)
    {
        Group group = Groups.Require(call.Text("teamUid"), call.Player.Id, GroupRole.Admin);
        string memberId = call.Text("teamMember");
        Announce(group, memberId, "KickFromTeam", new { admin_name = NameOf(call.Player.Id) });
        Groups.Kick(group, call.Player.Id, memberId, call.Flag("banUser"));
        return new { data = Groups.Describe(group) };
    }

    /// <summary>The longest-standing admin takes over, else the longest-standing member.</summary>
    private object Resign(ServerCall call)
    {
        Group group = Groups.Require(call.Text("groupId"), call.Player.Id, GroupRole.Owner);
        // MaxBy returns the first of equals, so the choice by standing relies on Members being in
        // order of joining and on admins ranking above members.
        GroupMember? heir = group.Members.Where(member => member.Id != call.Player.Id).MaxBy(static member => member.Role);
        Refusal.Unless(heir is not null, Reason.NotAllowed, "There is nobody to take over");
        // The old owner steps down first, so the team never has two owners, and ends as a plain
        // member, not an admin.
        Groups.SetRole(group, group.FindMember(call.Player.Id)!, GroupRole.Member);
        Groups.SetRole(group, heir, GroupRole.Owner);
        return new { data = new { newOwnerId = heir.Id } };
    }
}
