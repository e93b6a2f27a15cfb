using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Actions.Tiles;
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

    private static readonly ProcessValue<ShownCellStates> s_cellsUpdatedStateStack =
        ProcessValue<ShownCellStates>.MadeBy(static () => new ShownCellStates());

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
        if (ModifyGrid(grid, out TileKinds color, out bool isReady) is not { } cell)
        {
            ReleaseAllCoords();
            return;
        }

        s_cellsUpdatedStateStack.Value.Add(grid, cell);
        FlyIcon(grid, proxy, cell, color, isReady).Forget();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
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

        if (cell.Tile is not { Speciality: TileSpeciality.TukTuk } tuktuk)
            return cell;

        color = (TileKinds)tuktuk.GetParam(TileParamEnum.TukTukColor);
        int count = tuktuk.GetParam(TileParamEnum.TukTukCount);
        isReady = count <= 1;
        tuktuk.SetParam(TileParamEnum.TukTukCount, isReady ? 0 : count - 1);
        return cell;
    }

    private async Task FlyIcon(Grid grid, PlaySimulationActionProxy proxy, Cell cell, TileKinds color, bool isReady)
    {
        Sprite? icon = await GoalIconFlight.LoadIcon(proxy, TntTargetType.Simple, color);
        GoalIconFlight.Launch(
            proxy,
            TileAsset.TukTuk,
            icon,
            _sourceCoords,
            proxy.GridController.ToDisplacedLocalPosition(_tuktukCoords),
            () => OnArrived(grid, proxy, cell, isReady));

        Tweens.Delay(proxy.Settings.TukTukCollectionDelay, () =>
        {
            // Both are the same cell when the tuk-tuk counts what it stands on.
            if (!isReady)
                ReleaseAllCoords();
            else if (_sourceCoords != _tuktukCoords)
                ReleasedCoords.Add(_sourceCoords);
        });
    }

    private void OnArrived(Grid grid, PlaySimulationActionProxy proxy, Cell cell, bool isReady)
    {
        proxy.Delay(CounterDelay, () => ShowNextState(grid, proxy, cell));
        if (!isReady)
            return;

        AudioProxy.PlaySound("TukTukRev");
        Tweens.Delay(proxy.Settings.TukTukDestroyDelay, () => ReleasedCoords.Add(_tuktukCoords));
    }

    private void ShowNextState(Grid grid, PlaySimulationActionProxy proxy, Cell cell)
    {
        Cell? next = s_cellsUpdatedStateStack.Value.Take(grid, _tuktukCoords);
        if (next is null)
            QzvDebug.LogError(LogCat.Match3, "Stack of tuktuk states is empty");

        if (proxy.TileController.GetTileViewByCoord(_tuktukCoords) is { } view)
            proxy.TileController.ForceUpdateCurrentState(next ?? cell, view);
    }
}
