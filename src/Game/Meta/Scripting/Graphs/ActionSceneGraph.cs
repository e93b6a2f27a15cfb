using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>
/// Runs its own copy of a graph while it is enabled, and holds the scene objects that the graph's variables name.
/// </summary>
public sealed class ActionSceneGraph : Component, IExposedPropertyTable
{
    [Authored]
    private SerializedDictionary<string, EngineObject?> _exposedProperties = new();

    /// <summary>Names the run in log messages instead of the graph's own name.</summary>
    [Authored]
    internal string _graphName = "";

    private ActionSceneGraphContext? _graphContext;
    private ActionGraph? _runningGraph;

    [Authored]
    public ActionGraph? Graph { get; set; }

    public EngineObject? GetReferenceValue(string id, out bool valid)
    {
        valid = _exposedProperties.Dictionary.TryGetValue(id, out EngineObject? value);
        return value;
    }

    public void SetReferenceValue(string id, EngineObject? value)
    {
        _exposedProperties.Dictionary[id] = value;
        _exposedProperties.Save();
    }

    public void ClearReferenceValue(string id)
    {
        _exposedProperties.Dictionary.Remove(id);
        _exposedProperties.Save();
    }

    protected override void OnCreated()
    {
        _graphContext = SceneObject.GetOrAdd<ActionSceneGraphContext>();
        _runningGraph = Graph?.Clone();
        if (_runningGraph is null)
            QzvDebug.LogError(LogCat.Graph, "Graph is null");
        else
            _runningGraph.GraphName = _graphName;
    }

    protected override void OnEnabled() => _runningGraph?.Execute(_graphContext?.Context, this).ForgetLogged(LogCat.Graph);

    protected override void OnDisabled() => _runningGraph?.Cancel();
}
