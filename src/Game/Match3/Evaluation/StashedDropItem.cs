using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Evaluation;

/// <summary>A drop item that was set aside, with the places where it may come back.</summary>
public sealed class StashedDropItem(CoordsSet? spawners, int moves)
{
    public StashedDropItem()
        : this(spawners: null, moves: 0)
    {
    }

    public CoordsSet Spawners { get; set; } = spawners ?? new CoordsSet();

    public int Moves { get; set; } = moves;

    public StashedDropItem Clone()
    {
        CoordsSet copy = new();
        copy.UnionWith(Spawners);
        return new StashedDropItem(copy, Moves);
    }
}
