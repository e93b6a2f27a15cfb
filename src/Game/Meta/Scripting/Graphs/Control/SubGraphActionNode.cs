using Tilewind.App.Logging;
using Tilewind.Meta.Scripting.Graphs.Variables;

namespace Tilewind.Meta.Scripting.Graphs.Control;

/// <summary>Runs another graph as one step.</summary>
/// <remarks>Inputs set that graph's variables of the same names; its <see cref="OutputPortNode"/>s start the outputs.</remarks>
public sealed class SubGraphActionNode : FlowInActionNode, IVariableResolveable
{
    private ActionGraph? _runningGraph;

    [Authored]
    public ActionGraph? Graph { get; set; }

    /// <summary>Names the run in log messages instead of the graph's own name.</summary>
    [Authored]
    public string GraphName { get; set; } = "";

    /// <summary>The node's own copy of <see cref="Graph"/>, kept for all its runs.</summary>
    public ActionGraph? RunningGraph => Graph is null ? null : _runningGraph ??= Graph.Clone();

    public SubGraphActionNode WithInput(string variableName)
    {
        AddInput(variableName);
        return this;
    }

    public SubGraphActionNode WithOutput(string outputName)
    {
        AddOutput(outputName);
        return this;
    }

    public void Resolve(IExposedPropertyTable? resolver)
    {
        // The graph inside gets the scene's objects through the inputs.
    }

    protected override async Task ExecuteInternal(ActionGraphContext graphContext, CancellationToken cancellationToken)
    {
        if (RunningGraph is not { } graph)
        {
            QzvDebug.LogError(LogCat.Graph, "Graph is null with NOT cancelled token, when starting flow");
            return;
        }

        graph.SortNodes();
        PassValuesTo(graph);
        graph.GraphName = $"sub_{(GraphName.Length > 0 ? GraphName : graph.Name)}_{graphContext.EntryNode.FlowName}";
        graph.OnCallOutput += StartOutput;
        try
        {
            await graph.Execute(graphContext.Context, resolver: null);
        }
        finally
        {
            graph.OnCallOutput -= StartOutput;
        }

        void StartOutput(string outputName) => ExecuteFlowOutPort(outputName, graphContext, cancellationToken);
    }

    protected override void OnCanceled() => RunningGraph?.Cancel();

    private void PassValuesTo(ActionGraph graph)
    {
        foreach (VariableActionNode variable in graph.Nodes.OfType<VariableActionNode>())
        {
            if (variable.VariableName.Length == 0)
                QzvDebug.LogError(LogCat.Graph, $"VariableName is empty in {nameof(SubGraphActionNode)}");
            else if (FindInput(variable.VariableName) is { } port)
                variable.SetVariable(port.GetInputValue());
        }
    }
}
