using Tilewind.Meta.Collection;
using Tilewind.Meta.Wallet;

namespace Tilewind.DevTools.Bots;

/// <summary>Counts the cards, wild cards and tokens that a player earns. What was bought with money is left out.</summary>
internal sealed class CardCounter
{
    private readonly SortedDictionary<string, long> _cardsBySource = new(StringComparer.Ordinal);
    private long _wildCards;
    private long _tokens;
    private int _days;

    /// <summary>The mean over the days that <see cref="CountDay"/> was called for; 0 before the first.</summary>
    public double CardsPerDay => _days == 0 ? 0 : (double)_cardsBySource.Values.Sum() / _days;

    public void Count(Transaction transaction)
    {
        Balance balance = transaction.Balance;
        _wildCards += balance.GetEarned(CollectionManager.WildCardUId);
        _tokens += balance.GetEarned(CollectionManager.WildCardTokenUId);
        if (balance.GetEarned(CollectionManager.CardPackUId) is > 0 and var cards)
        {
            string source = $"{transaction.Category}/{transaction.Family}";
            _cardsBySource[source] = _cardsBySource.GetValueOrDefault(source) + cards;
        }
    }

    /// <summary>Call it at the end of each day on which the collection is open.</summary>
    public void CountDay() => _days++;

    public void WriteSources(TextWriter log)
    {
        log.WriteLine($"{CardsPerDay:0.0} cards a day in {_days} days, besides {_wildCards} wild cards and {_tokens} tokens:");
        foreach ((string source, long cards) in _cardsBySource)
            log.WriteLine($"  {source}: {cards} cards");
    }
}
