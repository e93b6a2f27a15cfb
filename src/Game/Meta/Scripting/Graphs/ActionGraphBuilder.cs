using System.Numerics;
using Tilewind.Meta.Scripting.Graphs.Control;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>Makes an <see cref="ActionGraph"/> of everything that is connected to its entry points.</summary>
/// <remarks>
/// A class marked <see cref="DataAssetAttribute"/> whose <c>Build</c> returns the graph makes it known by name:
/// <c>DataAssets.Get&lt;ActionGraph&gt;(name)</c>.
/// </remarks>
/// <example>
/// <code>
/// var graph = new ActionGraphBuilder("Blink");
/// graph.Entry()
///     .Then(new DelayActionNode { DelayTime = 1 })
///     .Then(new SetActiveActionNode { IsActive = false }.Reading(SetActiveActionNode.Target, lamp))
///     .Then(new ExitPointActionNode());
/// return graph.Build();
/// </code>
/// </example>
public sealed class ActionGraphBuilder(string name)
{
    private readonly List<GraphNode> _entries = [];

    /// <summary>Adds a flow. Flows start in the order in which they were added.</summary>
    public EntryPointActionNode Entry()
    {
        var entry = new EntryPointActionNode { Position = new Vector2(0, -_entries.Count) };
        _entries.Add(entry);
        return entry;
    }

    public ActionGraph Build()
    {
        List<GraphNode> nodes = [.. _entries];
        HashSet<GraphNode> known = [.. nodes];
        for (int i = 0; i < nodes.Count; i++)
        {
            foreach (NodePort connection in nodes[i].Ports.SelectMany(static port => port.Connections))
            {
                if (known.Add(connection.Node))
                    nodes.Add(connection.Node);
            }
        }

        return new ActionGraph(name, nodes);
    }
}
