using Tilewind.App.Logging;

namespace Tilewind.Meta.Episodes;

/// <summary>Lets the sequences of the episode screen run on their own.</summary>
internal static class UnawaitedSequences
{
    /// <summary>Lets a task run on. A failure is logged under <see cref="LogCat.Flow"/>; a cancellation is not.</summary>
    public static void ForgetInFlow(this Task task) => LogFailure(task).Forget();

    private static async Task LogFailure(Task task)
    {
        try
        {
            await task;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(LogCat.Flow, failure);
        }
    }
}
