namespace Tilewind.Backend.Chat;

/// <summary>The author of a chat message, or a member whose presence is known.</summary>
public sealed class ChatUser
{
    /// <summary>The profile id.</summary>
    public string? Id { get; set; }

    public string? Name { get; set; }

    /// <summary>A picture address or the name of a built-in avatar.</summary>
    public string? Pic { get; set; }
}
