/*
 * Chooses the UiCanvas of its scene object as the component to cull.
 */
namespace Tilewind.Core.Culling;

public sealed class CanvasCulling : ComponentCulling
{
    protected override Component? GetComponentToCull() => SceneObject.Get<UiCanvas>();
}
