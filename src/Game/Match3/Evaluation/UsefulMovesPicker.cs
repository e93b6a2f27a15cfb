/*
 * Weighs the possible moves of a board and returns one of them. GetBestPossibleMove goes through
 * the moves once and keeps two candidates: the move that affects the most goal cells, and the move
 * whose matches earn the highest GetScore. The best score then decides between the two. The
 * targeting manager must be initialised before the loop, which hands it to each goal check.
 */
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Evaluation;

/// <summary>Chooses the move that serves the goals of the level most.</summary>
public static class UsefulMovesPicker
{
    /// <summary>
    /// Below this best score, a caller that allows it gets a random move in place of the scored
    /// one.
    /// </summary>
    private const int DullScore = 40;
    /// <summary>
    /// From this score on, the scored move beats the goal move.
    /// </summary>
    private const int StrikingScore = 50;

    /// <summary>The best move, or the default value when the board has none.</summary>
    /// <param name="selectRandomMove">Whether any move will do when none stands out.</param>
    public static PossibleMove GetBestPossibleMove(
        Grid grid,
        GoalsSystem goalsSystem,
        IGameController gameController,
        bool selectRandomMove)
    {
        PossibleMoveSet moves = SearchMatchesSystem.SearchForAllPossibleMoves(grid);
        CoordsSet goalCoords = new();
        goalsSystem.CalculateGoalRelatedCoords(grid, goalCoords);

        MechanicTargetingManager targeting = new(gameController.Settings.MechanicTargetingConfigs);
        targeting.Init(grid, goalsSystem);
        AssistSystem assistSystem = new();
        CoordsSet affectedGoalCoords = new();
        Dictionary<Coords, Tile> tilesToRestore = [];

        PossibleMove goalMove = default;
        int mostGoals = 0;
        PossibleMove scoredMove = default;
        int bestScore = 0;

        foreach (PossibleMove move in moves)
        {
            assistSystem.HasAffectedGoalCoords(grid, move, targeting, goalCoords, affectedGoalCoords, tilesToRestore);
            // A move that sets a new record of goal cells is not scored. One that only equals the
            // record is.
            if (affectedGoalCoords.Count > mostGoals)
            {
                goalMove = move;
                mostGoals = affectedGoalCoords.Count;
                continue;
            }

            int score = GetScore(move, grid, goalCoords);
            // Equal scores pass, so the last of several equal moves is kept.
            if (score < bestScore)
                continue;

            scoredMove = move;
            bestScore = score;
        }

        targeting.UnInit();

        // The draw matters only if no move affects a goal cell; otherwise a score below 40 is also
        // below 50 and goalMove is returned.
        if (bestScore < DullScore && selectRandomMove)
            scoredMove = moves.DeterministicRandomInSelf();

        return mostGoals > 0 && bestScore < StrikingScore ? goalMove : scoredMove;
    }

    /// <summary>
    /// Sums the matches of a move: a useful four (15) and an overlapping three with a useful bomb
    /// (1 + 30) give 46.
    /// </summary>
    private static int GetScore(PossibleMove move, Grid grid, CoordsSet goalCoords)
    {
        if (move.Matches is not { } matches)
            return 0;

        int score = 0;
        for (int i = 0; i < matches.Count; i++)
            score += GetScore(matches, i, grid, goalCoords);

        return score;
    }

    /// <summary>Returns the value of the special tile that a match creates, alone or together with an earlier match.</summary>
    private static int GetScore(MatchSet matches, int index, Grid grid, CoordsSet goalCoords)
    {
        Match match = matches[index];
        if (match.MatchType == MatchType.Square)
            return 7;

        if (match.Length >= 5)
            return IsUseful(TileSpeciality.ColorBomb) ? 75 : 50;

        int score = 1;
        if (match.Length == 4)
        {
            bool isVertical = match.GetSimplifiedDirections() == SimplifiedDirections.Vertical;
            score = IsUseful(isVertical ? TileSpeciality.ColumnBreaker : TileSpeciality.RowBreaker) ? 15 : 10;
        }

        // Looks back only, so a pair of overlapping matches is not counted twice.
        for (int i = 0; i < index; i++)
        {
            if (match.AnyOverlap(matches[i]))
                score += IsUseful(TileSpeciality.Bomb) ? 30 : 20;
        }

        return score;

        bool IsUseful(TileSpeciality booster) => AssistSystem.CanAffectGoalCoords(match, booster, grid, goalCoords);
    }
}
