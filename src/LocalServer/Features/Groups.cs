using System.Text.RegularExpressions;
using Tilewind.LocalServer.Features.Leaderboards;
using Tilewind.LocalServer.Players;
using Tilewind.LocalServer.Storage;
using Group = Tilewind.LocalServer.Players.Group;

namespace Tilewind.LocalServer.Features;

/// <summary>The group service. A player is in at most one group, and a group with members always has one owner.</summary>
public sealed class Groups : ServerFeature
{
    private const string Service = "group";
    private const int LongestName = 64;
    private const int MostRowsPerPage = 100;

    private static readonly StateKey<List<Group>> s_groups = new("groups");

    /// <summary>Raised after <see cref="Create"/>, with the owner in the group.</summary>
    public event Action<Group>? Created;

    /// <summary>Raised after <see cref="Join"/>. A listener can still refuse the call.</summary>
    public event Action<Group, GroupMember>? Joined;

    /// <summary>Raised by <see cref="Leave"/>, while the member is still in the group.</summary>
    public event Action<Group, GroupMember>? Leaving;

    /// <summary>Raised after a promotion, a demotion or a change of owner.</summary>
    public event Action<Group, GroupMember>? RoleChanged;

    /// <summary>Raised after a client has promoted or demoted a member, with the id of the player who did it.</summary>
    public event Action<Group, GroupMember, string>? AdminToggled;

    /// <summary>Oldest first. A feature can add groups of computer players directly.</summary>
    public List<Group> All => State.Shared(s_groups);

    public Group? Find(string? groupId) => All.Find(group => group.Id == groupId);

    /// <summary>The group that a player is in, or null.</summary>
    public Group? FindOf(string? profileId) => All.Find(group => group.FindMember(profileId) is not null);

    /// <exception cref="Refusal">There is no such group.</exception>
    public Group Require(string? groupId) => Find(groupId) ?? throw new Refusal(Reason.GroupNotFound, "There is no such group");

    /// <exception cref="Refusal">There is no such group, or the player is not in it, or lacks the role.</exception>
    public Group Require(string? groupId, string profileId, GroupRole leastRole = GroupRole.Member)
    {
        Group group = Require(groupId);
        GroupMember? member = group.FindMember(profileId);
        Refusal.Unless(member is not null, Reason.NotAMember, "The player is not in this group");
        Refusal.Unless(member.Role >= leastRole, Reason.NotAllowed, $"Only a group's {leastRole} may do this");
        return group;
    }

    /// <exception cref="Refusal">The owner is in a group, or the name is empty or too long.</exception>
    public Group Create(string ownerId, string name, bool isOpen, GroupSummary summary)
    {
        Refusal.Unless(FindOf(ownerId) is null, Reason.AlreadyInGroup, "The player is in a group");
        CheckName(name);
        long now = World.NowMilliseconds;
        var group = new Group
        {
            Id = World.NewId(),
            Name = name,
            IsOpen = isOpen,
            Summary = summary,
            Members = [new GroupMember { Id = ownerId, Role = GroupRole.Owner, JoinedAt = now }],
            CreatedAt = now,
            UpdatedAt = now,
        };
        All.Add(group);
        Created?.Invoke(group);
        return group;
    }

    /// <exception cref="Refusal">The name is empty or too long.</exception>
    public static void CheckName(string name) =>
        Refusal.Unless(name.Trim().Length is > 0 and <= LongestName, Reason.BadInput, "The name is empty or too long");

