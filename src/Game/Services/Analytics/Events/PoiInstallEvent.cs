namespace Tilewind.Services.Analytics.Events;

/// <summary>The player accepted a point of interest that another player shared.</summary>
public sealed class PoiInstallEvent : BaseEvent
{
    public PoiInstallEvent(string? poiUid, string? senderUid)
    {
        Initialize(EventNames.PoiInstall, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.PoiUid] = poiUid,
            [CustomEventParameters.SenderUid] = senderUid,
        });
    }
}
