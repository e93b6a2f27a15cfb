namespace Tilewind.Meta.Scripting.Graphs;

/// <summary>The objects of a scene by the names under which a graph's variables ask for them.</summary>
public interface IExposedPropertyTable
{
    EngineObject? GetReferenceValue(string id, out bool valid);

    void SetReferenceValue(string id, EngineObject? value);

    void ClearReferenceValue(string id);
}
