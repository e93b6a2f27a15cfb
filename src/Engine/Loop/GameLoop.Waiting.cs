/*
 * Brings work back to the thread that created the loop. Posted calls queue up from any thread
 * until RunPosted drains them, and conditions handed to Await gather in _waits until ResumeWaits
 * asks them and completes those that are over. _waitsLock guards _waits, while _asked and _due
 * serve only as working lists within ResumeWaits.
 */
using System.Collections.Concurrent;

namespace Engine.Loop;

public sealed partial class GameLoop
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();
    private readonly int _mainThread = Environment.CurrentManagedThreadId;
    private readonly bool _inlineJobs;
    private readonly Lock _waitsLock = new();
    private List<PendingWait> _waits = [];
    private List<PendingWait> _asked = [];
    private readonly List<PendingWait> _due = [];

    /// <summary>Hears of failures in tasks that nobody awaited.</summary>
    public event Action<Exception>? UnobservedFailure;

    public bool OnMainThread => Environment.CurrentManagedThreadId == _mainThread;

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs the call in step 1 of the next frame.</summary>
    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public void Post(Action call) => Post(static work => ((Action)work!)(), call);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!OnMainThread)
            throw new NotSupportedException("A worker never waits for the main thread: use Post or Frames.ToMainThread");

        d(state);
    }

    internal Task Await(Func<bool> ready, CancellationToken cancel)
    {
        // A token that can never be cancelled, such as the default, gives way to that of the
        // scene, so the wait ends with it. Frames.BeyondScene escapes this because its token could
        // be cancelled, though nothing does so.
        var wait = new PendingWait(ready, cancel.CanBeCanceled ? cancel : SceneToken, Frame);
        lock (_waitsLock)
            _waits.Add(wait);

        return wait.Task;
    }

    internal Task<T> RunJob<T>(Func<T> job)
    {
        if (!_inlineJobs)
            return Task.Run(job);

        // The job runs inside RunPosted on the main thread, and its outcome, cancellation or
        // failure goes into the task instead of the log.
        var done = new TaskCompletionSource<T>();
        Post(() =>
        {
            try
            {
                done.SetResult(job());
            }
            catch (OperationCanceledException)
            {
                done.SetCanceled();
            }
            catch (Exception failure)
            {
                done.SetException(failure);
            }
        });
        return done.Task;
    }

    internal void ReportUnobserved(Exception failure)
    {
        EngineLog.Exception(failure);
        UnobservedFailure?.Invoke(failure);
    }

    private void RunPosted()
    {
        // Only what is there now: work that posts more work must not hold the frame.
        for (int left = _posted.Count; left > 0 && _posted.TryDequeue(out var post); left--)
        {
            try
            {
                post.Call(post.State);
            }
            catch (Exception failure)
            {
                EngineLog.Exception(failure);
            }
        }
    }

    private void ResumeWaits()
    {
        lock (_waitsLock)
        {
            if (_waits.Count == 0)
                return;

            (_waits, _asked) = (_asked, _waits);
        }

        // Conditions run outside the lock: they are game code and may begin waits of their own.
        int kept = 0;
        // Closes the gaps in place: if only B of A, B, C is over, A and C end up at 0 and 1, kept
        // is 2 and RemoveRange drops the last slot.
        for (int i = 0; i < _asked.Count; i++)
        {
            PendingWait wait = _asked[i];
            if (wait.IsOver(Frame))
                _due.Add(wait);
            else
                _asked[kept++] = wait;
        }

        _asked.RemoveRange(kept, _asked.Count - kept);
        // Conditions may have added waits to _waits meanwhile; the older ones go in front to keep
        // the order of asking.
        lock (_waitsLock)
            _waits.InsertRange(0, _asked);

        _asked.Clear();
        // Continuations run inside Resume and may call Await, so the lists are settled first.
        foreach (PendingWait wait in _due)
            wait.Resume();

        _due.Clear();
    }
}
