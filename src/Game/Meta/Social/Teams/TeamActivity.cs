namespace Tilewind.Meta.Social.Teams;

/// <summary>How much a team plays and talks. The numbers are sent.</summary>
public enum TeamActivity
{
    Low = 0,
    Medium = 1,
    High = 2,
}
