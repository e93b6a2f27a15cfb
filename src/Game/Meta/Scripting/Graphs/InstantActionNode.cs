/*
 * Adapts synchronous work to the task that Execute awaits: Run has returned before the completed
 * task is handed back, so successors start within the same call.
 */
namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>An executable node that never holds its flow.</summary>
public abstract class InstantActionNode : FlowInActionNode
{
    protected sealed override Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        Run(graphContext, cancellationToken);
        return Task.CompletedTask;
    }

    protected abstract void Run(ActionGraphContext graphContext, CancellationToken cancellationToken);
}
