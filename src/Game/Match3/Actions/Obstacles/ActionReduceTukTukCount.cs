/*
 * Takes one from the counter kept in a tuk-tuk tile and shows it by an icon that flies over from
 * the source cell. ModifyGrid changes the grid first; FlyIcon then launches the icon, and
 * OnArrived brings the view up to date through the pending queue. On the last count the tuk-tuk's
 * own cell is freed separately from the source cell, some time after the icon has arrived.
 * CompletionExecution changes the grid alone, for an action that never started.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Takes one off the counter of a tuk-tuk.</summary>
public sealed class ActionReduceTukTukCount : Match3ActionBase
{
    /// <summary>Seconds from the icon's arrival until the counter changes.</summary>
    private const float CounterDelay = 0.05f;

    private readonly Coords _tuktukCoords;
    private readonly Coords _sourceCoords;

    public ActionReduceTukTukCount(Coords tuktukCoords, Coords sourceCoords, HitWaitParams? hitWaitParams)
    {
        _tuktukCoords = tuktukCoords;
        _sourceCoords = sourceCoords;
        AffectedCoords.Add(tuktukCoords);
        AffectedCoords.Add(sourceCoords);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
    }

    public override bool ShouldExecuteAfterAllPreviousFinished() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Hold gets the cell before ModifyGrid lowers the counter. ShowNextState takes one entry
        // out of the queue after the icon has arrived.
        Queue<Cell> pending = proxy.PendingCounts.Hold(TileAsset.TukTuk, grid.GetCell(_tuktukCoords) ?? new Cell(_tuktukCoords));
        if (ModifyGrid(grid, out TileKinds color, out bool isReady) is { } cell)
            FlyIcon(proxy, cell, color, isReady, pending).Forget();
        else
            ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Keeps a started action from counting its hit a second time.
        if (!ExecutionStarted)
            ModifyGrid(grid, out _, out _);
    }

    private Cell? ModifyGrid(Grid grid, out TileKinds color, out bool isReady)
    {
        color = TileKinds.Blue;
        isReady = false;
        if (!grid.TryGetCell(_tuktukCoords, out Cell? cell))
        {
            QzvDebug.LogError(LogCat.Match3, $"Cell not found at {_tuktukCoords}");
            return null;
        }

        // A cell without a tuk-tuk is returned unchanged, with Blue and not ready, so the icon
        // still flies and both cells are freed by the usual delay.
        if (cell.Tile is not { Speciality: TileSpeciality.TukTuk } tuktuk)
            return cell;

        color = (TileKinds)tuktuk.GetParam(TileParamEnum.TukTukColor);
        int count = tuktuk.GetParam(TileParamEnum.TukTukCount);
        // The counter stops at 0: a 3 becomes 2 and is not ready, while a 1 or a 0 becomes 0 and
        // is ready.
        isReady = count <= 1;
        tuktuk.SetParam(TileParamEnum.TukTukCount, isReady ? 0 : count - 1);
        return cell;
    }

    private async Task FlyIcon(
        PlaySimulationActionProxy proxy,
        Cell cell,
        TileKinds color,
        bool isReady,
        Queue<Cell> pending)
    {
        Sprite? icon = await GoalIconFlight.LoadIcon(proxy, TntTargetType.Simple, color);
        GoalIconFlight.Launch(
            proxy,
            TileAsset.TukTuk,
            icon,
            _sourceCoords,
            proxy.GridController.ToDisplacedLocalPosition(_tuktukCoords),
            () => OnArrived(proxy, cell, isReady, pending));

        // This delay runs from the launch, not from the arrival. A ready tuk-tuk keeps its own
        // cell here, because OnArrived frees it after TukTukDestroyDelay.
        Tweens.Delay(proxy.Settings.TukTukCollectionDelay, () =>
        {
            // Both are the same cell when the tuk-tuk counts what it stands on.
            if (!isReady)
                ReleaseAllCoords();
            else if (_sourceCoords != _tuktukCoords)
                ReleasedCoords.Add(_sourceCoords);
        });
    }

    private void OnArrived(PlaySimulationActionProxy proxy, Cell cell, bool isReady, Queue<Cell> pending)
    {
        proxy.Delay(CounterDelay, () => ShowNextState(proxy, cell, pending));
        if (!isReady)
            return;

        AudioProxy.PlaySound("TukTukRev");
        Tweens.Delay(proxy.Settings.TukTukDestroyDelay, () => ReleasedCoords.Add(_tuktukCoords));
    }

    /// <summary>
    /// Takes the entry out even when the tile has no view, so that the queue keeps in step with the
    /// hits. An empty queue means no update.
    /// </summary>
    private void ShowNextState(PlaySimulationActionProxy proxy, Cell cell, Queue<Cell> pending)
    {
        // The whole board may have been redrawn or replaced meanwhile.
        if (pending.TryDequeue(out _) && proxy.TileController.GetTileViewByCoord(_tuktukCoords) is { } view)
            proxy.TileController.ForceUpdateCurrentState(cell, view);
    }
}
