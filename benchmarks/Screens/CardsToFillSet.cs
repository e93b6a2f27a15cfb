using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Collection;

namespace Tilewind.Benchmarks.Screens;

/// <summary>The mean number of single cards until the first set's missing cards can all be paid with wild cards.</summary>
public sealed class CardsToFillSet : IBenchmark
{
    public string Name => "cards-to-fill-set";

    public double Measure(bool isShort) => Enumerable.Range(1, isShort ? 1 : 10).Average(CountCards);

    private static int CountCards(int seed)
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 26, Seed = seed });
        ICollectionManager collection = journey.Collection;
        for (int cards = 1; ; cards++)
        {
            journey.Player.Inventory.AddItem(CollectionManager.CardPackUId, 1);
            collection.GetProgress("collection_set_1", out int owned, out int total);
            if (owned + CollectionManager.CountWildCards(collection.WildCardTokenAmount) >= total)
                return cards;
        }
    }
}
