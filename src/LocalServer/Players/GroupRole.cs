namespace Tilewind.LocalServer.Players;

/// <summary>A member's rights, from least to most. The numbers are stored.</summary>
public enum GroupRole
{
    Member = 0,
    Admin = 1,
    Owner = 2,
}
