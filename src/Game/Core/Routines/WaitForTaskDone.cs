using System.Runtime.CompilerServices;

namespace Tilewind.Core.Routines;

/// <summary>For routines: waits until a task has ended in any way.</summary>
public sealed class WaitForTaskDone<T>(Task<T> task) : CustomWait
{
    private readonly TaskAwaiter<T> _awaiter = task.GetAwaiter();

    public override bool KeepWaiting => !_awaiter.IsCompleted;
}
