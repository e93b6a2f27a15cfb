/*
 * Works through queued content tasks one at a time, in a routine that starts when the component is
 * enabled. PushTask adds work to the queue, and WorkOff drives the oldest task's Tick enumerator
 * through Advance, one step per yield. The queue is the state they share, and a task leaves it
 * when its steps have ended or thrown.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;

namespace Tilewind.Content.Images;

/// <summary>Runs picture loads one after another.</summary>
public sealed class ImageContentLoadSystem : QzvComponent, IContextInitializable
{
    private readonly Queue<ContentTask> _pendingTasksQueue = [];

    public void InitializeByContext(IContext context)
    {
    }

    /// <summary>Queues the task, or returns an already queued task for the same content.</summary>
    public ContentTask PushTask(ContentTask task)
    {
        if (_pendingTasksQueue.FirstOrDefault(task.Equals) is { } waiting)
        {
            // The waiting task may have been aborted since it was queued, and this new request
            // needs its result.
            waiting.CancelAbort();
            return waiting;
        }

        _pendingTasksQueue.Enqueue(task);
        return task;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(WorkOff());
    }

    private static bool Advance(ContentTask task, ref IEnumerator? steps)
    {
        // C# allows no yield inside a try with a catch, so the step runs here. An exception ends
        // this task, and the queue goes on.
        try
        {
            steps ??= task.Tick();
            return steps.MoveNext();
        }
        catch (Exception failure)
        {
            EngineLog.Error($"Exception in {task.GetType().Name} with message: {failure.Message}");
            task.ReportError(DownloadSpriteTask.ErrorCodes.ExceptionError);
            return false;
        }
    }

    private IEnumerator WorkOff()
    {
        while (true)
        {
            // Peeking keeps the running task in the queue, so PushTask can still find it and share
            // it.
            if (_pendingTasksQueue.TryPeek(out ContentTask? task))
            {
                IEnumerator? steps = null;
                while (Advance(task, ref steps))
                    yield return steps!.Current;

                (steps as IDisposable)?.Dispose();
                _pendingTasksQueue.Dequeue();
            }

            yield return null;
        }
    }
}
