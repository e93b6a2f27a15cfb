namespace Tilewind.LocalServer.Players;

/// <summary>One member of a <see cref="Group"/>.</summary>
public sealed class GroupMember
{
    /// <summary>The profile id.</summary>
    public string Id { get; set; } = "";

    public GroupRole Role { get; set; }

    /// <summary>Unix milliseconds.</summary>
    public long JoinedAt { get; set; }
}
