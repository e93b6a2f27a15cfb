using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Evaluation;

internal static class PossibleMoveExtensions
{
    /// <summary>Whether one cell holds the one sort of booster and the other cell the other.</summary>
    public static bool Combines(this PossibleMove move, Predicate<TileSpeciality> one, Predicate<TileSpeciality> other)
    {
        TileSpeciality first = move.FirstCell.Tile?.Speciality ?? TileSpeciality.None;
        TileSpeciality second = move.SecondCell.Tile?.Speciality ?? TileSpeciality.None;
        return (one(first) && other(second)) || (one(second) && other(first));
    }
}
