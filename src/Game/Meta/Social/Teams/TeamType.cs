namespace Tilewind.Meta.Social.Teams;

/// <summary>Whether anybody may join a team. It is sent by name.</summary>
public enum TeamType
{
    Public = 0,
    Private = 1,
}
