using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Evaluation;

/// <summary>Chooses the moves that a hesitating player is shown.</summary>
public static class HintSystemMovePicker
{
    private const int LongLine = 5;

    /// <summary>Adds the moves worth a hint; false when the board has no move at all.</summary>
    /// <param name="bestMoves">Comes empty.</param>
    /// <param name="shouldHighlight">Whether the cells of the move may light up, which an ordinary match doesn't deserve.</param>
    public static bool GetBestPossibleMoves(
        PossibleMoveSet bestMoves,
        out bool shouldHighlight,
        Grid grid,
        GoalsSystem goalsSystem,
        IGameController gameController)
    {
        PossibleMoveSet moves = SearchMatchesSystem.SearchForAllPossibleMoves(grid);
        shouldHighlight = moves.Count > 0;
        if (!shouldHighlight)
            return false;

        // A special tile made by the last move would never be used.
        bool canUseNewBoosters = gameController.RemainingMoves >= 2;

        if (canUseNewBoosters && AddMatches(static move => move.GetLongestMatchLength() >= LongLine))
            return true;

        if (AddCombinations(moves, bestMoves))
            return true;

        if (canUseNewBoosters)
        {
            AddMatches(static move => move.GetMaxEqualMatchesLength() >= LongLine);
            if (AddMatches(static move => move.GetMaxEqualMatchesLength() >= LongLine - 1))
                return true;
        }

        PossibleMove simpleMove = SelectBestSimpleTileMove(grid, goalsSystem, gameController);
        if (simpleMove == default)
            return false;

        shouldHighlight = simpleMove.GetMaxEqualMatchesLength() >= LongLine - 1;
        bestMoves.Add(simpleMove);
        return true;

        bool AddMatches(Predicate<PossibleMove> condition)
        {
            PossibleMoveSet found = new();
            AddWhere(moves, found, condition);
            foreach (PossibleMove move in found.Count > 1 ? SortByGoals(found, grid, goalsSystem) : found)
                bestMoves.Add(move);

            return bestMoves.Count > 0;
        }
    }

    public static PossibleMove SelectBestSimpleTileMove(Grid grid, GoalsSystem goalsSystem, IGameController gameController) =>
        UsefulMovesPicker.GetBestPossibleMove(grid, goalsSystem, gameController, selectRandomMove: true);

    /// <summary>Puts the moves that serve the goals before others that are as strong.</summary>
    private static IEnumerable<PossibleMove> SortByGoals(PossibleMoveSet moves, Grid grid, GoalsSystem goalsSystem)
    {
        CoordsSet goalCoords = new();
        goalsSystem.CalculateGoalRelatedCoords(grid, goalCoords);
        AssistSystem assistSystem = new();
        return moves.OrderByDescending(move => assistSystem.CountGoalCellsHitByMatches(grid, move, goalCoords));
    }

    private static bool AddCombinations(PossibleMoveSet moves, PossibleMoveSet bestMoves) =>
        AddWhere(moves, bestMoves, static move => move.Combines(IsColorBomb, IsColorBomb))
        || AddWhere(moves, bestMoves, static move => move.Combines(IsColorBomb, TileSpecialityHelper.IsRegularBoost))
        || AddWhere(
            moves,
            bestMoves,
            static move => move.Combines(TileSpecialityHelper.IsRegularBoost, TileSpecialityHelper.IsRegularBoost));

    private static bool IsColorBomb(TileSpeciality speciality) => speciality == TileSpeciality.ColorBomb;

    /// <summary>Adds the swaps that pass; true when there is any best move now.</summary>
    private static bool AddWhere(PossibleMoveSet moves, PossibleMoveSet bestMoves, Predicate<PossibleMove> condition)
    {
        foreach (PossibleMove move in moves)
        {
            if (move.Type != PossibleMoveType.DoubleTap && condition(move))
                bestMoves.Add(move);
        }

        return bestMoves.Count > 0;
    }
}
