namespace Tilewind.Services.Analytics.Events.Purchases;

/// <summary>The player tapped the price of a store product.</summary>
public sealed class IAPClickedEvent : BaseEvent
{
    public IAPClickedEvent(string? source, string? id)
    {
        Initialize(EventNames.IapClicked, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.PurchaseSource] = source,
            [CustomEventParameters.ProductId] = id,
        });
    }
}
