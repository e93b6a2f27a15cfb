using Tilewind.App.Contexts;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>The context that is passed to every node of one flow.</summary>
/// <param name="Context">The game's services; null when the graph was started before there were any.</param>
/// <param name="EntryNode">The node that started the flow.</param>
public sealed record ActionGraphContext(IContext? Context, IEntryActionNode EntryNode)
{
    /// <exception cref="InvalidOperationException">The flow has no dependency context.</exception>
    public T Resolve<T>() =>
        (Context ?? throw new InvalidOperationException($"Flow {EntryNode.FlowName} has no dependency context")).Resolve<T>();
}
