namespace Tilewind.LocalServer.Players;

/// <summary>
/// A team as the server stores it. Its members can be humans and computer players. Times are Unix milliseconds.
/// </summary>
public sealed class Group
{
    public const int MostMembers = 50;

    public string Id { get; set; } = "";

    public string Name { get; set; } = "";

    public string Type { get; set; } = "Team";

    /// <summary>False for a group that can be joined only by request.</summary>
    public bool IsOpen { get; set; } = true;

    public GroupSummary Summary { get; set; } = new();

    /// <summary>In the order of joining.</summary>
    public List<GroupMember> Members { get; set; } = [];

    /// <summary>The profile ids that may not join again.</summary>
    public List<string> Banned { get; set; } = [];

    public long CreatedAt { get; set; }

    public long UpdatedAt { get; set; }

    public GroupMember? FindMember(string? profileId) => Members.Find(member => member.Id == profileId);
}
