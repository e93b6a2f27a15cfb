using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist;

/// <summary>The colours that one tile may still get, and a draw from them.</summary>
/// <remarks>All draws come from the simulation's random source; which picks draw and which don't is part of a replay.</remarks>
public sealed class TileKindsBag
{
    private const int UsualCount = 10;

    private readonly List<TileKinds> _usedTileKinds = new(UsualCount);
    private readonly List<TileKinds> _bag = new(UsualCount);

    public int Count => _bag.Count;

    public TileKinds Item(int index) => _bag[index];

    public bool IsEmpty() => _bag.Count == 0;

    /// <summary>Fills the bag with the colours of the level.</summary>
    public void SetupUsed(IReadOnlyCollection<TileKinds> kinds)
    {
        _usedTileKinds.Clear();
        _usedTileKinds.AddRange(kinds);
        Reset();
    }

    /// <summary>Fills the bag again for the next tile.</summary>
    public void Reset()
    {
        _bag.Clear();
        _bag.AddRange(_usedTileKinds);
    }

    public void Remove(TileKinds kind) => _bag.Remove(kind);

    /// <summary>Takes out the colours that would complete a line of three through a place.</summary>
    public void RemoveKindsWithMatch(Grid grid, Coords coords)
    {
        RemoveKindsInLine(grid, coords, new Coords(1, 0));
        RemoveKindsInLine(grid, coords, new Coords(0, 1));
    }

    /// <summary>Any colour of the bag, or of the level when the bag is empty.</summary>
    public TileKinds GetRandomKind()
    {
        if (_bag.Count == 1)
            return _bag[0];

        return (_bag.Count == 0 ? _usedTileKinds : _bag).DeterministicRandomInSelf();
    }

    /// <summary>Prefers the colours that are rare around the tile.</summary>
    /// <param name="density">How often each colour occurs there, by the colour's number.</param>
    public TileKinds GetRandomKindByDensity(ReadOnlySpan<int> density)
    {
        if (_bag.Count == 1)
            return _bag[0];

        int highest = 0;
        foreach (int count in density)
            highest = Math.Max(highest, count);

        if (highest == 0)
            return GetRandomKind();

        Span<float> weights = stackalloc float[_bag.Count];
        for (int i = 0; i < weights.Length; i++)
            weights[i] = highest - density[(int)_bag[i]] + 1;

        return WeightedRandomKind(weights);
    }

    /// <summary>Draws a colour by weight. Colours without a weight are drawn only if none has one.</summary>
    public TileKinds GetWeightedRandomKind(Dictionary<TileKinds, float>? kindWeights)
    {
        if (_bag.Count == 1)
            return _bag[0];

        if (kindWeights is not { Count: > 0 })
            return GetRandomKind();

        Span<float> weights = stackalloc float[_bag.Count];
        for (int i = 0; i < weights.Length; i++)
            weights[i] = kindWeights.GetValueOrDefault(_bag[i]);

        return WeightedRandomKind(weights);
    }

    /// <param name="weights">One for each colour of the bag.</param>
    public TileKinds WeightedRandomKind(ReadOnlySpan<float> weights)
    {
        if (_bag.Count <= 1)
            return _bag.Count == 0 ? TileKinds.Error : _bag[0];

        float total = 0;
        foreach (float weight in weights)
            total += weight;

        float drawn = RandomSystem.Next(total);
        float sum = 0;
        for (int i = 0; i < weights.Length; i++)
        {
            sum += weights[i];
            if (sum >= drawn)
                return _bag[i];
        }

        return _bag[0];
    }

    public override string ToString() =>
        $"Bag: {string.Concat(_bag.Select(static kind => $"{kind} "))}"
        + $"Used: {string.Concat(_usedTileKinds.Select(static kind => $"{kind} "))}";

    private void RemoveKindsInLine(Grid grid, Coords coords, Coords step)
    {
        TileKinds before = SearchMatchesSystem.MatchableKindAt(grid, coords - step);
        TileKinds after = SearchMatchesSystem.MatchableKindAt(grid, coords + step);

        if (before != TileKinds.None
            && (before == after || before == SearchMatchesSystem.MatchableKindAt(grid, coords - step - step)))
            Remove(before);

        if (after != TileKinds.None && after == SearchMatchesSystem.MatchableKindAt(grid, coords + step + step))
            Remove(after);
    }
}
