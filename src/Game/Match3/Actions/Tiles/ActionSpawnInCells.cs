/*
 * Covers a list of cells with a state and shows the effect on them one after another. The grid is
 * changed for the whole list at once, while the effects, cell views and goals follow through
 * delayed callbacks. The completion path repeats only the grid change.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Spreads grass or petals over cells, one after the other.</summary>
public sealed class ActionSpawnInCells : Match3ActionBase
{
    private const int HapticPulses = 5;

    private readonly List<Coords> _coordsList;
    private readonly CellState _cellState;
    private readonly GoalType _goalType;
    private readonly FxType _fxType;

    public ActionSpawnInCells(
        Coords sourceCoords,
        List<Coords> coordsList,
        CellState cellState,
        GoalType goalType,
        FxType fxType,
        HitWaitParams? hitWaitParams)
    {
        _coordsList = coordsList;
        _cellState = cellState;
        _goalType = goalType;
        _fxType = fxType;
        AffectedCoords.Add(sourceCoords);
        // The source cell and all targets are held together; the union adds a repeated coordinate
        // just once.
        AffectedCoords.UnionWith(coordsList);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        float delay = 0;
        foreach (Coords coords in _coordsList)
        {
            // A coordinate without a cell is skipped and adds no delay, so it leaves no gap in the
            // sequence.
            if (!grid.TryGetCell(coords, out Cell? cell))
                continue;

            Cover(cell);
            proxy.Delay(delay, () => Show(grid, proxy, cell));
            // With a wait time of 0.1, three cells start at 0, 0.1 and 0.2, and the haptic
            // sequence below receives 0.3.
            delay += proxy.Settings.SpawnAnticipationWaitTime;
        }

        proxy.Vibrations.PlayHapticSequence(ImpactPreset.LightImpact, HapticPulses, delay);
        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        foreach (Coords coords in _coordsList)
        {
            if (grid.TryGetCell(coords, out Cell? cell))
                Cover(cell);
        }
    }

    private void Cover(Cell cell)
    {
        // Assigned rather than incremented, so covering a cell a second time leaves the count at
        // 1.
        cell.BackgroundCount = 1;
        cell.Add(_cellState);
    }

    private void Show(Grid grid, PlaySimulationActionProxy proxy, Cell cell)
    {
        proxy.FXRenderer.SpawnSpreadAnticipationEffect(cell.Coords, _fxType);
        // The cell view changes only after the anticipation effect has had its time. Goals are
        // added once for each cell shown.
        proxy.Delay(proxy.Settings.SpawnAnticipationDelay, () =>
        {
            proxy.CellController.Update(cell);
            proxy.GoalPanel.AddGoals(grid, proxy.GoalsSystem, _goalType).Forget();
        });
    }
}
