using System.Text.Json;
using System.Text.Json.Nodes;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;
using Tilewind.Player.Profiles;

namespace Tilewind.Meta.Social.Events;

/// <summary>Something that one player leaves in another's mailbox.</summary>
public abstract class PlayerComEventBase
{
    private static readonly string[] s_requiredFields = ["from_uid", "created_at", "from_avatar", "from_name"];

    public abstract PlayerComEventType EventType { get; }

    public long CreationTimestamp { get; set; }

    public string FromPlayerId { get; set; } = "";

    public string FromAvatar { get; set; } = "";

    public string FromName { get; set; } = "";

    public string FromCountry { get; set; } = "";

    public string Title { get; set; } = "";

    public string Message { get; set; } = "";

    /// <summary>What is written as the event's "data"; null for none.</summary>
    protected virtual object? CustomData => null;

    /// <summary>Null for an event of an unknown type, or one whose data can't be read.</summary>
    public static PlayerComEventBase? DeserializeEvent(IReadOnlyDictionary<string, object?> fields)
    {
        PlayerComEventBase? received = Text("type") switch
        {
            "Invite" => new FriendshipRequestedEvent(),
            "FriendshipAccepted" => new FriendshipAcceptedEvent(),
            "MatchInvitation" => new MatchInvitationEvent(),
            "LifeReceived" or "GiftReceived" => new GiftReceivedEvent(),
            "GiftRequest" => new GiftRequestEvent(),
            "BuddyGiftReceived" => new BuddyGiftReceivedEvent(),
            _ => null,
        };
        if (received is null)
        {
            QzvDebug.LogErrorFormat(LogCat.Social, "Event type {0} not found", Text("type"));
            return null;
        }

        if (!s_requiredFields.All(fields.ContainsKey))
            QzvDebug.LogError(LogCat.Social, "[PlayerComEventBase] Not all required fields are received");

        (received.FromPlayerId, received.FromName, received.FromCountry) =
            (Text("from_uid"), Text("from_name"), Text("from_country"));
        (received.Title, received.Message) = (Text("title"), Text("message"));
        received.FromAvatar = fields.GetValueOrDefault("from_avatar") as string ?? "";
        try
        {
            received.CreationTimestamp = (long)ProfileUtils.GetConvertToDouble(fields, "created_at");
            JsonObject data = (Text("data") is { Length: > 0 } json ? JsonNode.Parse(json) as JsonObject : null) ?? [];
            return received.DeserializeData(data) ? received : null;
        }
        catch (Exception failure)
            when (failure is JsonException or InvalidOperationException or FormatException or InvalidCastException)
        {
            return null;
        }

        string Text(string key) => ProfileUtils.GetConvertToString(fields, key);
    }

    public virtual Dictionary<string, string> Serialize() => new()
    {
        ["data"] = CustomData is { } data ? JsonSerializer.Serialize(data, GameJson.Options) : "",
        ["title"] = Title,
        ["message"] = Message,
    };

    /// <summary>Returns false when something that the event needs is missing.</summary>
    protected virtual bool DeserializeData(JsonObject data) => true;
}
