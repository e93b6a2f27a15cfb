using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Meta.Collection;

/// <summary>Turns card packs, wild cards and tokens from the inventory into saved cards and tokens.</summary>
/// <param name="album">Receives the cards.</param>
/// <param name="playerManager">Holds the tokens and the inventory.</param>
/// <param name="onChanged">Called after cards or tokens were added.</param>
internal sealed class CardDealer(CardAlbum album, IPlayerManager playerManager, Action onChanged)
{
    private const int MostShownCards = 9;

    private readonly Random _random = new(RandomSeeds.Next());

    /// <summary>The cards that no reward screen has taken yet, in the order of drawing.</summary>
    private readonly List<AwardedCard> _hiddenCards = [];

    private int _batchFrame = -1;
    private int _batchSize;

    public bool HasHiddenCards => _hiddenCards.Count > 0;

    public Dictionary<CollectionCardRarity, int> WildCardTokenAmountByRarity { get; } = [];

    /// <summary>The chance of a rare card, in percent.</summary>
    public int RareCardProbability { get; set; }

    private IPlayer Player => playerManager.Player!;

    private bool CanDraw => ListDrawableCards().Any();

    /// <summary>
    /// Converts an item that has just reached the inventory, and takes it out. Packs stay while no set is unlocked.
    /// </summary>
    public void Consume(string uid, int amount)
    {
        if (amount <= 0)
            return;

        switch (uid)
        {
            case CollectionManager.CardPackUId when CanDraw:
                AwardCards(amount);
                break;
            case CollectionManager.WildCardUId:
                AddWildCard(amount);
                break;
            case CollectionManager.WildCardTokenUId:
                AddWildCardTokens(amount);
                break;
            default:
                return;
        }

        Player.Inventory.SpendItem(uid, amount);
    }

    /// <summary>Converts what waited in the inventory while the collection was locked. No screen shows these cards.</summary>
    public void AddRewardsSilently()
    {
        IInventory inventory = Player.Inventory;
        while (inventory.GetItemCount(CollectionManager.CardPackUId) > 0 && CanDraw)
        {
            AwardCard();
            inventory.SpendItem(CollectionManager.CardPackUId, 1);
        }

        Consume(CollectionManager.WildCardUId, inventory.GetItemCount(CollectionManager.WildCardUId));
        Consume(CollectionManager.WildCardTokenUId, inventory.GetItemCount(CollectionManager.WildCardTokenUId));
    }

    /// <summary>Draws a batch, in which no card comes twice as long as there are others.</summary>
    /// <remarks>Cards of the same frame form one batch, because a reward can bring its packs in several transactions.</remarks>
    public void AwardCards(int count)
    {
        if (count > MostShownCards)
        {
            QzvDebug.LogWarning(
                LogCat.Collection, "Trying to award more than 9 collection cards at once. Please check the configs!!");
        }

        if (_batchFrame != FrameTime.Frame)
            _batchSize = 0;

        _batchFrame = FrameTime.Frame;
        for (int i = 0; i < count && CanDraw; i++)
        {
            _hiddenCards.Add(AwardCard());
            _batchSize++;
        }
    }

    /// <summary>Hands over the oldest cards that were not shown yet; at most that many.</summary>
    public IReadOnlyList<AwardedCard> TakeHiddenCards(int count)
    {
        AwardedCard[] cards = [.. _hiddenCards.Take(count)];
        _hiddenCards.RemoveRange(0, cards.Length);
        return cards;
    }

    /// <summary>Pays one wild card for a missing card.</summary>
    public void Redeem(CollectionCardsConfig card)
    {
        Player.WildCardTokenAmount -= CollectionManager.TokensPerWildCard;
        Player.WildCardTokenAmountDelta = Math.Min(Player.WildCardTokenAmountDelta, Player.WildCardTokenAmount);
        AddCardToPlayer(card);
        Log(CollectionManager.WildCardRedemption, TransactionType.Spend, CollectionManager.WildCardUId, 1);
        Log(CollectionManager.WildCardRedemption, TransactionType.Earn, CollectionManager.CardPackUId, 1, card.Name);
    }

    private static void Log(string family, TransactionType movement, string currency, int amount, string? item = "") =>
        Analytics.LogEvent(
            new CurrencyFlowEvent(CollectionManager.CollectionUid, family, item, movement.ToString(), currency, amount));

    private AwardedCard AwardCard()
    {
        CollectionCardsConfig card = Draw();
        if (!album.IsCardOwned(card))
        {
            AddCardToPlayer(card);
            return new AwardedCard(card, IsDuplicated: false);
        }

        int tokens = WildCardTokenAmountByRarity.GetValueOrDefault((CollectionCardRarity)card.Rarity);
        Log(CollectionManager.DuplicatedCard, TransactionType.Earn, CollectionManager.WildCardTokenUId, tokens);
        AddWildCardTokens(tokens);
        return new AwardedCard(card, IsDuplicated: true);
    }

    /// <summary>
    /// Falls back on the other rarity when the batch has used this one up, and on repeats when it has used up both.
    /// </summary>
    private CollectionCardsConfig Draw()
    {
        bool isRare = _random.NextSingle() <= RareCardProbability * 0.01f;
        CollectionCardRarity rarity = isRare ? CollectionCardRarity.Rare : CollectionCardRarity.Common;
        List<CollectionCardsConfig> pool = [.. ListDrawableCards()];
        Narrow(card => !_hiddenCards.TakeLast(_batchSize).Any(awarded => awarded.Card.Uid == card.Uid));
        Narrow(card => card.Rarity == (int)rarity);
        return pool[_random.Next(pool.Count)];

        void Narrow(Predicate<CollectionCardsConfig> isWanted) => pool = pool.Exists(isWanted) ? pool.FindAll(isWanted) : pool;
    }

    private IEnumerable<CollectionCardsConfig> ListDrawableCards() => album.UnlockedSets
        .SelectMany(set => album.CardsOf(set.Id!))
        .Where(static card => card.Rarity != (int)CollectionCardRarity.Epic);

    private void AddCardToPlayer(CollectionCardsConfig card)
    {
        album.Add(card);
        onChanged();
    }

    private void AddWildCard(int amount)
    {
        Player.WildCardTokenAmount += amount * CollectionManager.TokensPerWildCard;
        onChanged();
    }

    private void AddWildCardTokens(int amount)
    {
        int completed = CollectionManager.CountWildCards(Player.WildCardTokensCount() + amount);
        if (completed > 0)
        {
            int spent = completed * CollectionManager.TokensPerWildCard;
            Log(CollectionManager.TokenRedemption, TransactionType.Spend, CollectionManager.WildCardTokenUId, spent);
            Log(CollectionManager.TokenRedemption, TransactionType.Earn, CollectionManager.WildCardUId, completed);
        }

        Player.WildCardTokenAmount += amount;
        Player.WildCardTokenAmountDelta += amount;
        onChanged();
    }
}
