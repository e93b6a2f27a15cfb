using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Assist.Placing;

/// <summary>Chooses the colours of new tiles, and with them how hard a level is; also shuffles boards without a move.</summary>
/// <remarks>How hard a level is meant to be, its namesake in <c>LevelAim</c> decides.</remarks>
public sealed partial class AssistSystem
{
    // These outlive a move: each counts the choices for which the game holds back one sort of help.
    private static readonly ProcessValue<int> s_gridHelpCoolDown = new(0);
    private static readonly ProcessValue<int> s_autoMatchesCoolDown = new(0);
    private static readonly ProcessValue<bool> s_shouldResetCoolDowns = new(false);

    private readonly TileKindsBag _tileKindsBag = new();

    /// <summary>Whether the game holds back helpful boards for now.</summary>
    public static bool IsInGridHelpCoolDown(AssistParams? assistParams)
    {
        if (assistParams is null || AssistParams.AimAtWinningLevel)
            return false;

        float difference = assistParams.WinLossValueDiff();
        return difference < 0
            && s_gridHelpCoolDown.Value >= 1
            && difference >= assistParams.AssistSystemConfig.SkipGridHelpCooldownThreshold;
    }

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
            BruteDefine(grid, inputParams.UsedKinds, handler, isPossibleMoveRequired: true);
            return;
        }

        if (assistParams is not null)
        {
            DefineByAssistParams(grid, handler, inputParams, assistParams, goalsSystem, iteration);
            return;
        }

        BruteDefine(grid, inputParams.UsedKinds, handler, isPossibleMoveRequired: false);
        TryApplyAutoMatches(grid, handler);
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
            SetupAssistCooldowns(assistParams);
        }

        Grid chosen = GetGridByAssistParams(grid, handler, inputParams, goalsSystem, assistParams, iteration);
        CopyDefinitions(chosen, grid, handler);
    }

    public static void SetupAssistCooldowns(AssistParams? assistParams)
    {
        SetupHelpCoolDown(assistParams);
        SetupAutoMatchesCoolDown(assistParams);
    }

    public static void SetupHelpCoolDown(AssistParams? assistParams) =>
        s_gridHelpCoolDown.Value = assistParams?.AssistSystemConfig.GridHelpCooldown ?? int.MaxValue;

    public static void SetupAutoMatchesCoolDown(AssistParams? assistParams) =>
        s_autoMatchesCoolDown.Value = assistParams?.CurrentAimingValues?.AutomatchHelpCooldown ?? int.MaxValue;
}
