using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tilewind.Meta.Social.Events;

/// <summary>Reports that another player has bought a gift for this one.</summary>
public sealed class BuddyGiftReceivedEvent : PlayerComEventBase
{
    public override PlayerComEventType EventType => PlayerComEventType.BuddyGiftReceived;

    public string IapPackUid { get; set; } = "";

    protected override object CustomData => new { iap_uid = IapPackUid };

    /// <summary>The sender's id is written as JSON, with its quotes.</summary>
    public override Dictionary<string, string> Serialize() =>
        new(base.Serialize()) { ["from_uid"] = JsonSerializer.Serialize(FromPlayerId) };

    protected override bool DeserializeData(JsonObject data)
    {
        IapPackUid = data["iap_uid"]?.ToString() ?? "";
        return IapPackUid.Length > 0;
    }
}
