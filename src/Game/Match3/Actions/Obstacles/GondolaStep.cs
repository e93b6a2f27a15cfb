using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>One step of a gondola along its canal.</summary>
/// <param name="TileId">The gondola.</param>
/// <param name="Start">The cell that it leaves.</param>
/// <param name="Target">The cell that it reaches.</param>
/// <param name="Goal">The cell ahead of it, which may hold the flag.</param>
public sealed record GondolaStep(int TileId, Coords Start, Coords Target, Coords Goal)
{
    /// <summary>The direction in degrees: 0 is right, 90 up, 180 left and 270 down.</summary>
    public int Orientation { get; init; }

    /// <summary>Whether the step ends the trip and counts for the goal.</summary>
    public bool IsGoalCollected { get; init; }

    /// <summary>The tile's parameters after the step.</summary>
    public List<(TileParamEnum Param, int Value)> TileParams { get; init; } = [];
}
