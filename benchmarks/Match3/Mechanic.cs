using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Benchmarks.Match3;

/// <summary>A mechanic of which a random board gets a few pieces.</summary>
/// <param name="Goal">What the board's pieces count for; no goal for those that come and go.</param>
public sealed record Mechanic(
    TileAsset Asset,
    GoalType Goal,
    params (TileParamEnum Param, int Value)[] Parameters)
{
    /// <summary>What the pieces are collected for when the board does not hold as many as are wanted.</summary>
    public GoalType WantedGoal { get; init; }

    /// <summary>States that the tile has besides its own.</summary>
    public TileState Mods { get; init; }

    /// <summary>Changes the cell under the tile, or the cells around it.</summary>
    public Action<Grid, Cell>? Prepare { get; init; }

    public string Name { get; init; } = Asset.ToString();

    public int SizeX => GetParam(TileParamEnum.SizeX);

    public int SizeY => GetParam(TileParamEnum.SizeY);

    private int GetParam(TileParamEnum param) =>
        Math.Max(Parameters.FirstOrDefault(entry => entry.Param == param).Value, 1);
}
