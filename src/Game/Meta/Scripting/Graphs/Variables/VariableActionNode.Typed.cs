using System.Globalization;

namespace Tilewind.Meta.Scripting.Graphs.Variables;

/// <summary>A variable of a plain type. Values of other types are converted, with the invariant culture.</summary>
public abstract class VariableActionNode<T> : VariableActionNode
{
    [Authored]
    public T? Variable { get; set; }

    public override object? GetValue(string portName) => Variable;

    public override void SetVariable(object? value) => Variable = value switch
    {
        null => default,
        T same => same,
        _ => (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture),
    };
}
