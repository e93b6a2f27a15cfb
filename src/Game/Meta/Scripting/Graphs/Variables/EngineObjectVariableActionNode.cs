namespace Tilewind.Meta.Scripting.Graphs.Variables;

/// <summary>
/// A variable for an object of the running scene. It keeps the object that it found or was given until that is destroyed.
/// </summary>
public abstract class EngineObjectVariableActionNode<T> : VariableActionNode
    where T : EngineObject
{
    private T? _resolvedVariable;

    [Authored]
    public ExposedReference<T> Variable { get; set; }

    public override object? GetValue(string portName) => portName == Value ? _resolvedVariable : null;

    public override void SetVariable(object? value) => _resolvedVariable = (T?)value;

    public override void Resolve(IExposedPropertyTable? resolver) =>
        _resolvedVariable = _resolvedVariable.OrNull() ?? Variable.Resolve(resolver);
}
