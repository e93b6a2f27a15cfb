/*
 * Reports a received gift, whose gift type decides the event type.
 */
namespace Tilewind.Meta.Social.Events;

public sealed class GiftReceivedEvent : GiftEvent
{
    public override PlayerComEventType EventType =>
        GiftType == GiftType.Life ? PlayerComEventType.LifeReceived : PlayerComEventType.GiftReceived;
}
