namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Branches on a missing value. A destroyed engine object still counts as a value.</summary>
public sealed class IfNullActionNode : BranchActionNode
{
    public const string Object = nameof(Object);

    public IfNullActionNode() => AddInput(Object);

    protected override bool Holds() => this.ReadInput<object>(Object) is null;
}
