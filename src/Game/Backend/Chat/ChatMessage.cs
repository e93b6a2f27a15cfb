using Tilewind.Backend.Records.Chat;
using Tilewind.Core.Extensions;

namespace Tilewind.Backend.Chat;

/// <summary>One message of the team chat. The collections of a local placeholder are null until the server confirms it.</summary>
public sealed class ChatMessage
{
    private const int MillisecondsPerSecond = 1000;

    private MessageType _messageType;

    /// <summary>Begins with "local_" for a placeholder.</summary>
    public string? Id { get; set; }

    public string? ChannelId { get; set; }

    /// <summary>Unix seconds.</summary>
    public long CreatedAt { get; set; }

    /// <summary>Always 0; scripts expect the member.</summary>
    public long UpdatedAt { get; set; }

    public string? Text { get; set; }

    public ChatUser? Sender { get; set; }

    /// <summary>Translations of the text by language code; the key "language" names the language of the original.</summary>
    public Dictionary<string, string>? I18n { get; set; }

    /// <summary>The profile ids of the members who sent help.</summary>
    public HashSet<string>? Helps { get; set; }

    /// <summary>Profile ids by reaction id.</summary>
    public Dictionary<string, HashSet<string>>? Reactions { get; set; }

    /// <summary>The profile ids of the members who claimed the gift of a shared purchase.</summary>
    public HashSet<string>? IapClaims { get; set; }

    /// <summary>The name of a <see cref="MessageType"/> value, in exact letter case.</summary>
    public string? Type
    {
        get;
        set
        {
            field = value;
            _messageType = value is not null && Enum.IsDefined(typeof(MessageType), value)
                ? Enum.Parse<MessageType>(value)
                : MessageType.Unknown;
        }
    }

    public Dictionary<string, object?>? AdditionalProperties { get; set; }

    public List<ChatMessageAttachement>? Attachments { get; set; }

    public static ChatMessage LoadFromResponse(BCMessageData data)
    {
        BCMessageContentRichData? rich = data.Content?.Rich;
        return new ChatMessage
        {
            Id = data.MsgId,
            ChannelId = data.ChId,
            CreatedAt = data.Date / MillisecondsPerSecond,
            Text = data.Content?.Text,
            Type = rich?.MessageType,
            Sender = new ChatUser
            {
                Id = data.From?.GetSafe("id"),
                Name = data.From?.GetSafe("name"),
                Pic = data.From?.GetSafe("pic"),
            },
            Helps = rich?.Helps ?? [],
            Reactions = rich?.Reactions ?? [],
            IapClaims = rich?.IapClaims ?? [],
            AdditionalProperties = rich?.AdditionalProperties ?? [],
            Attachments = rich?.Attachments ?? [],
            I18n = [],
        };
    }

    public MessageType GetMessageType() => _messageType;
}
