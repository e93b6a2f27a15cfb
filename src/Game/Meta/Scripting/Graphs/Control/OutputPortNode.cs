namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Continues the enclosing flow at the output of this name of the <see cref="SubGraphActionNode"/>.</summary>
public sealed class OutputPortNode : InstantActionNode
{
    [Authored]
    public string OutputName { get; set; } = "";

    protected override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken) =>
        graphContext.EntryNode.CallOutput(OutputName);
}
