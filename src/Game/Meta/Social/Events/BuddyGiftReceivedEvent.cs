namespace Tilewind.Meta.Social.Events;

/// <summary>Another player has bought something for a friend.</summary>
public sealed class BuddyGiftReceivedEvent : PlayerComEventBase
{
    public override PlayerComEventType EventType => PlayerComEventType.BuddyGiftReceived;

    public string IapPackUid { get; set; } = "";
}
