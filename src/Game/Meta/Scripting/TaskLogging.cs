using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting;

internal static class TaskLogging
{
    /// <summary>Leaves a task alone. Its failure is logged under the category; cancelling is silent.</summary>
    public static void ForgetLogged(this Task task, LogCat category) => LogFailure(task, category).Forget();

    private static async Task LogFailure(Task task, LogCat category)
    {
        try
        {
            await task;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogError(category, failure);
        }
    }
}
