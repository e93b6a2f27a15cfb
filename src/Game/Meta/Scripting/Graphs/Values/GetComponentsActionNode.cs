namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Gives all components found. The first result is kept, also an empty one.</summary>
public sealed class GetComponentsActionNode : ComponentLookupActionNode
{
    public const string Components = nameof(Components);

    private Component[]? _cachedComponents;

    public GetComponentsActionNode() => AddOutput(Components);

    public override object? GetValue(string portName) =>
        portName == Components ? _cachedComponents ??= FindComponents()?.ToArray() : null;
}
