using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Player;

/// <summary>What is needed to show a player's picture.</summary>
public readonly record struct AvatarInfo(string? AvatarUrl, string? Country)
{
    public AvatarInfo(PublicUserInfo user)
        : this(user.Avatar, user.Country)
    {
    }
}
