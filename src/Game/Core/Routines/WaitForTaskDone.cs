using System.Runtime.CompilerServices;

namespace Tilewind.Core.Routines;

/// <summary>A wait for routines that ends when a task completes, fails or is cancelled.</summary>
public sealed class WaitForTaskDone<T>(Task<T> task) : CustomWait
{
    private readonly TaskAwaiter<T> _awaiter = task.GetAwaiter();

    public override bool KeepWaiting => !_awaiter.IsCompleted;
}
