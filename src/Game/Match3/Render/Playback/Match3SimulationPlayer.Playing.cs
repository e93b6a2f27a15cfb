/*
 * Plays the actions of a simulated move on the visible board, frame by frame. Start makes a run
 * current and starts the PlaySimulation coroutine; Queue receives each simulated part, and the
 * coroutine moves the parts into ActionPlayback and steps it until the simulation has finished and
 * nothing is left. Complete cuts this short by applying the remaining actions at once, and Forget
 * drops them unapplied. _currentlyPlayingGrid marks that a move is playing, and
 * _logicalSimulationFinished tells the coroutine whether more parts may come.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;

namespace Tilewind.Match3.Render.Playback;

public sealed partial class Match3SimulationPlayer
{
    private readonly ActionPlayback _playback = new();
    /// <summary>
    /// Parts of a move that are simulated but not yet given to the playback, in the order they
    /// came.
    /// </summary>
    private readonly Queue<List<Match3ActionBase>> _simulationTrackers = new();
    private Routine? _playRoutine;

    // Set while what is left of a move is only applied, without any show.
    private bool _interrupted;

    public bool IsPlayingVisualSimulation => _playRoutine is { Done: false };

    /// <summary>Finishes the move that plays at once; what is still being simulated is applied as it comes.</summary>
    public void Complete()
    {
        _interrupted = true;
        _routineExecutor.StopCoroutine(_playRoutine);
        _playRoutine = null;
        if (_currentlyPlayingGrid is not { } grid)
            return;

        while (_simulationTrackers.TryDequeue(out List<Match3ActionBase>? actions))
            Take(actions);

        // Cleared before the actions are applied, so a second Complete finds no grid and returns
        // early.
        _currentlyPlayingGrid = null;
        CompleteActions(grid);
    }

    /// <summary>What still plays, for reports.</summary>
    public string Describe() => _playback.ToString();

    public void ForceCompleteCurrentSimulation() => Complete();

    /// <summary>Ends all play, as the level is left.</summary>
    public void Hide()
    {
        // Complete must come first, as Forget throws away the queued actions and the grid that it
        // needs.
        Complete();
        Forget();
    }

    private void Forget()
    {
        if (_playRoutine is not null)
            _routineExecutor.StopCoroutine(_playRoutine);

        _playRoutine = null;
        _simulationTrackers.Clear();
        _playback.Clear();
        _currentRun = _lastMove = null;
        _currentlyPlayingGrid = null;
        _logicalSimulationFinished = true;
        _interrupted = false;
    }

    private static void EndTransitions(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
            cell.Tile?.Remove(TileState.InTransition);
    }

    private void Start(SimulationRun run)
    {
        _interrupted = false;
        _currentRun = run;
        _currentlyPlayingGrid = run.Grid;
        // A coroutine that still runs is kept; it picks up the new parts from the queue.
        if (!IsPlayingVisualSimulation)
            _playRoutine = _routineExecutor.StartCoroutine(PlaySimulation(run.Grid));
    }

    private void Queue(SimulationRun run, List<Match3ActionBase> actions)
    {
        // Parts of a run that was replaced or forgotten are dropped.
        if (run != _currentRun)
            return;

        if (_interrupted)
        {
            Take(actions);
            CompleteActions(run.Grid);
            return;
        }

        _simulationTrackers.Enqueue(actions);
    }

    private void Take(List<Match3ActionBase> actions)
    {
        _playback.Add(actions);
        _proxy.TileTickPlayer.BoardObjectFactory.BuildFreeFallTargetPriority(actions);
    }

    private IEnumerator PlaySimulation(Grid grid)
    {
        _proxy.TileTickPlayer.BoardObjectFactory.ClearFreeFallTargetPriority();
        _proxy.TileController.ForgetDestroyedTiles();
        // An empty playback is not the end while the simulation may still deliver parts, so the
        // loop idles through those frames.
        while (!_playback.IsEmpty || !_logicalSimulationFinished || _simulationTrackers.Count > 0)
        {
            while (_simulationTrackers.TryDequeue(out List<Match3ActionBase>? actions))
                Take(actions);

            _playback.Step(grid, _proxy);
            yield return null;
            _playback.RemoveFinished();
        }

        // Actions that have released their cells are not stepped here, only waited for.
        while (_playback.HasAsyncActions)
        {
            yield return null;
            _playback.RemoveFinished();
        }

        EndTransitions(grid);
        _playback.Clear();
        SimulationPlayUtils.ClearDebugInfo();
        _currentlyPlayingGrid = null;
        _playRoutine = null;
        SendAssistUpdate();
    }

    private void CompleteActions(Grid grid)
    {
        _playback.Complete(grid, _proxy);
        _proxy.TileTickPlayer.DeleteObjects(static _ => true);
        EndTransitions(grid);
        foreach (Cell cell in grid.Cells)
        {
            if (_proxy.TileController.GetOrCreateTileView(cell.Tile, cell) is not { } view)
                continue;

            // Tweens stop first, or they could move the view away from its cell again.
            view.Transform.StopTweens();
            view.TileMotionController.SetPosAndFreeze(new Vector2(cell.Coords.X, cell.Coords.Y));
            view.Animator.Settle();
            view.ResetScale();
            view.SetAlpha(1);
        }

        _proxy.TileController.Update(grid, force: true);
        _proxy.GridController.DimBoard(isDim: false);
    }

    private void SendAssistUpdate()
    {
        // Without a level or an original grid there is nothing to measure progress against, so no
        // message goes out.
        if (GameController is not { Level: { } level, OriginalGrid: { } originalGrid })
            return;

        AssistParamsUpdated message = _eventDispatcher.GetMessage<AssistParamsUpdated>();
        (message.AssistParams, message.AssistProgressAchieved, message.OriginalAssistState) =
            GetAssistParams(originalGrid, level, GameController.RemainingMoves);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
