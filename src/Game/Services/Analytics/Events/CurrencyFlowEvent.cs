/*
 * Records one currency movement under the same category, family and item keys that
 * DauInteractionsEvent and FunnelEvent use. The amount is passed on without a check or change of
 * sign, so the direction has to be read from the movement text.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The player earned, bought or spent a currency or a booster.</summary>
public sealed class CurrencyFlowEvent : BaseEvent
{
    public CurrencyFlowEvent(
        string? category,
        string? family,
        string? item,
        string movement,
        string currencyName,
        int currencyAmount)
    {
        Initialize(CurrencyFlow.Name, new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = category,
            [GenericTaxonomyProperties.Family] = family,
            [GenericTaxonomyProperties.Item] = item,
            [CustomEventParameters.CurrencyMovement] = movement,
            [CustomEventParameters.CurrencyName] = currencyName,
            [CustomEventParameters.CurrencyAmount] = currencyAmount,
        });
    }
}
