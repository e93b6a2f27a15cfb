namespace Tilewind.Meta.Scripting.Graphs.Variables;

/// <summary>Holds a value that other nodes read at <see cref="Value"/>.</summary>
public abstract class VariableActionNode : GraphNode, IVariableResolveable
{
    public const string Value = nameof(Value);

    protected VariableActionNode() => AddOutput(Value);

    /// <summary>The input of a <c>SubGraphActionNode</c> that sets this variable.</summary>
    [Authored]
    public string VariableName { get; set; } = "";

    public virtual void Resolve(IExposedPropertyTable? resolver)
    {
    }

    /// <summary>Sets the value; null empties it. Throws for a value that the variable cannot take.</summary>
    public abstract void SetVariable(object? value);
}
