/*
 * Plays a gondola's ride over one or more steps as a single animation. AppendToPath has to add the
 * further steps before InitialExecution, which moves the tile on the grid straight to the last
 * target and then lets the view travel the whole path. The start cell is released when the ride
 * begins and the last target when OnArrived runs. CompletionExecution moves the tile only if the
 * ride never started.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Layers;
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

    /// <summary>
    /// Its target, goal and tile parameters decide how the ride ends; earlier steps leave only
    /// their cells and orientations.
    /// </summary>
    private GondolaStep _lastStep;

    public ActionMoveGondola(GondolaStep step, HitWaitParams? hitWaitParams, bool fastSpeed)
    {
        _startCoords = step.Start;
        _lastStep = step;
        _orientations = [step.Orientation];
        _hitWaitParams = hitWaitParams;
        _fastSpeed = fastSpeed;
        TileId = step.TileId;
        Path = [step.Start, step.Target];

        AffectedCoords.Add(step.Start);
        AffectedCoords.Add(step.Target);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, step.TileId, step.Start);
    }

    public int TileId { get; }

    /// <summary>The start, then the cell that every step reaches.</summary>
    public List<Coords> Path { get; }

    /// <summary>Makes a further step part of this ride.</summary>
    public void AppendToPath(GondolaStep step)
    {
        // Keep holding the start, even if the ride passes it again.
        if (_lastStep.Target != _startCoords)
            AffectedCoords.Remove(_lastStep.Target);

        // Only the start and the newest target are held. After the steps A to B and B to C, the
        // held cells are A and C, while Path has A, B and C.
        AffectedCoords.Add(step.Target);
        Path.Add(step.Target);
        _orientations.Add(step.Orientation);
        _lastStep = step;
    }

    /// <summary>Whether a step has the same sort of cause as this ride.</summary>
    public bool ShouldAppendToPath(HitWaitParams? hitWaitParams) =>
        IsDrivenByGondola(_hitWaitParams) == IsDrivenByGondola(hitWaitParams);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The comparison must come first: ModifyGrid puts the tile on the target and then empties
        // the start, which would remove the gondola if both were one cell.
        if (_startCoords == _lastStep.Target
            || ModifyGrid(grid) is not { Tile: { } gondola } target
            || proxy.TileController.GetOrCreateTileView(gondola, target) is not { } view)
        {
            ReleaseAllCoords();
            return;
        }

        ReleasedCoords.Add(_startCoords);
        view.TriggerGondolaMovement(
            new GondolaRide(Path, _orientations, _lastStep.Goal, _lastStep.IsGoalCollected, _fastSpeed),
            () => OnArrived(grid, proxy, view));
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // After a start the gondola has already left this cell, and a second move would find it
        // empty and log an error.
        if (!ExecutionStarted)
            ModifyGrid(grid);
    }

    protected override string GetMembersString() => $"tileId={TileId} coords={_startCoords}";

    /// <summary>
    /// No hit counts as driven by a gondola. A step without a hit therefore joins a ride caused by
    /// DamageSource.Gondola, but not one caused by another source.
    /// </summary>
    private static bool IsDrivenByGondola(HitWaitParams? hit) => hit is null || hit.DamageSource.IsAnyOf(DamageSource.Gondola);

    private Cell? ModifyGrid(Grid grid)
    {
        if (!grid.TryGetCell(_startCoords, out Cell? start)
            || !grid.TryGetCell(_lastStep.Target, out Cell? target)
            || start.Tile is not { } gondola)
        {
            QzvDebug.LogError(LogCat.Match3, $"Cell {_startCoords} not found during move gondola");
            return null;
        }

        target.ReplaceTile(gondola);
        start.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        // Only the last step's values are written, so they have to describe the gondola at the end
        // of the whole ride.
        foreach ((TileParamEnum param, int value) in _lastStep.TileParams)
        {
            if (param != TileParamEnum.None)
                gondola.SetParam(param, value);
        }

        // Comes last, so that the caches are refreshed with the tile in its new cell.
        grid.RefrehsAllCellsMultisizeCaches();
        return target;
    }

    private void OnArrived(Grid grid, PlaySimulationActionProxy proxy, ITileView view)
    {
        view.TileMotionController.SetPosAndFreeze(_lastStep.Target.ToEngineVector2());
        // Progress shows only on arrival, and only if the goal cell still carries FlagEnd.
        if (_lastStep.IsGoalCollected && grid.TryGetCell(_lastStep.Goal, out Cell? goal) && goal.IsAnyOf(CellState.FlagEnd))
        {
            proxy.GoalPanel.VisualizeGoalProgressIfNeeded(
                new GoalTypeTagPair(GoalType.Gondola),
                _hitWaitParams?.DamageSource ?? DamageSource.None,
                _lastStep.Goal);
        }

        ReleasedCoords.Add(_lastStep.Target);
    }
}
