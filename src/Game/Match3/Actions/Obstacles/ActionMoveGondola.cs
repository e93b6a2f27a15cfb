using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Moves a gondola along its canal; steps that follow each other play as one ride.</summary>
public sealed class ActionMoveGondola : Match3ActionBase
{
    private readonly Coords _startCoords;
    private readonly List<int> _orientations;
    private readonly HitWaitParams? _hitWaitParams;
    private readonly bool _fastSpeed;

    private Coords _targetCoords;
    private Coords _goalCoords;
    private bool _goalCollected;
    private List<(TileParamEnum Param, int Value)> _tileParams;

    public ActionMoveGondola(
        Coords startCoords,
        Coords targetCoords,
        Coords goalCoords,
        int tileId,
        int orientation,
        bool goalCollected,
        HitWaitParams? hitWaitParams,
        bool fastSpeed,
        List<(TileParamEnum Param, int Value)> tileParamValues)
    {
        _startCoords = startCoords;
        _targetCoords = targetCoords;
        _goalCoords = goalCoords;
        _orientations = [orientation];
        _goalCollected = goalCollected;
        _hitWaitParams = hitWaitParams;
        _fastSpeed = fastSpeed;
        _tileParams = tileParamValues;
        TileId = tileId;
        Path = [startCoords, targetCoords];

        AffectedCoords.Add(startCoords);
        AffectedCoords.Add(targetCoords);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, tileId, startCoords);
    }

    public int TileId { get; }

    /// <summary>The start, then the cell that every step reaches.</summary>
    public List<Coords> Path { get; }

    /// <summary>Makes a further step part of this ride.</summary>
    public void AppendToPath(
        Coords targetCoords,
        Coords goalCoords,
        int orientation,
        bool goalCollected,
        List<(TileParamEnum Param, int Value)> tileParamValues)
    {
        // Keep holding the start, even if the ride passes it again.
        if (_targetCoords != _startCoords)
            AffectedCoords.Remove(_targetCoords);

        AffectedCoords.Add(targetCoords);
        _targetCoords = targetCoords;
        Path.Add(targetCoords);
        _orientations.Add(orientation);
        _goalCoords = goalCoords;
        _goalCollected = goalCollected;
        _tileParams = tileParamValues;
    }

    /// <summary>Whether a step has the same sort of cause as this ride.</summary>
    public bool ShouldAppendToPath(HitWaitParams? hitWaitParams) =>
        IsDrivenByGondola(_hitWaitParams) == IsDrivenByGondola(hitWaitParams);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (_startCoords == _targetCoords
            || ModifyGrid(grid) is not { Tile: { } gondola } target
            || proxy.TileController.GetOrCreateTileView(gondola, target) is not { } view)
        {
            ReleaseAllCoords();
            return;
        }

        ReleasedCoords.Add(_startCoords);
        view.TriggerGondolaMovement(
            Path,
            _orientations,
            _goalCollected,
            gondola,
            _fastSpeed,
            _goalCoords,
            () => OnArrived(grid, proxy, view));
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (!ExecutionStarted)
            ModifyGrid(grid);
    }

    protected override string GetMembersString() => $"tileId={TileId} coords={_startCoords}";

    private static bool IsDrivenByGondola(HitWaitParams? hit) => hit is null || hit.DamageSource.IsAnyOf(DamageSource.Gondola);

    private Cell? ModifyGrid(Grid grid)
    {
        if (!grid.TryGetCell(_startCoords, out Cell? start)
            || !grid.TryGetCell(_targetCoords, out Cell? target)
            || start.Tile is not { } gondola)
        {
            QzvDebug.LogError(LogCat.Match3, $"Cell {_startCoords} not found during move gondola");
            return null;
        }

        target.ReplaceTile(gondola);
        start.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        foreach ((TileParamEnum param, int value) in _tileParams)
        {
            if (param != TileParamEnum.None)
                gondola.SetParam(param, value);
        }

        grid.RefrehsAllCellsMultisizeCaches();
        return target;
    }

    private void OnArrived(Grid grid, PlaySimulationActionProxy proxy, ITileView view)
    {
        view.TileMotionController.SetPosAndFreeze(_targetCoords.ToEngineVector2());
        if (_goalCollected && grid.TryGetCell(_goalCoords, out Cell? goal) && goal.IsAnyOf(CellState.FlagEnd))
        {
            proxy.GoalPanel.VisualizeGoalProgressIfNeeded(
                new GoalTypeTagPair(GoalType.Gondola),
                _hitWaitParams?.DamageSource ?? DamageSource.None,
                _goalCoords);
        }

        ReleasedCoords.Add(_targetCoords);
    }
}
