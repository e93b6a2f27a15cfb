namespace Tilewind.Meta.Social.Events;

public sealed class FriendshipAcceptedEvent : PlayerComEventBase
{
    public override PlayerComEventType EventType => PlayerComEventType.FriendshipAccepted;

    /// <summary>The friend has come to the game by an invitation.</summary>
    public bool Recruited { get; set; }
}
