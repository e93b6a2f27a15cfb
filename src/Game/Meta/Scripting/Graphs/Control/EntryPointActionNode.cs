/*
 * Begins a flow when ActionGraph.Execute calls StartFlow, and serves as the EntryNode through
 * which the flow's nodes report back. The graph's token does not reach the nodes: its cancellation
 * runs OnCanceled, which cancels the flow's own source. So one flow can end without cancelling the
 * others.
 */
using System.Runtime.CompilerServices;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Starts one flow of its graph, with a cancellation source of its own.</summary>
public sealed class EntryPointActionNode : FlowOutActionNode, IEntryActionNode
{
    private ActionGraph? _graph;
    private CancellationTokenSource? _cancellationTokenSource;

    public string? FlowName { get; set; }

    public void StartFlow(ActionGraph graph, IContext? context, CancellationToken cancellationToken)
    {
        _graph = graph;
        // In a graph named Blink, a flow named Main becomes Blink_entry_Main; an unnamed one gets
        // the node's identity hash instead.
        object ownName = string.IsNullOrEmpty(FlowName) ? RuntimeHelpers.GetHashCode(this) : FlowName;
        FlowName = $"{graph.GraphName}_entry_{ownName}";
        cancellationToken.Register(OnCanceledGraph);
        _cancellationTokenSource = new CancellationTokenSource();
        Execute(new ActionGraphContext(context, this), _cancellationTokenSource.Token).ForgetLogged(LogCat.Graph);
    }

    /// <summary>Cancels the rest of this flow and ends the graph's run.</summary>
    public void FlowCompleted()
    {
        _cancellationTokenSource?.Cancel();
        _graph?.FlowCompleted();
    }

    public void CallOutput(string outputName) => _graph?.CallOutput(outputName);

    protected override Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken) =>
        Task.CompletedTask;

    protected override void OnCanceled()
    {
        using CancellationTokenSource? source = _cancellationTokenSource;
        // Cleared before Cancel, so a callback that leads back here finds null and does nothing
        // more.
        _cancellationTokenSource = null;
        source?.Cancel();
    }

    private void OnCanceledGraph() => OnCanceled();
}
