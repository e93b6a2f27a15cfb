using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Records.Teams;

/// <summary>A team as the group service describes it; also the input of "UpdateGroupData".</summary>
public sealed class BCTeamData
{
    private const string DefaultCountry = "US";

    public string? Owner { get; set; }

    public string? Admin { get; set; }

    public string? groupId { get; set; }

    public string? name { get; set; }

    /// <summary>"Private" for a closed team; anything else reads as public.</summary>
    public string? groupType { get; set; }

    public BCGroupSummaryData? summaryData { get; set; }

    /// <summary>By profile id.</summary>
    public Dictionary<string, BCTeamMemberData?>? groupMembers { get; set; }

    /// <summary>Converts to the team record that the rest of the game uses. A missing summary leaves its values empty.</summary>
    public TeamData ToTeamData()
    {
        List<TeamMemberData> members = [.. (groupMembers ?? []).Select(static member => ToMember(member.Key, member.Value))];
        return new TeamData
        {
            TeamUid = groupId,
            Name = name,
            TeamType = "TeamType" + groupType == nameof(TeamType.TeamTypePrivate)
                ? TeamType.TeamTypePrivate
                : TeamType.TeamTypePublic,
            Members = members,
            Score = members.Aggregate(0, static (sum, member) => sum + member.Trophies),
            Description = summaryData?.Description,
            Icon = summaryData?.Icon,
            Country = summaryData?.Country,
            Activity = summaryData?.GroupActivity ?? 0,
            RequiredLevel = summaryData?.RequiredLevel ?? 0,
        };
    }

    private static TeamMemberData ToMember(string profileId, BCTeamMemberData? member) => new()
    {
        Uid = profileId,
        Name = member?.playerName,
        Avatar = member?.pic,
        Country = member?.summaryFriendData?.Country ?? DefaultCountry,
        Trophies = member?.summaryFriendData?.Trophies ?? 0,
        IsAdmin = member?.role == "ADMIN",
        IsOwner = member?.role == "OWNER",
        LastActivityTimestamp = member?.summaryFriendData?.LastActivityTimestamp ?? 0,
        HelpCount = member?.summaryFriendData?.HelpCount ?? 0,
    };
}
