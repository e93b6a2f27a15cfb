namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Compares two values. A missing value equals nothing, and neither do numbers of different types.</summary>
public sealed class EqualsActionNode : GraphNode
{
    public const string Item1 = nameof(Item1);
    public const string Item2 = nameof(Item2);
    public const string Output = nameof(Output);

    public EqualsActionNode()
    {
        AddInput(Item1);
        AddInput(Item2);
        AddOutput(Output);
    }

    public override object? GetValue(string portName)
    {
        if (portName != Output)
            return null;

        object? first = this.ReadInput<object>(Item1);
        object? second = this.ReadInput<object>(Item2);
        return first is not null && first.Equals(second);
    }
}
