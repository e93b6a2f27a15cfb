using Tilewind.Meta.Promotions.Packs;

namespace Tilewind.Benchmarks.Screens;

/// <summary>Writing a price before its discount, once the currency's culture has been found.</summary>
public sealed class FormerPriceFormat : IBenchmark
{
    public string Name => "former-price-us";

    public double Measure(bool isShort)
    {
        Format();
        return Fastest.Microseconds(Format, isShort);

        static void Format() => ProductLabels.FormatFormerPrice(3.99m, 1.5, "USD");
    }
}
