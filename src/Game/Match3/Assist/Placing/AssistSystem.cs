using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Chooses the colours of new tiles, and with them how hard a level is; also shuffles boards without a move.</summary>
/// <remarks>How hard a level is meant to be, its namesake in <c>LevelAim</c> decides.</remarks>
public sealed class AssistSystem
{
    private static readonly ProcessValue<bool> s_shouldResetCoolDowns = new(false);

    private readonly TileColoring _coloring = new();
    private readonly AutoMatches _autoMatches = new();
    private readonly BoardShuffle _boardShuffle;
    private readonly CandidateBoards _candidateBoards;

    public AssistSystem()
    {
        _boardShuffle = new BoardShuffle(_coloring);
        _candidateBoards = new CandidateBoards(this, _coloring, _autoMatches);
    }

    /// <summary>Whether the game holds back helpful boards for now.</summary>
    public static bool IsInGridHelpCoolDown(AssistParams? assistParams) => HelpCoolDowns.IsInGridHelpCoolDown(assistParams);

    /// <summary>Whether a booster made from a match could hit anything that matters for the goals.</summary>
    public static bool CanAffectGoalCoords(Match match, TileSpeciality speciality, Grid grid, CoordsSet goalCoords) =>
        GoalReach.CanAffectGoalCoords(match, speciality, grid, goalCoords);

    /// <summary>Gives every undefined tile a colour.</summary>
    /// <param name="iteration">The pass of the move; matches form by themselves only in the first one, 0.</param>
    public void DefineTiles(
        Grid grid,
        IRootSimulationHandler handler,
        SimulationInputParams inputParams,
        AssistParams? assistParams,
        GoalsSystem goalsSystem,
        int iteration)
    {
        if (inputParams.InitialLoop)
        {
            s_shouldResetCoolDowns.Value = true;
            _coloring.BruteDefine(grid, inputParams.UsedKinds, handler, isPossibleMoveRequired: true);
            return;
        }

        if (assistParams is not null)
        {
            DefineByAssistParams(grid, handler, inputParams, assistParams, goalsSystem, iteration);
            return;
        }

        _coloring.BruteDefine(grid, inputParams.UsedKinds, handler, isPossibleMoveRequired: false);
        _autoMatches.TryApplyAutoMatches(grid, handler);
    }

    /// <summary>Applies the colours of the candidate board that best fits the player's standing.</summary>
    public void DefineByAssistParams(
        Grid grid,
        IRootSimulationHandler handler,
        SimulationInputParams inputParams,
        AssistParams assistParams,
        GoalsSystem goalsSystem,
        int iteration)
    {
        if (s_shouldResetCoolDowns.Value)
        {
            s_shouldResetCoolDowns.Value = false;
            HelpCoolDowns.SetupAssistCooldowns(assistParams);
        }

        Grid chosen = _candidateBoards.GetGridByAssistParams(grid, handler, inputParams, goalsSystem, assistParams, iteration);
        TileColoring.CopyDefinitions(chosen, grid, handler);
    }

    /// <summary>Moves the tiles so that there is a move but no match, and records it after everything else.</summary>
    /// <param name="byBooster">Whether the player asked for it; else the board was dead.</param>
    /// <returns>False if no attempt succeeded. The board then keeps the result of the last one.</returns>
    public bool Shuffle(GameSimulation simulation, Grid grid, IRootSimulationHandler handler, bool byBooster) =>
        _boardShuffle.Shuffle(simulation, grid, handler, byBooster);

    /// <summary>Forgets which matches have been offered; called at the end of a simulation.</summary>
    public void CleanDuplicatePutSet() => _autoMatches.CleanDuplicatePutSet();

    /// <summary>Whether a move would hit anything that matters for the goals.</summary>
    /// <param name="affectedGoalCoords">Emptied first; then lists the goal cells that the move reaches.</param>
    /// <param name="tilesToRestore">Room to work in; empty before and after.</param>
    public bool HasAffectedGoalCoords(
        Grid grid,
        PossibleMove move,
        MechanicTargetingManager targeting,
        CoordsSet goalCoords,
        CoordsSet affectedGoalCoords,
        Dictionary<Coords, Tile> tilesToRestore) =>
        GoalReach.HasAffectedGoalCoords(grid, move, targeting, goalCoords, affectedGoalCoords, tilesToRestore);

    /// <summary>Returns how many goal cells the matches of a move hit. The boosters that they set off do not count.</summary>
    public int CountGoalCellsHitByMatches(Grid grid, PossibleMove move, CoordsSet goalCoords) =>
        GoalReach.CountGoalCellsHitByMatches(grid, move, goalCoords);

    /// <summary>Checks a single match. The tiles that it damages stay damaged until they are restored.</summary>
    public bool HasAffectedGoalCoords(
        Grid grid,
        Match match,
        CoordsSet goalCoords,
        CoordsSet affectedGoalCoords,
        Dictionary<Coords, Tile> tilesToRestore) =>
        GoalReach.HasAffectedGoalCoords(grid, match, goalCoords, affectedGoalCoords, tilesToRestore);
}
