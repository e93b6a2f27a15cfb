using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Graphs.Control;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>A scripted sequence of connected nodes. Each entry point starts one flow.</summary>
/// <remarks>
/// A run lasts from <see cref="Execute"/> until any flow reaches an exit point or <see cref="Cancel"/> is called. An exit point
/// ends only its own flow, so others may outlive the run. Nodes keep state, so whoever runs a shared graph runs a
/// <see cref="Clone"/> of it.
/// </remarks>
public sealed class ActionGraph(string name, IEnumerable<GraphNode> nodes)
{
    private List<GraphNode> _nodes = [.. nodes];
    private bool _isRunning;
    private CancellationTokenSource? _cancellationTokenSource;

    /// <summary>Raised with the name of an output when an <see cref="OutputPortNode"/> calls it.</summary>
    public event Action<string>? OnCallOutput;

    public string Name { get; } = name;

    /// <summary>Names the run in log messages and flow names; <see cref="Name"/> unless it was set.</summary>
    public string GraphName { get; set; } = "";

    public IReadOnlyList<GraphNode> Nodes => _nodes;

    /// <summary>Resolves the variables, starts every flow and completes when the run ends.</summary>
    public async Task Execute(IContext? context, IExposedPropertyTable? resolver)
    {
        if (GraphName.Length == 0)
            GraphName = Name;
        if (_isRunning)
        {
            QzvDebug.LogError(LogCat.Graph, $"Graph {GraphName} is already running.");
            return;
        }

        _isRunning = true;
        _cancellationTokenSource = new CancellationTokenSource();
        CancellationToken token = _cancellationTokenSource.Token;
        SortNodes();
        foreach (GraphNode node in _nodes)
        {
            (node as IVariableResolveable)?.Resolve(resolver);
            (node as EntryPointActionNode)?.StartFlow(this, context, token);
        }

        try
        {
            await Frames.Until(() => !_isRunning, token);
        }
        catch (OperationCanceledException)
        {
            // Cancelling is one of the two regular ends of a run.
        }
    }

    public void Cancel()
    {
        using CancellationTokenSource? source = _cancellationTokenSource;
        _cancellationTokenSource = null;
        source?.Cancel();
        _isRunning = false;
    }

    public void FlowCompleted() => _isRunning = false;

    public void CallOutput(string outputName) => OnCallOutput?.Invoke(outputName);

    public ActionGraph Clone()
    {
        Dictionary<GraphNode, GraphNode> copies = GraphNode.CopyAll(_nodes);
        return new ActionGraph(Name, _nodes.Select(node => copies[node]));
    }

    /// <summary>Puts variables first, then sub-graphs, then the rest; within each group the larger Y first.</summary>
    public void SortNodes() => _nodes = [.. _nodes.OrderBy(GroupOf).ThenByDescending(static node => node.Position.Y)];

    private static int GroupOf(GraphNode node) => node switch
    {
        SubGraphActionNode => 1,
        IVariableResolveable => 0,
        _ => 2,
    };
}
