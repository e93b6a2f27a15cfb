using Tilewind.App;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;

namespace Tilewind.DevTools.Bots;

/// <summary>Adds up every transaction of coins through all starts of a journey, to compare the wallet with.</summary>
internal sealed class CoinLedger(Journey journey, BotFindings findings) : IWalletTransactionObserver
{
    private const string Coins = "regular";

    /// <summary>In these analytics categories, the family and the item name a reward that is paid only once.</summary>
    private static readonly string[] s_onceOnlyCategories = ["travel_journal", "quest", "promotions", "challenge_trivia"];

    private readonly HashSet<string> _paidOnce = [];
    private readonly SortedDictionary<string, (int Count, long Coins)> _bySource = new(StringComparer.Ordinal);
    private long? _expected;

    /// <summary>Raised for every transaction, whatever its currencies.</summary>
    public event Action<Transaction>? Booked;

    public bool IgnoreVisualTransactions => true;

    public void TransactionMade(Transaction transaction)
    {
        Booked?.Invoke(transaction);
        long coins = transaction.Balance.GetCurrencyDelta(Coins);
        if (coins == 0)
            return;

        _expected += coins;
        // The family names the event, the task or the offer, but of a level's reward it is the level.
        string category = transaction.Category == CurrencyFlow.Level.Name
            ? transaction.Category
            : $"{transaction.Category}/{transaction.Family}";
        string source = coins > 0 ? $"earned by {category}" : $"spent on {category}";
        (int count, long sum) = _bySource.GetValueOrDefault(source);
        _bySource[source] = (count + 1, sum + coins);
        if (s_onceOnlyCategories.Contains(transaction.Category)
            && !_paidOnce.Add($"{transaction.Category}/{transaction.Family}/{transaction.Item}"))
            findings.Report($"Paid twice: {transaction}");
    }

    /// <summary>Call it before the first frame of a start, to count what the game pays while it loads.</summary>
    public void WatchStart() => SubscribeEarlyAsync().Forget();

    /// <summary>Reports a wallet that differs from the sum of the transactions. Call it after every start, too.</summary>
    public void CheckWallet()
    {
        journey.Resolve<IWalletManager>().SubscribeToTransactions(this);
        if (_expected is { } expected && expected != journey.Coins)
            findings.Report($"The wallet holds {journey.Coins} coins, but the transactions add up to {expected}");

        _expected = journey.Coins;
    }

    public void WriteSources(TextWriter log)
    {
        foreach ((string source, (int count, long coins)) in _bySource)
            log.WriteLine($"  {source}: {coins} coins in {count} transactions");
    }

    private async Task SubscribeEarlyAsync()
    {
        await Frames.Until(static () => Sight.Find<AppController>()?.Wallet is not null, Frames.BeyondScene);
        Sight.Find<AppController>()!.Wallet!.SubscribeToTransactions(this);
    }
}
