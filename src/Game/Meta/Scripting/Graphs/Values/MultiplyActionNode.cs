/*
 * Multiplies two numbers each time its output is read; nothing is computed beforehand. Reading any
 * other port gives null and leaves the properties alone.
 */
namespace Tilewind.Meta.Scripting.Graphs.Values;

public sealed class MultiplyActionNode : GraphNode
{
    public MultiplyActionNode()
    {
        AddInput(nameof(Number1), ConnectionKind.Multiple);
        AddInput(nameof(Number2), ConnectionKind.Multiple);
        AddOutput(nameof(Value));
    }

    [Authored]
    public float Number1 { get; set; }

    [Authored]
    public float Number2 { get; set; }

    /// <summary>The product that was last asked for.</summary>
    public float Value { get; private set; }

    public override object? GetValue(string portName)
    {
        if (portName != nameof(Value))
            return null;

        // The property is the fallback for its input, and the result is written back, so it is
        // also the fallback of the next read.
        Number1 = this.ReadInput(nameof(Number1), Number1);
        Number2 = this.ReadInput(nameof(Number2), Number2);
        return Value = Number1 * Number2;
    }
}