    /// <summary>Does nothing for a member, who may be asking again because the first answer was lost.</summary>
    /// <param name="isAdmitted">An admin has let the player in, so the group may be closed.</param>
    /// <exception cref="Refusal">The player is banned or in another group, or the group is closed or full.</exception>
    public void Join(Group group, string profileId, bool isAdmitted = false)
    {
        if (group.FindMember(profileId) is not null)
            return;

        Refusal.Unless(FindOf(profileId) is null, Reason.AlreadyInGroup, "The player is in another group");
        Refusal.Unless(!group.Banned.Contains(profileId), Reason.BannedFromGroup, "The player is banned from this group");
        Refusal.Unless(group.IsOpen || isAdmitted, Reason.GroupIsClosed, "The group is closed");
        Refusal.Unless(group.Members.Count < Group.MostMembers, Reason.GroupIsFull, "The group is full");
        var member = new GroupMember { Id = profileId, JoinedAt = World.NowMilliseconds };
        group.Members.Add(member);
        group.UpdatedAt = World.NowMilliseconds;
        Joined?.Invoke(group, member);
    }

    public void Leave(Group group, string profileId)
    {
        if (group.FindMember(profileId) is not { } member)
            return;

        Leaving?.Invoke(group, member);
        Remove(group, profileId);
    }

    /// <summary>
    /// Takes a member out without raising <see cref="Leaving"/>. The last one takes the group and its state along.
    /// </summary>
    public void Remove(Group group, string profileId)
    {
        group.Members.RemoveAll(member => member.Id == profileId);
        group.UpdatedAt = World.NowMilliseconds;
        if (group.Members.MaxBy(static member => member.Role) is { } highest)
        {
            SetRole(group, highest, GroupRole.Owner);
            return;
        }

        All.Remove(group);
        State.Wipe(group.Id);
    }

    /// <summary>Removes a member on the order of one with a higher role.</summary>
    /// <exception cref="Refusal">One of the two is no member, or the order comes from too low a role.</exception>
    public void Kick(Group group, string kickerId, string? profileId, bool bans)
    {
        GroupMember? member = group.FindMember(profileId);
        Refusal.Unless(member is not null, Reason.NotAMember, "That player is not in this group");
        Refusal.Unless(group.FindMember(kickerId)?.Role > member.Role, Reason.NotAllowed, "Only a higher role may do this");
        if (bans)
            group.Banned.Add(member.Id);

        Remove(group, member.Id);
    }

    public void SetRole(Group group, GroupMember member, GroupRole role)
    {
        if (member.Role == role)
            return;

        member.Role = role;
        group.UpdatedAt = World.NowMilliseconds;
        RoleChanged?.Invoke(group, member);
    }

    /// <summary>A group in the form that the client reads. It knows a closed one only by the type "Private".</summary>
    public object Describe(Group group) => new
    {
        groupId = group.Id,
        name = group.Name,
        groupType = group.IsOpen ? group.Type : "Private",
        summaryData = group.Summary,
        groupMembers = group.Members.ToDictionary(static member => member.Id, Describe),
    };

    protected internal override void Register(Routes routes)
    {
        routes.Operation(Service, "CreateGroup", CreateGroup);
        routes.Operation(Service, "ReadGroup", call => Describe(Require(call.Text("groupId"))));
        routes.Operation(Service, "JoinGroup", JoinGroup);
        routes.Operation(Service, "LeaveGroup", LeaveGroup);
        routes.Operation(Service, "UpdateGroupMember", UpdateGroupMember);
        routes.Operation(Service, "ListGroupsPage", ListGroupsPage);
    }

    protected internal override void AddToSignIn(Account player, IDictionary<string, object?> answer) =>
        answer["TeamData"] = FindOf(player.Id) is { } group ? [Describe(group)] : Array.Empty<object>();

    protected internal override void OnWiping(Account player)
    {
        if (FindOf(player.Id) is { } group)
            Leave(group, player.Id);
    }

    /// <summary>The pattern comes from a client, so it runs without backtracking.</summary>
    private static Regex ReadPattern(Dictionary<string, string>? condition)
    {
        bool ignoresCase = condition?.GetValueOrDefault("$options")?.Contains('i') == true;
        try
        {
            return new Regex(
                condition?.GetValueOrDefault("$regex") ?? "",
                RegexOptions.NonBacktracking | RegexOptions.CultureInvariant | (ignoresCase ? RegexOptions.IgnoreCase : 0));
        }
        catch (Exception failure) when (failure is ArgumentException or NotSupportedException)
        {
            throw new Refusal(Reason.BadInput, "The search pattern is not understood");
        }
    }

