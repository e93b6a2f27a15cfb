using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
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

    private static readonly ProcessValue<ShownCellStates> s_cellsUpdatedStateStack =
        ProcessValue<ShownCellStates>.MadeBy(static () => new ShownCellStates());

    private readonly Coords _tntCoords;
    private readonly Coords _sourceCoords;
    private readonly DamageSource _damageSource;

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
        Cell? before = grid.GetCell(_tntCoords);
        Coords size = new(Math.Max(before?.SizeX ?? 1, 1), Math.Max(before?.SizeY ?? 1, 1));

        if (ModifyGrid(grid, out bool isDestroyed) is not { } cell)
        {
            ReleaseAllCoords();
            return;
        }

        s_cellsUpdatedStateStack.Value.Add(grid, cell);
        if (isDestroyed)
            ShowDestruction(grid, proxy, cell, size).Forget();
        else
            FlyIcon(grid, proxy, cell, size).Forget();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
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
        grid.RefrehsAllCellsMultisizeCaches();
        return cell;
    }

    private async Task FlyIcon(Grid grid, PlaySimulationActionProxy proxy, Cell cell, Coords size)
    {
        Sprite? icon = await GoalIconFlight.LoadIcon(proxy, cell.TntTarget, cell.TntKind);
        Coords farCorner = _tntCoords + size - new Coords(1, 1);
        Vector2 center = (proxy.GridController.ToDisplacedLocalPosition(_tntCoords)
            + proxy.GridController.ToDisplacedLocalPosition(farCorner)) / 2;

        GoalIconFlight.Launch(proxy, TileAsset.Tnt, icon, _sourceCoords, center, () =>
            proxy.Delay(CounterDelay, () => ShowNextState(grid, proxy, cell)));
        ReleaseAllCoords();
    }

    private async Task ShowDestruction(Grid grid, PlaySimulationActionProxy proxy, Cell cell, Coords size)
    {
        proxy.Delay(proxy.Settings.TntExplosionBusyTime, () =>
            proxy.GoalPanel.VisualizeGoalProgressIfNeeded(new GoalTypeTagPair(GoalType.Tnt), _damageSource, _tntCoords));

        // Icons that took off earlier count down first.
        if (s_cellsUpdatedStateStack.Value.Count(grid, _tntCoords) > 1)
            await Frames.Until(() => IsCutShort || s_cellsUpdatedStateStack.Value.Count(grid, _tntCoords) <= 1);

        // The level may have been left meanwhile, and a late explosion would hit the next one.
        if (IsCutShort)
        {
            ShowNextState(grid, proxy, cell);
            return;
        }

        proxy.Delay(CounterDelay, () =>
        {
            ShowNextState(grid, proxy, cell);
            Explode(grid, proxy, size);
            proxy.Delay(proxy.Settings.TntShakeMechanicsDelay, ReleaseAllCoords);
        });
    }

    /// <summary>Shows the count that the next icon brings. The other layers of the cell show as they are now.</summary>
    private void ShowNextState(Grid grid, PlaySimulationActionProxy proxy, Cell cell)
    {
        Cell shown = cell;
        if (s_cellsUpdatedStateStack.Value.Take(grid, _tntCoords) is { } counted)
        {
            shown = cell.Clone();
            shown.State = (cell.State & ~CellState.Tnt) | (counted.State & CellState.Tnt);
            (shown.TntCount, shown.SizeX, shown.SizeY) = (counted.TntCount, counted.SizeX, counted.SizeY);
        }

        proxy.CellController.Update(shown);
    }

    private void Explode(Grid grid, PlaySimulationActionProxy proxy, Coords size)
    {
        FxOptionalParameters look = new(Tint.Clear, skin: 0, size.X, size.Y);
        foreach (Coords coords in Cell.GetOverlayCoords(_tntCoords, size.X, size.Y))
        {
            proxy.FXRenderer.SpawnConfigurableEffectWithCustomParameters(
                coords,
                FxType.TntDestroy,
                look,
                proxy.Settings.SpawnFxReleaseTime);

            if (grid.GetCell(coords) is { Tile: not null } && proxy.TileController.GetTileViewByCoord(coords) is { } view)
                proxy.Delay(proxy.Settings.TntShakeMechanicsDelay, () => Shake(view));
        }
    }

    private static void Shake(ITileView view)
    {
        if (!view.Animator.IsAnyPlaying(StateType.Fall))
            view.ShakeWithSiblings();
    }
}
