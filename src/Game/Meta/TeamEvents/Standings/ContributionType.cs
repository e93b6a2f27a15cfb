namespace Tilewind.Meta.TeamEvents.Standings;

/// <summary>The groups of a team's members, in the order in which they are listed.</summary>
public enum ContributionType
{
    Contributed = 0,
    NotContributed = 1,
    Excluded = 2,
}
