using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Sets the sorting order of the canvas on the same object when it is enabled.</summary>
public sealed class CanvasLayer : QzvComponent
{
    [Authored]
    internal int layer = -100;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SceneObject.Get<UiCanvas>()?.Order = layer;
    }
}
