namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Gives the first component found, and keeps it for as long as it lives.</summary>
public sealed class GetComponentActionNode : ComponentLookupActionNode
{
    public const string Component = nameof(Component);

    private Component? _cachedComponent;

    public GetComponentActionNode() => AddOutput(Component);

    public override object? GetValue(string portName) =>
        portName == Component ? _cachedComponent = _cachedComponent.OrNull() ?? FindComponents()?.FirstOrDefault() : null;
}
