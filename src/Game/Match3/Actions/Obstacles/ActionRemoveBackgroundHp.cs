/*
 * Removes one layer of background from a cell, or the ivy from all cells of the tile that covers
 * it, and shows the effect that fits. The constructor records the cell's state and the list of ivy
 * cells before anything changes. InitialExecution then changes the grid through ModifyGrid, and
 * Show picks the effects from the recorded state, while the views are updated from the changed
 * cells. CompletionExecution makes the grid change without any display.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Takes a layer of grass or petals, or all ivy, from a cell.</summary>
public sealed class ActionRemoveBackgroundHp : Match3ActionBase
{
    private const float BackgroundEffectSeconds = 4;
    private const float IvyEffectSeconds = 1;

    private readonly Coords _start;
    private readonly GoalType _affectedGoal;
    private readonly bool _isIvyHit;
    private readonly CellState _state;
    private readonly int _bgCount;
    private readonly DamageSource _damageSource;

    // The cells that lose their ivy: a large tile may have it on some only.
    private readonly List<Coords> _ivyCells = [];

    /// <summary>Create the action before changing the cell, because the effect depends on the previous state.</summary>
    public ActionRemoveBackgroundHp(Cell cell, GoalType affectedGoal, bool isIvyHit, HitWaitParams? hitWaitParams)
    {
        _start = cell.Coords;
        _affectedGoal = affectedGoal;
        _isIvyHit = isIvyHit;
        _state = cell.State;
        _bgCount = cell.BackgroundCount;
        _damageSource = hitWaitParams?.DamageSource ?? DamageSource.None;
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);

        AffectedCoords.Add(_start);
        if (!isIvyHit)
            return;

        // The hit cell is listed first without a check, and the loop below skips it, so that its
        // ivy is not hit twice.
        _ivyCells.Add(_start);
        if (!cell.HasMultiSizeCellReference())
            return;

        // Each cell under the large tile is held, but only those with ivy are hit: of four cells
        // with ivy on the hit one and one other, four are affected and two are listed.
        foreach (Cell part in cell.GetMainCellReference(out _).ReferencedCells)
        {
            AffectedCoords.Add(part.Coords);
            if (part != cell && part.IsAnyOf(CellState.Ivy))
                _ivyCells.Add(part.Coords);
        }
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (ModifyGrid(grid) is not { } cell)
        {
            ReleaseAllCoords();
            return;
        }

        Show(grid, cell, proxy);
        // Reads the counts after the hit. The sound is left out only while two or more background
        // layers and some ivy remain.
        if (cell.BackgroundCount < 2 || cell.IvyCount == 0)
            AudioProxy.PlaySound("BackgroundDestroy");

        // An ivy hit holds its cells until IvyDestroyDelay has passed; a layer hit frees its
        // single cell at once.
        if (_isIvyHit)
            Tweens.Delay(proxy.Settings.IvyDestroyDelay, ReleaseAllCoords);
        else
            ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    private Cell? ModifyGrid(Grid grid)
    {
        // Without the start cell nothing is hit, not even the other listed ivy cells.
        if (!grid.TryGetCell(_start, out Cell? cell))
            return null;

        if (!_isIvyHit)
        {
            cell.HitBackground();
            return cell;
        }

        foreach (Cell target in GetIvyCells(grid))
            target.HitIvy();

        return cell;
    }

    /// <summary>
    /// The query is lazy, so each loop looks the cells up anew by their coordinates. OfType drops
    /// the nulls of cells that the grid does not have.
    /// </summary>
    private IEnumerable<Cell> GetIvyCells(Grid grid) => _ivyCells.Select(grid.GetCell).OfType<Cell>();

    private void Show(Grid grid, Cell cell, PlaySimulationActionProxy proxy)
    {
        // An ivy hit on a cell that had no ivy goes on to the layer effects below.
        if (_isIvyHit && (_state & CellState.Ivy) != 0)
        {
            foreach (Cell target in GetIvyCells(grid))
                ShowIvyGoing(target, proxy);

            return;
        }

        // Tests the state from before the hit, since the layer may be gone by now. A count of 2
        // gives the double effect and any other the single one; petals are tried only if there was
        // no background layer.
        if ((_state & (CellState.BackOne | CellState.BackDouble)) != 0)
            ShowLayerGoing(cell, proxy, _bgCount == 2 ? FxType.BackgroundDoubleRemove : FxType.BackgroundRemove);
        else if ((_state & CellState.Petal) != 0)
            ShowLayerGoing(cell, proxy, FxType.PetalRemove);
    }

    private void ShowIvyGoing(Cell target, PlaySimulationActionProxy proxy)
    {
        ShowGoalProgress(target, proxy);
        proxy.FXRenderer.SpawnSingleAnimationEffect(target.Coords, FxType.IvyDestroy, IvyEffectSeconds);
        proxy.CellController.Update(target);
    }

    private void ShowLayerGoing(Cell cell, PlaySimulationActionProxy proxy, FxType effect)
    {
        proxy.FXRenderer.SpawnSingleAnimationEffect(cell.Coords, effect, BackgroundEffectSeconds);
        proxy.CellController.Update(cell);
        ShowGoalProgress(cell, proxy);
    }

    private void ShowGoalProgress(Cell cell, PlaySimulationActionProxy proxy)
    {
        if (_affectedGoal != GoalType.None)
            proxy.GoalPanel.VisualizeGoalProgressIfNeeded(new GoalTypeTagPair(_affectedGoal), _damageSource, cell.Coords);
    }
}
