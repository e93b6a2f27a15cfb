using System.Collections;

namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Gives the last element of a collection and keeps it. Without a collection it gives false.</summary>
public sealed class GetLastElementActionNode : GraphNode
{
    public const string Collection = nameof(Collection);
    public const string Element = nameof(Element);

    private object? _lastElement;

    public GetLastElementActionNode()
    {
        AddInput(Collection);
        AddOutput(Element);
    }

    public override object? GetValue(string portName)
    {
        if (portName != Element)
            return null;
        if (_lastElement is not null)
            return _lastElement;
        if (this.ReadInput<IEnumerable>(Collection) is not { } collection)
            return false;

        return _lastElement = collection.Cast<object?>().LastOrDefault();
    }
}
