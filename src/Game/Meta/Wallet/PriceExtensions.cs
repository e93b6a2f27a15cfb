using FBConfig;

namespace Tilewind.Meta.Wallet;

public static class PriceExtensions
{
    /// <summary>Returns the cost by currency. If a currency appears twice, the later entry wins.</summary>
    public static Dictionary<string, long> ToAmounts(this Price price)
    {
        var amounts = new Dictionary<string, long>();
        for (int i = 0; i < price.CurrenciesLength; i++)
        {
            if (price.Currencies(i) is { } currency)
                amounts[currency.Key] = currency.Value;
        }

        return amounts;
    }
}
