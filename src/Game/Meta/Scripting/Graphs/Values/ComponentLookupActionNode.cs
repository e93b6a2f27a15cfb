using Engine.Clips;
using Tilewind.Meta.Scripting.Scenes;

namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>Searches a scene object and its descendants for components of one type.</summary>
public abstract class ComponentLookupActionNode : GraphNode
{
    public const string Target = nameof(Target);

    protected ComponentLookupActionNode() => AddInput(Target);

    [Authored]
    public ComponentType Type { get; set; }

    [Authored]
    public bool IncludeInactive { get; set; }

    /// <summary>Returns the components in drawing order, or null when there is no target.</summary>
    protected IEnumerable<Component>? FindComponents() =>
        this.ReadInput<SceneObject>(Target).OrNull()?.GetAllInChildren<Component>(IncludeInactive).Where(IsWanted);

    private bool IsWanted(Component component) => Type switch
    {
        ComponentType.UiSkeleton => component is SkeletonView,
        ComponentType.SceneIntroMarker => component is SceneIntroMarker,
        ComponentType.Animator => component is Animator,
        ComponentType.RectMask => component is UiClip,
        _ => false,
    };
}
