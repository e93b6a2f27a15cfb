using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Chat;

/// <summary>A team member's presence. A flag is null if the service did not report it.</summary>
public sealed class ChatPresence
{
    public const string TypingKey = "typing";

    public ChatUser? User { get; set; }

    public bool? IsOnline { get; set; }

    public bool? IsTyping { get; set; }

    public static ChatPresence FromBcPresenceData(BCPresenceData data) => new()
    {
        User = new ChatUser
        {
            Id = data.User?.GetValueOrDefault("id") as string,
            Name = data.User?.GetValueOrDefault("name") as string,
            Pic = data.User?.GetValueOrDefault("pic") as string,
        },
        IsOnline = data.online,
        IsTyping = data.activity?.GetValueOrDefault(TypingKey) as bool?,
    };
}
