using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Collection;
using Tilewind.Player;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean number of cards that are drawn from the unlocking of a set until it is full, for the slowest set.</summary>
/// <remarks>
/// It prints the figure of every set. The simulated player wins levels and earns cards at the pace of the month's bot, keeps
/// wild cards until they complete a set, and claims each set at once. Tokens from events are left out.
/// </remarks>
public sealed class CardsToFillSet : IBenchmark
{
    private const int FirstLevel = 26;
    private const double CardsPerLevel = 1.15;

    public string Name => "cards-to-fill-set";

    public double Measure(bool isShort)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = FirstLevel });
        journey.ClosePopups();
        var cardsBySet = Enumerable.Range(0, isShort ? 1 : 200)
            .SelectMany(_ => FillAllSets(journey))
            .GroupBy(static filled => filled.Key, static filled => filled.Value)
            .ToDictionary(static runs => runs.Key, static runs => runs.Average());
        foreach ((string set, double cards) in cardsBySet.OrderBy(static set => set.Key, StringComparer.Ordinal))
            Console.WriteLine($"{set}: {cards:0} cards");

        return cardsBySet.Values.Max();
    }

    /// <summary>Empties the player's collection, fills it, and returns the cards that each set took.</summary>
    private static Dictionary<string, int> FillAllSets(Journey journey)
    {
        var players = journey.Resolve<IPlayerManager>();
        IPlayer player = journey.Player;
        var album = new CardAlbum(players, journey.Resolve<ILocationManager>());
        album.Read(journey.Resolve<IConfig>());
        CardDealer dealer = MakeDealer(journey, album);
        player.CollectionSets.Clear();
        player.CollectionCards.Clear();
        player.WildCardTokenAmount = player.WildCardTokenAmountDelta = 0;

        List<CollectionSetConfigT> sets =
            [.. journey.Resolve<IConfig>().Get<CollectionSetConfigT>()!.Values.Where(set => album.CardsOf(set.Uid!).Any())];
        Dictionary<string, int> unlockedAt = [];
        Dictionary<string, int> cardsBySet = [];
        for (int cards = 0; cardsBySet.Count < sets.Count;)
        {
            foreach (CollectionSetConfigT set in sets.Where(set => LevelOf(set) <= FirstLevel + (cards / CardsPerLevel)))
            {
                if (unlockedAt.TryAdd(set.Uid!, cards))
                    album.UnlockedSets.Add(new() { Id = set.Uid });
            }

            dealer.AwardCards(1);
            cards++;
            while (FindAffordableSet(album, player) is ({ } set, { } missing))
            {
                missing.ForEach(dealer.Redeem);
                cardsBySet[set.Uid!] = cards - unlockedAt[set.Uid!];
                int wildCards = set.Reward?.Find(static item => item.Key == CollectionManager.WildCardUId)?.Value ?? 0;
                player.WildCardTokenAmount += wildCards * CollectionManager.TokensPerWildCard;
            }
        }

        return cardsBySet;
    }

    private static CardDealer MakeDealer(Journey journey, CardAlbum album)
    {
        var dealer = new CardDealer(album, journey.Resolve<IPlayerManager>(), onChanged: static () => { })
        {
            RareCardProbability = journey.Resolve<IConfig>().TryGetDefaultFromDictionary<CollectionConfig>().RareProbability,
        };
        foreach ((CollectionCardRarity rarity, int tokens) in journey.Collection.WildCardTokenAmountByRarity)
            dealer.WildCardTokenAmountByRarity[rarity] = tokens;

        return dealer;
    }

    private static int LevelOf(CollectionSetConfigT set) => int.Parse(set.UnlockLevel.AsSpan("level".Length), provider: null);

    /// <summary>Returns the fullest incomplete set and its missing cards, if the wild cards pay for them all.</summary>
    private static (CollectionSetConfigT?, List<CollectionCardsConfig>?) FindAffordableSet(CardAlbum album, IPlayer player) =>
        album.ListLockedCardsBySet()
            .Where(set => set.Value.Count > 0 && set.Value.Count <= CollectionManager.CountWildCards(player.WildCardTokenAmount))
            .OrderBy(static set => set.Value.Count)
            .Select(static set => ((CollectionSetConfigT?)set.Key, (List<CollectionCardsConfig>?)set.Value))
            .FirstOrDefault();
}
