namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Describes one object of a task: which it is, which clips it plays, and its place among the others.</summary>
public sealed class TaskAppearanceActionNode : GraphNode
{
    public const string SceneObject = nameof(SceneObject);
    public const string Object = nameof(Object);
    public const string Animations = nameof(Animations);

    public TaskAppearanceActionNode()
    {
        AddInput(SceneObject);
        AddOutput(Object);
        AddOutput(Animations);
        AddOutput(nameof(Order));
    }

    [Authored]
    public List<string> SkeletonAnimations { get; set; } = [];

    [Authored]
    public float Order { get; set; }

    public override object? GetValue(string portName) => portName switch
    {
        Object => this.ReadInput<SceneObject>(SceneObject),
        Animations => SkeletonAnimations,
        nameof(Order) => Order,
        _ => null,
    };
}
