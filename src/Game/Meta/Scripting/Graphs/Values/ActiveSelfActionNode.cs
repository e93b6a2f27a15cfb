namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Tells whether a scene object is switched on itself, whatever its parents are.</summary>
public sealed class ActiveSelfActionNode : GraphNode
{
    public const string Obj = nameof(Obj);
    public const string Output = nameof(Output);

    public ActiveSelfActionNode()
    {
        AddInput(Obj);
        AddOutput(Output);
    }

    public override object? GetValue(string portName) =>
        portName == Output ? this.ReadInput<SceneObject>(Obj).OrNull() is { ActiveSelf: true } : null;
}
