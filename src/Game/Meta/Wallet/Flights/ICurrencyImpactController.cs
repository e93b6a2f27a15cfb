using Tilewind.Ui.Effects.Overlays;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Notifies counters when icons land on them.</summary>
public interface ICurrencyImpactController
{
    /// <summary>Registers a receiver under its path uid, in place of an earlier one.</summary>
    void AddReceiver(CurrencyImpactReceiver receiver);

    void RemoveReceiver(CurrencyImpactReceiver receiver);
}
