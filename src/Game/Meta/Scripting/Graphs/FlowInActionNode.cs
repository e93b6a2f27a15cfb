namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>An executable node that other nodes start.</summary>
public abstract class FlowInActionNode : FlowOutActionNode
{
    public const string FlowIn = nameof(FlowIn);

    protected FlowInActionNode() => AddInput(FlowIn, ConnectionKind.Multiple);
}
