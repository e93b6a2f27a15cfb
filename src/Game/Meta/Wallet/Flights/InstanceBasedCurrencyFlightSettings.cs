namespace Tilewind.Meta.Wallet.Flights;

/// <summary>How a reward object that is already on the screen flies to its counter.</summary>
public sealed class InstanceBasedCurrencyFlightSettings
{
    /// <summary>For these currencies the object shrinks away and ordinary icons fly instead.</summary>
    public IReadOnlyList<string> CurrenciesToReplaceInstance { get; init; } = [WalletCurrencies.RegularCurrency];

    public Curve ScaleCurve { get; init; } = Curve.Lines((0, 1), (1, 0.4f));

    public Curve NotReplacedInstanceHidingScaleCurve { get; init; } = Curve.Lines((0, 1), (1, 0));

    /// <summary>How long an object takes to shrink away when ordinary icons fly in its place, in seconds.</summary>
    public float NotReplacedInstanceHidingDuration { get; init; } = 0.2f;
}
