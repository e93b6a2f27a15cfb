using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Player;

/// <summary>The data needed to show a player's avatar.</summary>
public readonly record struct AvatarInfo(string? AvatarUrl, string? Country)
{
    public AvatarInfo(PublicUserInfo user)
        : this(user.Avatar, user.Country)
    {
    }
}
