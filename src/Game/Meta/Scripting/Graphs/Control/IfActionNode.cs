namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Branches on a boolean; an unconnected condition is false.</summary>
public sealed class IfActionNode : BranchActionNode
{
    public const string Condition = nameof(Condition);

    public IfActionNode() => AddInput(Condition);

    protected override bool Holds() => this.ReadInput<bool>(Condition);
}
