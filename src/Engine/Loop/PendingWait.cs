/*
 * Ties a condition to a task in two stages: IsOver decides and keeps a failure, then Resume,
 * called once after that, completes the task.
 */
namespace Engine.Loop;

/// <summary>One awaited wait. Its continuation runs inside <see cref="Resume"/>, on the main thread.</summary>
internal sealed class PendingWait(Func<bool> ready, CancellationToken cancel, int begunInFrame)
{
    private readonly TaskCompletionSource _done = new();
    private Exception? _failure;

    public Task Task => _done.Task;

    public bool IsOver(int frame)
    {
        if (cancel.IsCancellationRequested)
            return true;

        // A wait begun in frame 7 is first asked in frame 8, even if its condition already holds;
        // only cancellation ends it sooner.
        if (begunInFrame == frame)
            return false;

        try
        {
            return ready();
        }
        catch (Exception failure)
        {
            _failure = failure;
            return true;
        }
    }

    public void Resume()
    {
        if (_failure is not null)
            _done.SetException(_failure);
        else if (cancel.IsCancellationRequested)
            _done.SetCanceled(cancel);
        else
            _done.SetResult();
    }
}
