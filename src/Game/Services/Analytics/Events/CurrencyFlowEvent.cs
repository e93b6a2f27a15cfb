namespace Tilewind.Services.Analytics.Events;

/// <summary>The player got or gave away some of what can be owned.</summary>
public sealed class CurrencyFlowEvent : BaseEvent
{
    public CurrencyFlowEvent(
        string category,
        string family,
        string item,
        string movement,
        string currencyName,
        int currencyAmount)
    {
        Initialize("currency_flow", new OrderedDictionary<string, object?>
        {
            ["category"] = category,
            ["family"] = family,
            ["item"] = item,
            ["currency_movement"] = movement,
            ["currency_name"] = currencyName,
            ["currency_amount"] = currencyAmount,
        });
    }
}
