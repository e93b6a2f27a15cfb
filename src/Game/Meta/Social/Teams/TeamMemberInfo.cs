using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Meta.Social.Teams;

/// <summary>A team member as the team screens show one.</summary>
public sealed class TeamMemberInfo
{
    /// <summary>The member's profile id.</summary>
    public string? Uid { get; set; }

    public string? Name { get; set; }

    public string? Avatar { get; set; }

    /// <summary>The member's trophies.</summary>
    public int Scores { get; set; }

    public int Helps { get; set; }

    public string? Country { get; set; }

    /// <summary>The member is an admin.</summary>
    public bool IsLeader { get; set; }

    public bool IsOwner { get; set; }

    public static TeamMemberInfo Of(TeamMemberData member)
    {
        var info = new TeamMemberInfo();
        info.SetupTeamMemberData(member);
        return info;
    }

    public void SetupTeamMemberData(TeamMemberData member)
    {
        Uid = member.Uid;
        Name = member.Name;
        Avatar = member.Avatar;
        Country = member.Country;
        Scores = member.Trophies;
        Helps = member.HelpCount;
        IsLeader = member.IsAdmin;
        IsOwner = member.IsOwner;
    }
}