    private object Describe(GroupMember member)
    {
        PublicPlayer? player = Feature<Accounts>().Describe(member.Id);
        return new
        {
            playerName = player?.Name,
            pic = player?.Avatar,
            role = member.Role.ToString().ToUpperInvariant(),
            summaryFriendData = player?.Summary,
        };
    }

    private object CreateGroup(ServerCall call)
    {
        GroupSummary summary = call.Embedded<GroupSummary>("jsonSummaryData") ?? new GroupSummary();
        Group group = Create(call.Player.Id, call.Text("name"), call.Flag("isOpenGroup"), summary);
        group.Type = call.Text("groupType");
        return Describe(group);
    }

    private object JoinGroup(ServerCall call)
    {
        string id = call.Text("groupId");
        if (Find(id) is null && Feature<StandingBoards>().ListTeams(call.Player.Country).FirstOrDefault(Matches) is { } listed)
            All.Add(listed);

        Group group = Require(id);
        Join(group, call.Player.Id);
        return Describe(group);

        bool Matches(Group team) => team.Id == id;
    }

    /// <summary>
    /// Removes the player from the group. It also succeeds for a non-member, since an earlier answer may have been lost.
    /// </summary>
    private object? LeaveGroup(ServerCall call)
    {
        if (Find(call.Text("groupId")) is { } group)
            Leave(group, call.Player.Id);

        return null;
    }

    private object UpdateGroupMember(ServerCall call)
    {
        Group group = Require(call.Text("groupId"), call.Player.Id, GroupRole.Admin);
        GroupMember? member = group.FindMember(call.Text("profileId"));
        Refusal.Unless(member is not null, Reason.NotAMember, "That player is not in this group");
        bool isHigher = group.FindMember(call.Player.Id)!.Role > member.Role;
        bool isSteppingDown = member.Id == call.Player.Id && member.Role == GroupRole.Admin;
        Refusal.Unless(isHigher || isSteppingDown, Reason.NotAllowed, "Only a higher role may do this");
        SetRole(group, member, call.Text("role") switch
        {
            "ADMIN" => GroupRole.Admin,
            "MEMBER" => GroupRole.Member,
            _ => throw new Refusal(Reason.NotAllowed, "This role can't be given"),
        });
        AdminToggled?.Invoke(group, member, call.Player.Id);
        return Describe(group);
    }

    /// <summary>
    /// Lists oldest first, which is the only order that the client asks for. It finds every team that the leaderboards list.
    /// </summary>
    private object ListGroupsPage(ServerCall call)
    {
        Criteria? criteria = call.Optional<Criteria>("searchCriteria");
        Pagination page = call.Optional<Pagination>("pagination") ?? new Pagination(MostRowsPerPage, 1);
        int rows = Math.Clamp(page.RowsPerPage, 1, MostRowsPerPage);
        Regex name = ReadPattern(criteria?.Name);
        Group[] found =
        [
            .. All.Concat(Feature<StandingBoards>().ListTeams(call.Player.Country))
                .Where(group => (criteria?.GroupType ?? group.Type) == group.Type && name.IsMatch(group.Name)),
        ];
        Group[] items = found
            .OrderBy(static group => group.CreatedAt)
            .ThenByDescending(static group => group.UpdatedAt)
            .Chunk(rows)
            .ElementAtOrDefault(page.PageNumber - 1) ?? [];
        return new { results = new { count = found.Length, items = items.Select(Describe) } };
    }

    private sealed record Criteria(string? GroupType, Dictionary<string, string>? Name);

    private sealed record Pagination(int RowsPerPage, int PageNumber);
}
