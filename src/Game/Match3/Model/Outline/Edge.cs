using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Outline;

/// <summary>The piece of the frame on one empty place beside the board.</summary>
public sealed class Edge(Coords coords)
{
    public const int QuarterCount = 4;

    public Coords Coords { get; } = coords;

    /// <summary>The quarters clockwise from the lower left one; null draws nothing.</summary>
    public EdgeQuarterState?[] States { get; } = new EdgeQuarterState?[QuarterCount];

    public void SetQuarterState(int index, EdgeQuarterState? state) => States[index] = state;
}
