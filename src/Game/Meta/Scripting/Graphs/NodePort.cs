namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>A named input or output of a node. Its connections keep the order in which they were made.</summary>
public sealed class NodePort(GraphNode node, string name, PortDirection direction, ConnectionKind kind)
{
    private readonly List<NodePort> _connections = [];

    public GraphNode Node { get; } = node;

    public string Name { get; } = name;

    public PortDirection Direction { get; } = direction;

    public ConnectionKind Kind { get; } = kind;

    public IReadOnlyList<NodePort> Connections => _connections;

    public bool IsConnected => _connections.Count > 0;

    /// <summary>Connects an output with an input. Connecting them again changes nothing.</summary>
    /// <exception cref="ArgumentException">Both ports have the same direction.</exception>
    public void Connect(NodePort other)
    {
        if (other.Direction == Direction)
            throw new ArgumentException($"Cannot connect {this} with {other}: both are {Direction} ports", nameof(other));
        if (_connections.Contains(other))
            return;

        MakeRoom();
        other.MakeRoom();
        _connections.Add(other);
        other._connections.Add(this);
    }

    /// <summary>Asks the first connected node for its value; null when the port is not connected.</summary>
    public object? GetInputValue() => IsConnected ? _connections[0].GetOutputValue() : null;

    public object? GetOutputValue() => Node.GetValue(Name);

    public override string ToString() => $"{Node.GetType().Name}.{Name}";

    /// <summary>Takes the connections of the port this one was copied from, leading to copies where there are any.</summary>
    internal void CopyConnections(NodePort source, IReadOnlyDictionary<GraphNode, GraphNode> copies)
    {
        foreach (NodePort other in source._connections)
            _connections.Add(copies.TryGetValue(other.Node, out GraphNode? copy) ? copy.GetPort(other.Name) : other);
    }

    private void MakeRoom()
    {
        if (Kind != ConnectionKind.Override)
            return;

        foreach (NodePort other in _connections)
            other._connections.Remove(this);
        _connections.Clear();
    }
}
