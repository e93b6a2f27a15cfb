using System.Numerics;
using System.Reflection;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>A node of an <see cref="ActionGraph"/>. It declares its ports in its constructor.</summary>
/// <remarks>A copy takes the public <see cref="AuthoredAttribute"/> properties; all other state is reset.</remarks>
public abstract class GraphNode
{
    private readonly List<NodePort> _ports = [];

    /// <summary>Decides the order in which flows start: the larger Y first.</summary>
    [Authored]
    public Vector2 Position { get; set; }

    public IReadOnlyList<NodePort> Ports => _ports;

    /// <summary>Returns the value of an output port at this moment, or null for a port without one.</summary>
    public virtual object? GetValue(string portName) => null;

    public NodePort? FindInput(string name) => FindPort(name, PortDirection.Input);

    public NodePort? FindOutput(string name) => FindPort(name, PortDirection.Output);

    /// <exception cref="ArgumentException">The node has no port of that name.</exception>
    public NodePort GetPort(string name) =>
        FindInput(name) ?? FindOutput(name) ?? throw new ArgumentException($"{GetType().Name} has no port '{name}'");

    /// <summary>Copies the nodes. Connections among them lead to the copies; those to other nodes stay as they are.</summary>
    internal static Dictionary<GraphNode, GraphNode> CopyAll(IEnumerable<GraphNode> nodes)
    {
        Dictionary<GraphNode, GraphNode> copies = nodes.ToDictionary(static node => node, static node => node.Copy());
        foreach ((GraphNode source, GraphNode copy) in copies)
        {
            foreach (NodePort port in source._ports)
                copy.GetPort(port.Name).CopyConnections(port, copies);
        }

        return copies;
    }

    protected void AddInput(string name, ConnectionKind kind = ConnectionKind.Override) =>
        _ports.Add(new NodePort(this, name, PortDirection.Input, kind));

    protected void AddOutput(string name) => _ports.Add(new NodePort(this, name, PortDirection.Output, ConnectionKind.Multiple));

    private NodePort? FindPort(string name, PortDirection direction) =>
        _ports.Find(port => port.Name == name && port.Direction == direction);

    private GraphNode Copy()
    {
        var copy = (GraphNode)Activator.CreateInstance(GetType())!;
        foreach (PropertyInfo property in GetType().GetProperties())
        {
            if (property.IsDefined(typeof(AuthoredAttribute)))
                property.SetValue(copy, property.GetValue(this));
        }

        // Ports beyond the constructor's were added to this very node, as those of a sub-graph node are.
        foreach (NodePort port in _ports.Skip(copy._ports.Count))
            copy._ports.Add(new NodePort(copy, port.Name, port.Direction, port.Kind));
        return copy;
    }
}
