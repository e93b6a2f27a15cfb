using Tilewind.App.Logging;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Playback;

/// <summary>
/// Decides which actions run in a frame. Actions on the same cell run in the order of the simulation, others side by side.
/// </summary>
internal sealed class ActionPlayback
{
    private readonly List<Match3ActionBase> _priorityList = [];

    // The first in a cell's queue owns the cell.
    private readonly Dictionary<Coords, Queue<Match3ActionBase>> _queues = [];

    // Actions that have released their cells and are still playing.
    private readonly HashSet<Match3ActionBase> _asyncActions = [];
    private readonly List<Coords> _releasedCoords = [];
    private int _currentOffset;

    public bool IsEmpty => _priorityList.Count == 0;

    public bool HasAsyncActions => _asyncActions.Count > 0;

    public void Add(List<Match3ActionBase> actions)
    {
        foreach (Match3ActionBase action in actions)
        {
            action.Priority = _currentOffset++;
            _priorityList.Add(action);
            foreach (Coords coords in action.AffectedCoords)
            {
                if (!_queues.TryGetValue(coords, out Queue<Match3ActionBase>? queue))
                    _queues[coords] = queue = [];

                queue.Enqueue(action);
            }
        }
    }

    /// <summary>Runs everything that may run in this frame.</summary>
    public void Step(Grid grid, PlaySimulationActionProxy proxy)
    {
        for (int i = 0; i < _priorityList.Count; i++)
        {
            Match3ActionBase action = _priorityList[i];
            if (action.ShouldExecuteAfterAllPreviousFinished())
            {
                if (i == 0 && _asyncActions.Count > 0 && action.ShouldWaitForAsyncActions())
                    return;

                if (i > 0 && action.ShouldBlockOtherActions())
                    return;

                if (i > 0)
                    continue;
            }

            if (!action.ExecutionStarted && !OwnsAllItsCells(action))
                continue;

            if (!Execute(action, grid, proxy))
            {
                _priorityList.RemoveAt(i--);
                continue;
            }

            if (!action.ExecutionStarted)
                continue;

            if (action.WaitingForCompletion)
                return;

            if (action.HasFinished && !action.HasFinishedAsync)
                _asyncActions.Add(action);
        }
    }

    public void RemoveFinished()
    {
        _priorityList.RemoveAll(static action => action.HasFinished && !action.WaitingForCompletion);
        _asyncActions.RemoveWhere(static action => action.HasFinishedAsync);
    }

    /// <summary>Applies all remaining actions without animation.</summary>
    public void Complete(Grid grid, PlaySimulationActionProxy proxy)
    {
        foreach (Match3ActionBase action in _priorityList.Union(_asyncActions).ToArray())
        {
            if (!action.HasFinishedAsync)
                Complete(action, grid, proxy);
        }

        Clear();
    }

    public void Clear()
    {
        _priorityList.Clear();
        _queues.Clear();
        _asyncActions.Clear();
        _currentOffset = 0;
    }

    public override string ToString() =>
        $"{_priorityList.Count} actions wait or play: {string.Join("; ", _priorityList.Take(3))}; "
        + $"{_asyncActions.Count} play on: {string.Join("; ", _asyncActions.Take(3))}";

    private static void Complete(Match3ActionBase action, Grid grid, PlaySimulationActionProxy proxy)
    {
        try
        {
            action.CutShort(grid, proxy);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Match3, failure);
        }
    }

    private bool OwnsAllItsCells(Match3ActionBase action)
    {
        foreach (Coords coords in action.AffectedCoords)
        {
            if (!_queues[coords].TryPeek(out Match3ActionBase? first) || first != action)
                return false;
        }

        return true;
    }

    /// <summary>False when the action failed. It is then over: its cells would stay closed for the rest of the move.</summary>
    private bool Execute(Match3ActionBase action, Grid grid, PlaySimulationActionProxy proxy)
    {
        _releasedCoords.Clear();
        try
        {
            action.Execute(grid, proxy, _releasedCoords);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Match3, failure);
            Complete(action, grid, proxy);
            _releasedCoords.Clear();
            _releasedCoords.AddRange(action.AffectedCoords);
            ReportActionCompleted(action);
            return false;
        }

        ReportActionCompleted(action);
        return true;
    }

    private void ReportActionCompleted(Match3ActionBase action)
    {
        foreach (Coords coords in _releasedCoords)
        {
            // An action may also have taken a cell when it started, without waiting for it in a queue.
            if (_queues.TryGetValue(coords, out Queue<Match3ActionBase>? queue)
                && queue.TryPeek(out Match3ActionBase? first)
                && first == action)
                queue.Dequeue();
        }
    }
}
