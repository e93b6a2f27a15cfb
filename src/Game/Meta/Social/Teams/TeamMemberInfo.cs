namespace Tilewind.Meta.Social.Teams;

/// <summary>A team member as the team screens know him or her.</summary>
public class TeamMemberInfo
{
    /// <summary>The member's profile id.</summary>
    public string? Uid { get; set; }

    public bool IsLeader { get; set; }
}
