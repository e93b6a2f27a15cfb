using System.Collections;
using Tilewind.App.Logging;

namespace Tilewind.Meta.Flow;

/// <summary>One step of what a map does by itself when the player comes to it.</summary>
public class FlowAction
{
    private Func<Action?, IEnumerator>? _executionDelegateWithBreakCallback;
    private Func<IEnumerator>? _executionDelegate;

    /// <summary>The step may end the flow: it calls what it is given.</summary>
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

    /// <summary>The step is about to run again.</summary>
    public virtual void Reset()
    {
    }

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
