/*
 * Reports a discounted product under the names defined in Engagement.Sale.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The player looked at a discounted product.</summary>
public sealed class SaleEngagementEvent : BaseEvent
{
    /// <summary>
    /// The discount is text and is sent exactly as the caller formatted it.
    /// </summary>
    public SaleEngagementEvent(string? product, string? discount)
    {
        Initialize(Engagement.Sale.Name, new OrderedDictionary<string, object?>
        {
            [Engagement.Sale.ProductId] = product,
            [Engagement.Sale.Discount] = discount,
        });
    }
}
