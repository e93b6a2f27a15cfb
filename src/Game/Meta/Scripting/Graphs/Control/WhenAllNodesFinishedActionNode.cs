/*
 * Checks, whenever it runs, the nodes connected to its FlowIn and goes on only if each of them
 * reports HasFinished; a connected node of another type is logged and does not hold up the join.
 */
namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Joins branches: starts <see cref="OnCompleted"/> when the last of the nodes before it has finished.</summary>
public sealed class WhenAllNodesFinishedActionNode : InstantActionNode
{
    public const string OnCompleted = nameof(OnCompleted);

    public WhenAllNodesFinishedActionNode() => AddOutput(OnCompleted);

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        bool haveAllFinished = true;
        foreach (NodePort connection in GetPort(FlowIn).Connections)
        {
            if (connection.Node is FlowOutActionNode before)
                haveAllFinished &= before.HasFinished;
            else
                LogInvalidConnection(connection.Node);
        }

        // With three branches, the first two arrivals normally stop here.
        if (!haveAllFinished)
            return;

        RunningState = RunningState.Finished;
        ExecuteFlowOutPort(OnCompleted, graphContext, cancellationToken);
    }
}
