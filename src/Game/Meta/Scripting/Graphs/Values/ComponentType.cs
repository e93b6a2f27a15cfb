namespace Tilewind.Meta.Scripting.Graphs.Values;

/// <summary>The components that a graph may look up.</summary>
public enum ComponentType
{
    UiSkeleton = 0,
    SceneIntroMarker = 1,
    Animator = 2,
    RectMask = 3,
}
