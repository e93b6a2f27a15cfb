/*
 * Chooses the ViewCamera of its scene object as the component to cull.
 */
namespace Tilewind.Core.Culling;

public sealed class CameraCulling : ComponentCulling
{
    protected override Component? GetComponentToCull() => SceneObject.Get<ViewCamera>();
}
