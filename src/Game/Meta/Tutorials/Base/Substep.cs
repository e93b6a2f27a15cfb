using System.Collections;
using Tilewind.App;

namespace Tilewind.Meta.Tutorials.Base;

/// <summary>One stage of a step. Its body runs on the application's routine runner until it ends, throws or is aborted.</summary>
public sealed class Substep(ICoroutineExecutor coroutineExecutor, SubstepFlags flags)
{
    private Func<IEnumerator>? _executionCoroutine;
    private Func<bool>? _abortCondition;
    private Action? _abortAction;
    private Routine? _coroutine;

    public SubstepFlags Flags { get; } = flags;

    public bool IsAbort => _abortCondition?.Invoke() == true;

    public bool IsAborted { get; private set; }

    public bool IsExecutionFinished { get; private set; }

    /// <summary>True when the body threw. The routine runner has logged the exception.</summary>
    public bool HasFailed => _coroutine?.Failure is not null;

    /// <param name="body">Null makes a substep that lasts one frame.</param>
    public void SetupExecutionCoroutine(Func<IEnumerator>? body) => _executionCoroutine = body;

    public void SetupAbortCondition(Func<bool>? condition) => _abortCondition = condition;

    public void SetupAbortAction(Action? action) => _abortAction = action;

    /// <summary>Starts the body and checks on it every frame, beginning with the next.</summary>
    public IEnumerator Execute()
    {
        IsAborted = IsExecutionFinished = false;
        _coroutine = coroutineExecutor.StartCoroutine(RunBody());
        while (true)
        {
            yield return null;
            if (HasFailed || IsAbort)
                Abort();
            if (IsAborted || IsExecutionFinished)
                yield break;
        }
    }

    public void Abort()
    {
        Stop();
        IsAborted = true;
        _abortAction?.Invoke();
    }

    /// <summary>Stops the body without running the abort action.</summary>
    public void Stop() => _coroutine?.Stop();

    private IEnumerator RunBody()
    {
        yield return _executionCoroutine?.Invoke();
        IsExecutionFinished = true;
    }
}
