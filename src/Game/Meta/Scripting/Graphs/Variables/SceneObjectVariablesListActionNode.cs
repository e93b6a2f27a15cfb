/*
 * Turns the connections of its flow input into an array of scene objects on the first read of the
 * output, and hands out that same array afterwards. Running the node does nothing.
 */
namespace Tilewind.Meta.Scripting.Graphs.Variables;

/// <summary>Collects the scene objects connected to its <see cref="FlowInActionNode.FlowIn"/> into an array, once.</summary>
public sealed class SceneObjectVariablesListActionNode : FlowInActionNode
{
    public const string Collection = nameof(Collection);

    private SceneObject?[]? _cachedCollection;

    public SceneObjectVariablesListActionNode() => AddOutput(Collection);

    /// <summary>
    /// A connected value that is not a scene object stays in the array as null, so positions match
    /// the connections.
    /// </summary>
    public override object? GetValue(string portName) => portName == Collection
        ? _cachedCollection ??= [.. GetPort(FlowIn).Connections.Select(static port => port.GetOutputValue() as SceneObject)]
        : base.GetValue(portName);

    protected override Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken) =>
        Task.CompletedTask;
}
