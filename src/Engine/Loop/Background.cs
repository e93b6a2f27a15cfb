namespace Engine.Loop;

/// <summary>Runs work on worker threads, and observes tasks that are not awaited.</summary>
public static class Background
{
    /// <summary>Runs a job on a worker. In a test it runs on the test's own thread at the next step.</summary>
    public static Task<T> Run<T>(Func<T> job) => GameLoop.Current.RunJob(job);

    public static Task Run(Action job) => Run(() =>
    {
        job();
        return true;
    });

    /// <summary>
    /// Observes a task that is not awaited. Cancellation is ignored; other failures are reported on the main thread.
    /// </summary>
    public static void Forget(this Task task) => _ = Observe(task);

    private static async Task Observe(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Cancellation is not an error.
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }
}
