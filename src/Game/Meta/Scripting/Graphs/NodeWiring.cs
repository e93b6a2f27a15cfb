using Tilewind.Meta.Scripting.Graphs.Variables;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>Connects nodes for an <see cref="ActionGraphBuilder"/>.</summary>
public static class NodeWiring
{
    /// <summary>Starts <paramref name="next"/> when the node has finished, and returns it.</summary>
    public static T Then<T>(this FlowOutActionNode node, T next)
        where T : FlowInActionNode =>
        node.On(FlowOutActionNode.FlowOut, next);

    /// <summary>Starts <paramref name="next"/> when control leaves the node through that output, and returns it.</summary>
    public static T On<T>(this FlowOutActionNode node, string output, T next)
        where T : FlowInActionNode
    {
        node.GetPort(output).Connect(next.GetPort(FlowInActionNode.FlowIn));
        return next;
    }

    /// <summary>Feeds an input of the node from an output of <paramref name="source"/>, and returns the node.</summary>
    public static T Reading<T>(this T node, string input, GraphNode source, string output = VariableActionNode.Value)
        where T : GraphNode
    {
        node.GetPort(input).Connect(source.GetPort(output));
        return node;
    }
}
