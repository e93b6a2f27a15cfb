namespace Tilewind.Services.Analytics.Events;

/// <summary>The player tapped something in the interface, which may have carried a badge.</summary>
public sealed class DauInteractionsEvent : BaseEvent
{
    public DauInteractionsEvent(string? category, string? family, string? item, int notifierStatus)
    {
        Initialize(DauInteractions.Name, new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = category,
            [GenericTaxonomyProperties.Family] = family,
            [GenericTaxonomyProperties.Item] = item,
            [GenericTaxonomyProperties.Notifier] = notifierStatus > 0,
        });
    }
}
