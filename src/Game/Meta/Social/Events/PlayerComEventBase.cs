/*
 * Turns the loose fields of a received message into a typed event, and an event back into fields.
 * DeserializeEvent picks the subclass by the "type" field, fills the common properties and then
 * hands the parsed "data" object to the subclass's DeserializeData, which can reject the event. In
 * the other direction, Serialize writes the object that the subclass gives as CustomData. A new
 * event needs a subclass, a PlayerComEventType and a case in CreateEvent.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;
using Tilewind.Player.Profiles;

namespace Tilewind.Meta.Social.Events;

/// <summary>The base of the events that one player leaves in another's mailbox.</summary>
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
        string type = ProfileUtils.GetConvertToString(fields, "type");
        if (CreateEvent(type) is not { } received)
        {
            QzvDebug.LogErrorFormat(LogCat.Social, "Event type {0} not found", type);
            return null;
        }

        ValidateEventData(fields);
        // Malformed JSON or a value of the wrong kind costs only this event: the caller gets null,
        // as for an unknown type. Other exceptions pass through.
        try
        {
            received.DeserializeBaseFields(fields);
            return received.DesiralizeCustomDataInEvent(fields) ? received : null;
        }
        catch (Exception failure)
            when (failure is JsonException or InvalidOperationException or FormatException or InvalidCastException)
        {
            return null;
        }
    }

    /// <summary>
    /// Type, sender and creation time aren't written here. A subclass that needs more fields copies
    /// this dictionary and adds them, as BuddyGiftReceivedEvent does with its sender.
    /// </summary>
    public virtual Dictionary<string, string> Serialize() => new()
    {
        ["data"] = CustomData is { } data ? JsonSerializer.Serialize(data, GameJson.Options) : "",
        ["title"] = Title,
        ["message"] = Message,
    };

    /// <summary>Returns false when something that the event needs is missing.</summary>
    protected virtual bool DeserializeData(JsonObject data) => true;

    /// <summary>
    /// Both gift names create the same class, whose EventType then follows the gift type in the
    /// data and not this name: "GiftReceived" with the gift type "Life" becomes LifeReceived.
    /// </summary>
    private static PlayerComEventBase? CreateEvent(string type) => type switch
    {
        "Invite" => new FriendshipRequestedEvent(),
        "FriendshipAccepted" => new FriendshipAcceptedEvent(),
        "MatchInvitation" => new MatchInvitationEvent(),
        "LifeReceived" or "GiftReceived" => new GiftReceivedEvent(),
        "GiftRequest" => new GiftRequestEvent(),
        "BuddyGiftReceived" => new BuddyGiftReceivedEvent(),
        _ => null,
    };

    /// <summary>Logs missing fields. The event is read all the same.</summary>
    private static void ValidateEventData(IReadOnlyDictionary<string, object?> fields)
    {
        if (!s_requiredFields.All(fields.ContainsKey))
            QzvDebug.LogError(LogCat.Social, "[PlayerComEventBase] Not all required fields are received");
    }

    private void DeserializeBaseFields(IReadOnlyDictionary<string, object?> fields)
    {
        FromPlayerId = ProfileUtils.GetConvertToString(fields, "from_uid");
        FromName = ProfileUtils.GetConvertToString(fields, "from_name");
        FromCountry = ProfileUtils.GetConvertToString(fields, "from_country");
        FromAvatar = fields.GetValueOrDefault("from_avatar") as string ?? "";
        Title = ProfileUtils.GetConvertToString(fields, "title");
        Message = ProfileUtils.GetConvertToString(fields, "message");
        // The cast drops any fraction, so 1700.9 becomes 1700.
        CreationTimestamp = (long)ProfileUtils.GetConvertToDouble(fields, "created_at");
    }

    private bool DesiralizeCustomDataInEvent(IReadOnlyDictionary<string, object?> fields)
    {
        string json = ProfileUtils.GetConvertToString(fields, "data");
        // Empty text, JSON null or an array becomes an empty object, so DeserializeData needs no
        // null check. An event without data of its own still passes, while a gift event fails for
        // want of its gift type.
        return DeserializeData((json.Length > 0 ? JsonNode.Parse(json) as JsonObject : null) ?? []);
    }
}
