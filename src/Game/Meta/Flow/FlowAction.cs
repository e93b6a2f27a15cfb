using System.Collections;
using Tilewind.App.Logging;

namespace Tilewind.Meta.Flow;

/// <summary>One step of the flow that a map screen runs each time it is shown.</summary>
public class FlowAction
{
    private Func<Action?, IEnumerator>? _executionDelegateWithBreakCallback;
    private Func<IEnumerator>? _executionDelegate;

    /// <summary>Makes a step that can end the flow by calling the break callback that it is given.</summary>
    public FlowAction(Func<Action?, IEnumerator> executionDelegateWithBreakCallback)
    {
        _executionDelegateWithBreakCallback = executionDelegateWithBreakCallback;
    }

    public FlowAction(Func<IEnumerator> executionDelegate)
    {
        _executionDelegate = executionDelegate;
    }

    protected FlowAction()
    {
    }

    /// <summary>Called before each run of the flow, except for effect steps, which are created for each run.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Returns the routine of the step. A step without a body logs an error and returns null.</summary>
    public virtual IEnumerator? Execute(Action? breakCallback)
    {
        if (_executionDelegateWithBreakCallback is { } breaking)
        {
            if (breakCallback is null)
                QzvDebug.LogError(LogCat.General, "Delegate expected to have break callback");

            return breaking(breakCallback);
        }

        if (_executionDelegate is { } plain)
            return plain();

        QzvDebug.LogError(LogCat.General, "Delegates are empty");
        return null;
    }

    public virtual void Destroy()
    {
        _executionDelegateWithBreakCallback = null;
        _executionDelegate = null;
    }
}
