using System.Collections;
using Tilewind.Core.Randoms;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>
/// Items with weights, from which one is drawn. They are grouped in categories, which are matched as bit masks.
/// </summary>
/// <remarks>The order of enumeration is that of the categories' first use, and within a category that of insertion.</remarks>
public sealed class ProbWeightedList<T>(Func<T, int> weightPredicate, IRandomService randomGen) : IReadOnlyCollection<T>
{
    private readonly OrderedDictionary<int, List<T>> _itemsByCat = [];
    private readonly Dictionary<int, int> _weightsByCat = [];
    private IRandomService _randomGen = randomGen;

    public int Count { get; private set; }

    public void SetRandomGen(IRandomService randomGen) => _randomGen = randomGen;

    /// <param name="seed">0 for a random seed.</param>
    public void SetRandomSeed(int seed) => _randomGen = new SystemRandom(seed == 0 ? new SystemRandom().Next() : seed);

    public void Add(T item, int cat)
    {
        _itemsByCat.TryAdd(cat, []);
        _itemsByCat[cat].Add(item);
        _weightsByCat[cat] = _weightsByCat.GetValueOrDefault(cat) + weightPredicate(item);
        Count++;
    }

    public int GetTotalWeight(int cat) => _weightsByCat.Where(entry => (entry.Key & cat) != 0).Sum(static entry => entry.Value);

    /// <summary>Draws an item of the matching categories, each with the chance of its weight among their total.</summary>
    /// <returns>The first item if all weigh nothing; the default value if no category matches.</returns>
    public T? GetRandom(int cat)
    {
        int total = GetTotalWeight(cat);
        int draw = total > 0 ? _randomGen.Next(1, total + 1) : 0;
        foreach (T item in _itemsByCat.Where(entry => (entry.Key & cat) != 0).SelectMany(static entry => entry.Value))
        {
            draw -= weightPredicate(item);
            if (draw <= 0)
                return item;
        }

        return default;
    }

    /// <summary>Returns the item's position in the enumeration, or -1.</summary>
    public int IndexOf(T? val) => val is null ? -1 : this.ToList().IndexOf(val);

    public IEnumerator<T> GetEnumerator() => _itemsByCat.Values.SelectMany(static items => items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
