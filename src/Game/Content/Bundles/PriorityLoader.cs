/*
 * Queues load handlers by priority and starts them as slots become free. Execute starts an
 * Immediate load directly and queues others; Tick then removes finished loads and starts waiting
 * ones. ExecuteHandler holds a slot from start to end, whether the load succeeds or fails. A
 * started load stays in its queue until it is done.
 */
using Tilewind.Content.Bundles.Handlers;

namespace Tilewind.Content.Bundles;

/// <summary>Runs urgent loads at once and two of all others at a time, the most important first.</summary>
public sealed class PriorityLoader : IPriorityLoader
{
    private const int PoolSize = (int)LoadPriority.End;
    private const int MaxConcurrentHandlers = 2;

    /// <summary>
    /// Indexed by priority, so there must be PoolSize lists. The first stays empty, as Immediate
    /// loads are not queued.
    /// </summary>
    private readonly List<ILoadHandler>[] _priorityList = [[], [], [], []];
    private readonly int[] _handlersInExecution = new int[PoolSize];
    private readonly HashSet<ILoadHandler> _handlersInProgress = [];

    public void Execute(ILoadHandler handler, LoadPriority priority)
    {
        if (_handlersInProgress.Contains(handler))
            return;

        if (ShouldChangePriority(handler, priority))
            handler.UpdatePriority(priority);

        if (priority == LoadPriority.Immediate)
            ExecuteHandler(handler, LoadPriority.Immediate).Forget();
        else if (!_priorityList[(int)priority].Contains(handler))
            _priorityList[(int)priority].Add(handler);

        Tick();
    }

    public void Tick()
    {
        CleanCompleted();
        StartExecution();
    }

    public void Restart() => CleanCompleted();

    /// <summary>Removes the load from a lower-priority queue in which it is waiting.</summary>
    private bool ShouldChangePriority(ILoadHandler handler, LoadPriority priority)
    {
        // A smaller number is more urgent: a request at Medium (2) searches only the Low queue
        // (3).
        for (int lower = (int)priority + 1; lower < PoolSize; lower++)
        {
            if (_priorityList[lower].Remove(handler))
                return true;
        }

        return false;
    }

    private async Task ExecuteHandler(ILoadHandler handler, LoadPriority priority)
    {
        _handlersInProgress.Add(handler);
        // Counted before the first await, so StartExecution already sees the slot as taken when it
        // looks at the next handler.
        _handlersInExecution[(int)priority]++;
        try
        {
            handler.Execute();
            await handler.GetHandleAsync();
        }
        catch (Exception)
        {
            // The requester receives the failure; here the slot only needs to be freed.
        }
        finally
        {
            _handlersInProgress.Remove(handler);
            _handlersInExecution[(int)priority]--;
        }
    }

    private void CleanCompleted()
    {
        foreach (List<ILoadHandler> handlers in _priorityList)
            handlers.RemoveAll(static handler => handler.IsDone);
    }

    private void StartExecution()
    {
        int running = _handlersInExecution[(int)LoadPriority.Immediate];
        for (LoadPriority priority = LoadPriority.High; priority < LoadPriority.End; priority++)
        {
            // Iterates over a copy, because starting a load can run code that queues another one,
            // and changing a list during its enumeration throws.
            foreach (ILoadHandler handler in _priorityList[(int)priority].ToArray())
            {
                // Counts loads of the same or a more urgent priority. One Immediate and one High
                // load make 2, so nothing more starts; two Low loads do not hold back a High one.
                if (running + _handlersInExecution[(int)priority] >= MaxConcurrentHandlers)
                    return;

                // A load that still waits for dependencies is skipped, not waited for, so that
                // those further down the queue can start.
                if (!handler.IsRunning && !handler.IsDone && handler.IsReady)
                    ExecuteHandler(handler, priority).Forget();
            }

            running += _handlersInExecution[(int)priority];
        }
    }
}
