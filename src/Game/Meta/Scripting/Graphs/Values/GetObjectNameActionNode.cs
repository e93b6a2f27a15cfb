/*
 * Gives the name of the engine object wired to its input when the output is read. Only scene
 * objects, components and transforms have a case; another kind of object, none at all, or another
 * port name yields null.
 */
namespace Tilewind.Meta.Scripting.Graphs.Values;

public sealed class GetObjectNameActionNode : GraphNode
{
    public const string Obj = nameof(Obj);
    public const string Name = nameof(Name);

    public GetObjectNameActionNode()
    {
        AddInput(Obj);
        AddOutput(Name);
    }

    public override object? GetValue(string portName) => portName == Name ? NameOf(this.ReadInput<EngineObject>(Obj)) : null;

    private static string? NameOf(EngineObject? target) => target.OrNull() switch
    {
        SceneObject sceneObject => sceneObject.Name,
        Component component => component.Name,
        Transform transform => transform.Name,
        _ => null,
    };
}
