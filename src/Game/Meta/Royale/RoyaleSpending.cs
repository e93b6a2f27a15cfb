using FBConfig;
using Tilewind.App.Messages;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Royale;

/// <summary>Tells the joined events what the player uses up in a level.</summary>
internal sealed class RoyaleSpending(IRoyaleEventManager royales, IEventDispatcher dispatcher)
{
    private const string ExtraMovesItem = "extra_moves_5";
    private const string SpinItem = "gacha_spin";

    public void Subscribe()
    {
        dispatcher.AddListener<InventoryBoosterSpentEvent>(OnBoosterSpent);
        dispatcher.AddListener<MoreMovesAddedEvent>(OnMoreMovesAdded);
        dispatcher.AddListener<GachaSpinPurchasedEvent>(OnSpinPurchased);
    }

    public void Unsubscribe()
    {
        dispatcher.RemoveListener<InventoryBoosterSpentEvent>(OnBoosterSpent);
        dispatcher.RemoveListener<MoreMovesAddedEvent>(OnMoreMovesAdded);
        dispatcher.RemoveListener<GachaSpinPurchasedEvent>(OnSpinPurchased);
    }

    /// <summary>A price that was not given counts as one in coins.</summary>
    private static bool IsInCoins(Price price) => price.ByteBuffer is null
        || Enumerable.Range(0, price.CurrenciesLength)
            .Any(index => price.Currencies(index)?.Key == WalletCurrencies.RegularCurrency);

    private void OnBoosterSpent(InventoryBoosterSpentEvent message) => Register(message.Arg0);

    private void OnMoreMovesAdded(MoreMovesAddedEvent message)
    {
        if (message.Arg3 && IsInCoins(message.Arg2))
            Register(ExtraMovesItem);
    }

    private void OnSpinPurchased(GachaSpinPurchasedEvent message)
    {
        if (message.Arg0 && IsInCoins(message.Arg1))
            Register(SpinItem);
    }

    /// <summary>A lost round counts no more, although the player may play on before its end is shown.</summary>
    private void Register(string itemId)
    {
        foreach (RoyaleEvent royale in royales.GetAllEvents())
        {
            if (royale is { IsLaunched: true, Joined: true, RoundLost: false })
                royale.RegisterSpent(itemId, RoyaleEvent.ListedPrice);
        }
    }
}
