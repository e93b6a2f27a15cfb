namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>An object of a <see cref="SceneObjectSetActiveSwitcher{T}"/> and the flags under which it is shown.</summary>
[AuthoredRecord]
public sealed class SceneObjectWithState
{
    [Authored]
    internal int stateValue;

    [Authored]
    internal SceneObject? sceneObject;
}
