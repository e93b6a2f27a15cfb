using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.DevTools.Bots;

/// <summary>Decides as a new player does, who plans nothing and never combines special tiles. Levels are tuned to it.</summary>
internal static class Beginner
{
    /// <summary>A match beside a goal looks as good as one elsewhere that is this many tiles longer.</summary>
    private const int BesideGoalBonus = 2;

    private const int OnGoalBonus = 4;

    /// <summary>The mean progress of the goals, from 0 to 1, from which a lost level seems worth more moves.</summary>
    private const float CloseProgress = 0.75f;

    /// <summary>Taps any special tile at once, or else makes the longest match, preferably at a goal.</summary>
    /// <returns>The default value if the board has no move.</returns>
    public static PossibleMove PickMove(Grid grid, GoalsSystem goals, Random random)
    {
        PossibleMove[] moves = [.. SearchMatchesSystem.SearchForAllPossibleMoves(grid)];
        if (moves.Length == 0)
            return default;

        CoordsSet goalCoords = new();
        goals.CalculateGoalRelatedCoords(grid, goalCoords);
        random.Shuffle(moves);
        return moves.MaxBy(move => Rate(move, goalCoords));
    }

    public static bool IsCloseToWinning(GoalsSystem goals) =>
        goals.GetGoalProgressValues().Values.DefaultIfEmpty().Average() >= CloseProgress;

    private static int Rate(PossibleMove move, CoordsSet goalCoords)
    {
        if (move.Type == PossibleMoveType.DoubleTap)
            return int.MaxValue;

        int bonus = move.GetAllMatchedCoords().Select(cell => RateCell(cell, goalCoords)).DefaultIfEmpty().Max();
        return move.GetMaxEqualMatchesLength() + bonus;
    }

    private static int RateCell(Coords cell, CoordsSet goalCoords)
    {
        if (goalCoords.Contains(cell))
            return OnGoalBonus;

        return CardinalDirectionsHelper.GetAllStraight().Any(side => goalCoords.Contains(cell.GoSingleCardinalDirection(side)))
            ? BesideGoalBonus
            : 0;
    }
}
