/*
 * Builds up to 40 coloured copies of a board, rates them and picks one by how the player stands
 * against the assist's aim. GetGridByAssistParams fills _allGrids with rated candidates, then
 * SelectGridByAssistParams sorts that same list, may thin it out and takes one by its relative
 * position. The choice also reads and changes the static count HelpCoolDowns.GridHelp, so the same
 * input can give another board on the next call.
 */
using FBConfig;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Colours several copies of a board and selects the one that fits the player's standing.</summary>
internal sealed class CandidateBoards(AssistSystem assistSystem, TileColoring coloring, AutoMatches autoMatches)
{
    private const int SimulationsToRunCap = 40;

    private readonly List<GenerateGridInfo> _allGrids = [];

    public Grid GetGridByAssistParams(
        Grid grid,
        IRootSimulationHandler handler,
        SimulationInputParams inputParams,
        GoalsSystem goalsSystem,
        AssistParams assistParams,
        int iteration)
    {
        handler.AddAction(new ActionAssistLog(assistParams.ToString()));
        _allGrids.Clear();

        Grid baseGrid = grid.DefinitionAttemptClone();
        // Done before the candidates are cloned, so that all of them start with the same automatic
        // matches.
        if (iteration == 0)
            autoMatches.AddAutoMatches(baseGrid, assistParams, inputParams.UsedKinds);

        MechanicTargetingManager targeting = new(inputParams.Settings.MechanicTargetingConfigs);
        GridEvaluator evaluator = new(assistSystem, grid, goalsSystem, targeting);

        // A row without this number still needs one candidate.
        int count = Math.Clamp(assistParams.AssistSystemConfig.SimulationsToRun, 1, SimulationsToRunCap);
        for (int i = 0; i < count; i++)
        {
            Grid candidate = baseGrid.DefinitionAttemptClone();
            if (i == 0)
                coloring.MinimumDefine(candidate, inputParams.UsedKinds);
            else
                coloring.StandardDefine(candidate, inputParams.UsedKinds, assistParams);

            // The selection needs at least one entry, so the last candidate is kept even without a
            // move if all before it failed. With a count of 1 that is the first one.
            bool isLastResort = i == count - 1 && _allGrids.Count == 0;
            if (isLastResort || SearchMatchesSystem.SearchForAnyPossibleMove(candidate, leaveOutColorBomb: true))
                _allGrids.Add(evaluator.Evaluate(candidate));
        }

        targeting.UnInit();
        GenerateGridInfo chosen = SelectGridByAssistParams(_allGrids, assistParams, goalsSystem);
        handler.AddAction(new ActionAssistLog(chosen.ToString()));
        return chosen.Grid;
    }

    private static GenerateGridInfo SelectGridByAssistParams(
        List<GenerateGridInfo> grids,
        AssistParams assistParams,
        GoalsSystem goalsSystem)
    {
        if (grids.Count == 1)
            return grids[0];

        grids.Sort(GenerateGridInfo.Comparer);
        if (goalsSystem.HasCompletedGoals())
            return grids[0];

        AssistSystemConfig config = assistParams.AssistSystemConfig;
        float difference = assistParams.WinLossValueDiff();

        // Negated, so that a difference of NaN counts as helping.
        bool isHelping = !(difference <= 0)
            || HelpCoolDowns.GridHelp < 1
            || difference < config.SkipGridHelpCooldownThreshold;

        // Holding back uses up one count. Unless a winning level is the aim, the first help level
        // then decides, whatever the difference.
        if (!isHelping)
        {
            HelpCoolDowns.GridHelp--;
            if (!AssistParams.AimAtWinningLevel)
                return GetGenerateGridInfo(grids, config.HelpLevelsLength > 0 ? config.HelpLevels(0) : null);
        }

        if (HelpCoolDowns.GridHelp <= 0)
            HelpCoolDowns.SetupHelpCoolDown(assistParams);

        // The Exists check keeps RemoveAll from emptying the list, from which a board must still
        // be taken.
        if (assistParams.LossValue > config.UsefulMovesOnlyThreshold && grids.Exists(static info => info.UsefulMoves >= 1))
            grids.RemoveAll(static info => info.UsefulMoves == 0);

        return GetGenerateGridInfo(grids, FindHelpLevel(config, difference));
    }

    /// <summary>
    /// The first row whose threshold is not above the difference wins, so the order of rows
    /// matters: with 0.5, 0 and -0.5, a difference of 0.2 gives the second. If none fits, the last
    /// row is used; without rows the result is null.
    /// </summary>
    private static HelpLevelValues? FindHelpLevel(AssistSystemConfig config, float difference)
    {
        HelpLevelValues? level = null;
        for (int i = 0; i < config.HelpLevelsLength; i++)
        {
            level = config.HelpLevels(i);
            if (level?.Threshold <= difference)
                break;
        }

        return level;
    }

    private static GenerateGridInfo GetGenerateGridInfo(List<GenerateGridInfo> grids, HelpLevelValues? helpLevel)
    {
        // A missing level counts as 0, the head of the list. The cast rounds down: a share of 0.5
        // among 10 boards gives 4.5, so index 4.
        float share = Math.Clamp(helpLevel?.GridIndex ?? 0, 0, 1);
        return grids[(int)(share * (grids.Count - 1))];
    }
}
