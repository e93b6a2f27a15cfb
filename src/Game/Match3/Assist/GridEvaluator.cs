/*
 * Scores candidate boards by listing their possible moves and folding these into one
 * GenerateGridInfo. For each move Evaluate asks the assist system which goal cells it reaches, and
 * CountBoosters tallies the boosters that its matches would create. The goal cells are computed
 * once, from the constructor's board, so candidates must share its layout. The move set, the
 * affected cells and the restore dictionary are reused between calls, so one instance can't
 * evaluate two boards at the same time.
 */
using Tilewind.Match3.Assist.Placing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Assist;

/// <summary>Rates boards that differ only in the colours of their new tiles.</summary>
/// <param name="grid">The board whose new tiles have no colour yet.</param>
internal sealed class GridEvaluator(
    AssistSystem assistSystem,
    Grid grid,
    GoalsSystem goalsSystem,
    MechanicTargetingManager targeting)
{
    private readonly PossibleMoveSet _possibleMoves = new();
    private readonly CoordsSet _goalCoords = FindGoalCoords(grid, goalsSystem);
    private readonly CoordsSet _affectedGoalCoords = new();
    private readonly Dictionary<Coords, Tile> _tilesToRestore = [];

    public GenerateGridInfo Evaluate(Grid candidate)
    {
        GenerateGridInfo info = new(candidate);
        _possibleMoves.Clear();
        SearchMatchesSystem.SearchForAllPossibleMovesNoAlloc(candidate, _possibleMoves);
        // Targeting has to be set to this candidate before the loop, because the moves below
        // choose their targets through it.
        targeting.Init(candidate, goalsSystem);

        foreach (PossibleMove move in _possibleMoves)
        {
            if (assistSystem.HasAffectedGoalCoords(
                candidate, move, targeting, _goalCoords, _affectedGoalCoords, _tilesToRestore))
            {
                // Damage keeps the best single move, while UsefulMoves adds up over all of them.
                // The affected cells are read before the next move reuses the set.
                info.EstimatedMoveDamage = Math.Max(info.EstimatedMoveDamage, _affectedGoalCoords.Count);
                info.UsefulMoves++;
            }

            if (move.Matches is { } matches)
                CountBoosters(matches, ref info);
        }

        return info;
    }

    private static CoordsSet FindGoalCoords(Grid grid, GoalsSystem goalsSystem)
    {
        CoordsSet goalCoords = new();
        goalsSystem.CalculateGoalRelatedCoords(grid, goalCoords);
        return goalCoords;
    }

    private void CountBoosters(MatchSet matches, ref GenerateGridInfo info)
    {
        // Each move is tallied on its own and then merged by maximum: moves that create two and
        // one line breakers give 2, not 3. The maximum is taken field by field, so the final
        // counts may stem from different moves.
        GenerateGridInfo move = default;
        for (int i = 0; i < matches.Count; i++)
            CountBoosters(matches, i, ref move);

        info.PossiblePowerUpCount = Math.Max(info.PossiblePowerUpCount, move.PossiblePowerUpCount);
        info.UsefulPowerUpCount = Math.Max(info.UsefulPowerUpCount, move.UsefulPowerUpCount);
        info.PossibleBombCount = Math.Max(info.PossibleBombCount, move.PossibleBombCount);
        info.PossiblePropellerCount = Math.Max(info.PossiblePropellerCount, move.PossiblePropellerCount);
        info.PossibleLineBreakerCount = Math.Max(info.PossibleLineBreakerCount, move.PossibleLineBreakerCount);
        info.UsefulLineBreakerCount = Math.Max(info.UsefulLineBreakerCount, move.UsefulLineBreakerCount);
        info.PossibleDiscoBallCount = Math.Max(info.PossibleDiscoBallCount, move.PossibleDiscoBallCount);
    }

    private void CountBoosters(MatchSet matches, int index, ref GenerateGridInfo move)
    {
        Match match = matches[index];
        bool isSquare = match.MatchType == MatchType.Square;

        if (match.Length > 3)
            move.PossiblePowerUpCount++;

        if (match.Length == 4 && !isSquare)
        {
            move.PossibleLineBreakerCount++;
            // A match that isn't vertical is taken as making a row breaker.
            TileSpeciality breaker = match.GetSimplifiedDirections() == SimplifiedDirections.Vertical
                ? TileSpeciality.ColumnBreaker
                : TileSpeciality.RowBreaker;

            if (IsUseful(match, breaker))
            {
                move.UsefulLineBreakerCount++;
                move.UsefulPowerUpCount++;
            }
        }

        // A propeller picks its own target, so it counts as useful without a check against the
        // goal cells.
        if (isSquare)
        {
            move.PossiblePropellerCount++;
            move.UsefulPowerUpCount++;
        }

        if (match.Length >= 5)
        {
            move.PossibleDiscoBallCount++;
            if (IsUseful(match, TileSpeciality.ColorBomb))
                move.UsefulPowerUpCount++;
        }

        if (match.Length is not (3 or 4) || isSquare)
            return;

        // A bomb comes from two overlapping matches. Comparing only with earlier ones counts a
        // pair once: for matches 0 and 1 that cross, index 0 finds nothing and index 1 adds the
        // bomb.
        for (int i = 0; i < index; i++)
        {
            if (!match.AnyOverlap(matches[i]))
                continue;

            move.PossibleBombCount++;
            if (IsUseful(match, TileSpeciality.Bomb))
                move.UsefulPowerUpCount++;
        }
    }

    /// <summary>
    /// Checks against the constructor's board, not the candidate, in line with the goal cells,
    /// which were found on that same board.
    /// </summary>
    private bool IsUseful(Match match, TileSpeciality booster) =>
        AssistSystem.CanAffectGoalCoords(match, booster, grid, _goalCoords);
}
