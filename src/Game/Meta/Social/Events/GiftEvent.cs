/*
 * Carries the kind of gift and its pack as JSON data, shared by gifts and requests for gifts.
 */
using System.Text.Json.Nodes;

namespace Tilewind.Meta.Social.Events;

public abstract class GiftEvent : PlayerComEventBase
{
    public GiftType GiftType { get; set; }

    public string GiftPackId { get; set; } = "";

    protected override object CustomData => new { gift_type = GiftType.ToString(), gift_pack_id = GiftPackId };

    protected override bool DeserializeData(JsonObject data)
    {
        // TryParse also accepts numbers, so "7" would parse; IsDefined then rejects it.
        bool isKnown = Enum.TryParse(data["gift_type"]?.ToString(), out GiftType type) && Enum.IsDefined(type);
        (GiftType, GiftPackId) = (type, data["gift_pack_id"]?.ToString() ?? "");
        return isKnown;
    }
}
