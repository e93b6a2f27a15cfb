using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Meta.Social.Teams;

/// <summary>A team as the team screens show one.</summary>
public sealed class TeamPublicInfo
{
    public const int TeamMembersLimit = 50;
    public const string CreateTeamTypePublic = "CREATE_TEAM_TEAM_TYPE_PUBLIC";
    public const string CreateTeamTypePrivate = "CREATE_TEAM_TEAM_TYPE_PRIVATE";

    public TeamData TeamData { get; private set; } = new();

    public List<TeamMemberData> Members { get; private set; } = [];

    public string? Id => TeamData.TeamUid;

    /// <summary>The id of the team's chat stream. The team's record does not carry it.</summary>
    public string? StreamId { get; set; }

    public string Name => TeamData.Name ?? "";

    public string Description => TeamData.Description ?? "";

    /// <summary>The logo's uid.</summary>
    public string? Thumbnail => TeamData.Icon;

    public int MembersNumber => Members.Count;

    public int MembersLimit => TeamMembersLimit;

    /// <summary>The sum of the members' trophies.</summary>
    public long Scores => Members.Sum(static member => (long)member.Trophies);

    public int RequiredLevel => TeamData.RequiredLevel;

    /// <summary>An unknown value counts as the nearest known one.</summary>
    public TeamActivity Activity => (TeamActivity)Math.Clamp(TeamData.Activity, (int)TeamActivity.Low, (int)TeamActivity.High);

    public TeamType TeamType => (TeamType)TeamData.TeamType;

    public static TeamPublicInfo Of(TeamData teamData)
    {
        var info = new TeamPublicInfo();
        info.SetupTeamData(teamData);
        return info;
    }

    public static string TextIdOf(TeamType type) => type == TeamType.Private ? CreateTeamTypePrivate : CreateTeamTypePublic;

    /// <summary>A record without a member list is given an empty one.</summary>
    public void SetupTeamData(TeamData teamData) => (TeamData, Members) = (teamData, teamData.Members ??= []);

    public string GetActivityTextId() => Activity switch
    {
        TeamActivity.High => "TEAM_ACTIVITY_HIGH",
        TeamActivity.Medium => "TEAM_ACTIVITY_MEDIUM",
        _ => "TEAM_ACTIVITY_LOW",
    };

    public string GetTeamTypeTextId() => TextIdOf(TeamType);
}
