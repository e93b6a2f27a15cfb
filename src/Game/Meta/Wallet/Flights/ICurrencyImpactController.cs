using Tilewind.Ui.Effects.Overlays;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Tells counters of the icons that land on them.</summary>
public interface ICurrencyImpactController
{
    /// <summary>Registers a receiver under its path uid, in place of an earlier one.</summary>
    void AddReceiver(CurrencyImpactReceiver receiver);

    void RemoveReceiver(CurrencyImpactReceiver receiver);
}
