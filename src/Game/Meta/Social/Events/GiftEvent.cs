namespace Tilewind.Meta.Social.Events;

public abstract class GiftEvent : PlayerComEventBase
{
    public GiftType GiftType { get; set; }

    public string GiftPackId { get; set; } = "";
}
