using Tilewind.Meta.Scripting.Graphs.Variables;

namespace Tilewind.Meta.Scripting.Graphs;

public static class NodeExtensions
{
    /// <summary>Returns the value connected to an input, or <paramref name="defaultValue"/> when nothing is connected.</summary>
    /// <remarks>A connected value that is no <typeparamref name="T"/> reads as the empty value of that type.</remarks>
    public static T? ReadInput<T>(this GraphNode node, string portName, T? defaultValue = default)
    {
        if (node.FindInput(portName) is not { IsConnected: true } port)
            return defaultValue;

        return port.GetInputValue() is T value ? value : default;
    }

    /// <summary>
    /// Copies a node together with everything reachable from one of its outputs. Variables are shared, not copied.
    /// </summary>
    public static T CloneOutputGraph<T>(this T sourceNode, string outputPort)
        where T : GraphNode
    {
        HashSet<GraphNode> collected = [sourceNode];
        foreach (NodePort connection in sourceNode.GetPort(outputPort).Connections)
            CollectConnectedNodes(connection.Node, collected);
        return (T)GraphNode.CopyAll(collected)[sourceNode];
    }

    private static void CollectConnectedNodes(GraphNode node, HashSet<GraphNode> collected)
    {
        if (node is VariableActionNode || !collected.Add(node))
            return;

        foreach (NodePort connection in node.Ports.SelectMany(static port => port.Connections))
            CollectConnectedNodes(connection.Node, collected);
    }
}
