/*
 * Lets a subclass answer Holds and turns the answer into the name of the output to start; the
 * constructor registers both outputs, so a subclass adds only its own inputs.
 */
namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Starts one of two outputs, and <see cref="FlowOutActionNode.FlowOut"/> after it.</summary>
public abstract class BranchActionNode : InstantActionNode
{
    public const string True = nameof(True);
    public const string False = nameof(False);

    protected BranchActionNode()
    {
        AddOutput(True);
        AddOutput(False);
    }

    protected abstract bool Holds();

    protected sealed override void Run(ActionGraphContext graphContext, CancellationToken cancellationToken) =>
        ExecuteFlowOutPort(Holds() ? True : False, graphContext, cancellationToken);
}
