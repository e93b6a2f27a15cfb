using System.Numerics;

namespace Tilewind.Core.Extensions;

/// <summary>Sizes, children and paths of scene objects. Destroyed children go at the end of the frame.</summary>
public static class TransformExtensions
{
    /// <summary>Sets the scale so that the object has this size in the world.</summary>
    public static void SetGlobalScale(this Transform transform, Vector3 scale)
    {
        transform.LocalScale = Vector3.One;
        Vector3 world = transform.WorldScale;
        transform.LocalScale = new Vector3(Divide(scale.X, world.X), Divide(scale.Y, world.Y), Divide(scale.Z, world.Z));
    }

    public static void SetActiveChilden(this Transform transform, bool active)
    {
        for (int i = transform.Children.Count - 1; i >= 0; i--)
            transform.Children[i].SceneObject.SetActive(active);
    }

    /// <summary>Destroys the children whose own switch is on.</summary>
    public static void RemoveAllActiveChilden(this Transform transform)
    {
        for (int i = transform.Children.Count - 1; i >= 0; i--)
        {
            if (transform.Children[i].SceneObject.ActiveSelf)
                transform.Children[i].SceneObject.Destroy();
        }
    }

    /// <summary>Removes all active children, whatever their components.</summary>
    public static void RemoveAllActiveChilden<T>(this Transform transform) => transform.RemoveAllActiveChilden();

    public static void RemoveAllChildren(this Transform transform)
    {
        for (int i = transform.Children.Count - 1; i >= 0; i--)
            transform.Children[i].SceneObject.Destroy();
    }

    public static void DestroyChildren(this Transform transform)
    {
        foreach (Transform child in transform.Children)
            child.SceneObject.Destroy();
    }

    /// <summary>Returns this component of each direct child that has one.</summary>
    public static IEnumerable<T> GetComponentsInFirstGenerationChildren<T>(this Transform transform)
        where T : class
    {
        for (int i = 0; i < transform.Children.Count; i++)
        {
            if (transform.Children[i].SceneObject.Get<T>() is { } component)
                yield return component;
        }
    }

    /// <summary>The transform itself and everything below it, parents before their children.</summary>
    public static IEnumerable<Transform> GetChildrenRecursevely(this Transform transform) =>
        transform.SceneObject.Hierarchy().Select(static part => part.Transform);

    /// <summary>Returns the descendants whose object has a component of this type.</summary>
    public static IEnumerable<Transform> GetDescendantsWithComponent(this Transform transform, Type componentType) =>
        transform.GetChildrenRecursevely().Where(part => part.SceneObject.Components.Any(componentType.IsInstanceOfType));

    /// <summary>Returns the path from the root, such as "/Canvas/Panel/Button".</summary>
    public static string GetTransformPath(this Transform transform) =>
        (transform.Parent is { } parent ? parent.GetTransformPath() : "") + "/" + transform.Name;

    // Below a parent of scale 0 nothing is visible, so any scale will do.
    private static float Divide(float wanted, float by) => by == 0 ? 0 : wanted / by;
}
