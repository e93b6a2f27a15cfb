/*
 * Tells a player that a friendship was accepted, with one flag as its JSON data.
 */
using System.Text.Json.Nodes;

namespace Tilewind.Meta.Social.Events;

public sealed class FriendshipAcceptedEvent : PlayerComEventBase
{
    public override PlayerComEventType EventType => PlayerComEventType.FriendshipAccepted;

    /// <summary>The friend has come to the game by an invitation.</summary>
    public bool Recruited { get; set; }

    protected override object CustomData => new { recruited = Recruited };

    protected override bool DeserializeData(JsonObject data)
    {
        // A missing flag counts as false; a value that isn't a boolean throws, and
        // DeserializeEvent then returns null.
        Recruited = (bool?)data["recruited"] ?? false;
        return true;
    }
}
