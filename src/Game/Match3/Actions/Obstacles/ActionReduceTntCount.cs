/*
 * Takes one hit off the counter of a TNT block, or removes the block when the counter already
 * stands at zero. InitialExecution changes the grid at once through ModifyGrid, and the display
 * catches up later: FlyIcon sends an icon and updates the view after it arrives, while
 * ShowDestruction first waits for the other hits still to be shown. The queue from
 * proxy.PendingCounts links these hits, as ShowNextState takes one entry out for each.
 * CompletionExecution makes the grid change alone, for an action that never started.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Takes one off the counter of a TNT, or blows it up when nothing is left to count.</summary>
public sealed class ActionReduceTntCount : Match3ActionBase
{
    /// <summary>Seconds from the icon's arrival until the counter changes.</summary>
    private const float CounterDelay = 0.1f;

    private readonly Coords _tntCoords;
    private readonly Coords _sourceCoords;
    private readonly DamageSource _damageSource;

    /// <summary>
    /// The caller gives the size, so that all cells under the block are affected along with the
    /// source cell.
    /// </summary>
    public ActionReduceTntCount(Coords tntCoords, Coords sourceCoords, int sizeX, int sizeY, HitWaitParams? hitWaitParams)
    {
        _tntCoords = tntCoords;
        _sourceCoords = sourceCoords;
        _damageSource = hitWaitParams?.DamageSource ?? DamageSource.None;

        AffectedCoords.Add(sourceCoords);
        AffectedCoords.UnionWith(Cell.GetOverlayCoords(tntCoords, sizeX, sizeY));
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
    }

    public override bool ShouldExecuteAfterAllPreviousFinished() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        Cell before = grid.GetCell(_tntCoords) ?? new Cell(_tntCoords);
        // Must be read before ModifyGrid, which zeroes the size when the block goes. A size of 0
        // by 0 becomes 1 by 1, so that the centre and the shaking still cover one cell.
        Coords size = new(Math.Max(before.SizeX, 1), Math.Max(before.SizeY, 1));
        Queue<Cell> pending = proxy.PendingCounts.Hold(TileAsset.Tnt, before);

        if (ModifyGrid(grid, out bool isDestroyed) is not { } cell)
        {
            ReleaseAllCoords();
            return;
        }

        if (isDestroyed)
            ShowDestruction(grid, proxy, cell, size, pending);
        else
            FlyIcon(proxy, cell, size, pending).Forget();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // A started action has already changed the grid, and a second change would count the hit
        // twice.
        if (!ExecutionStarted)
            ModifyGrid(grid, out _);
    }

    private Cell? ModifyGrid(Grid grid, out bool isDestroyed)
    {
        isDestroyed = false;
        if (!grid.TryGetCell(_tntCoords, out Cell? cell))
        {
            QzvDebug.LogError(LogCat.Match3, $"Cell not found at {_tntCoords}");
            return null;
        }

        // The hit that finds the counter at 0 destroys the block, not the one that brings it
        // there: with TntCount 1, one hit leaves 0 and the next removes the block.
        isDestroyed = cell.TntCount < 1;
        if (!isDestroyed)
        {
            cell.TntCount--;
            return cell;
        }

        cell.Remove(CellState.Tnt);
        cell.TntCount = 0;
        cell.SizeX = 0;
        cell.SizeY = 0;
        // Comes after the sizes are cleared, so that the refresh no longer meets the block's old
        // extent.
        grid.RefrehsAllCellsMultisizeCaches();
        return cell;
    }

    private async Task FlyIcon(PlaySimulationActionProxy proxy, Cell cell, Coords size, Queue<Cell> pending)
    {
        Sprite? icon = await GoalIconFlight.LoadIcon(proxy, cell.TntTarget, cell.TntKind);
        // The corner is inclusive: a 2 by 2 block at (3, 4) ends at (4, 5), and the mean of both
        // positions is its middle.
        Coords farCorner = _tntCoords + size - new Coords(1, 1);
        Vector2 center = (proxy.GridController.ToDisplacedLocalPosition(_tntCoords)
            + proxy.GridController.ToDisplacedLocalPosition(farCorner)) / 2;

        GoalIconFlight.Launch(proxy, TileAsset.Tnt, icon, _sourceCoords, center, () =>
            proxy.Delay(CounterDelay, () => ShowNextState(proxy, cell, pending)));
        // The cells are freed at launch, not on arrival; from here the pending queue alone ties
        // the counter's display to the hit.
        ReleaseAllCoords();
    }

    /// <summary>Lets the block explode after the icons that took off earlier, unless the level is left first.</summary>
    private void ShowDestruction(Grid grid, PlaySimulationActionProxy proxy, Cell cell, Coords size, Queue<Cell> pending)
    {
        // One entry belongs to this hit, so a count above 1 means that others are still to be
        // shown. The method then calls itself again through Delay until they are gone.
        if (pending.Count > 1)
        {
            proxy.Delay(0, () => ShowDestruction(grid, proxy, cell, size, pending));
            return;
        }

        proxy.Delay(CounterDelay, () =>
        {
            // The view of the block burns down and bursts by itself.
            ShowNextState(proxy, cell, pending);
            proxy.Delay(proxy.Settings.TntShakeMechanicsDelay, () => Explode(grid, proxy, size));
        });
    }

    /// <summary>Lets the block pass from one state to the next.</summary>
    private static void ShowNextState(PlaySimulationActionProxy proxy, Cell cell, Queue<Cell> pending)
    {
        // The whole board may have been redrawn or replaced meanwhile.
        if (pending.TryDequeue(out _))
            proxy.CellController.Update(cell);
    }

    /// <summary>
    /// Takes the size saved before the hit, because the cell's own size is zero by now. The block's
    /// cells stay held until the end of this method.
    /// </summary>
    private void Explode(Grid grid, PlaySimulationActionProxy proxy, Coords size)
    {
        proxy.GoalPanel.VisualizeGoalProgressIfNeeded(new GoalTypeTagPair(GoalType.Tnt), _damageSource, _tntCoords);
        foreach (Coords coords in Cell.GetOverlayCoords(_tntCoords, size.X, size.Y))
        {
            if (grid.GetCell(coords) is { Tile: not null } && proxy.TileController.GetTileViewByCoord(coords) is { } view)
                Shake(view);
        }

        ReleaseAllCoords();
    }

    private static void Shake(ITileView view)
    {
        // A falling tile is left out, so that the shake does not mix with its fall.
        if (!view.Animator.IsAnyPlaying(StateType.Fall))
            view.ShakeWithSiblings();
    }
}
