/*
 * Asks another player for a gift, using its base's data.
 */
namespace Tilewind.Meta.Social.Events;

public sealed class GiftRequestEvent : GiftEvent
{
    public override PlayerComEventType EventType => PlayerComEventType.GiftRequest;
}
