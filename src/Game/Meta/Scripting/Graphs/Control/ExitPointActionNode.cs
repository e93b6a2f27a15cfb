namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Ends its flow and the graph's run; in the body of a loop it ends one pass.</summary>
public sealed class ExitPointActionNode : InstantActionNode
{
    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        RunningState = RunningState.Finished;
        graphContext.EntryNode.FlowCompleted();
    }
}
