using System.Numerics;

namespace Tilewind.Core.Extensions;

/// <summary>Switches, searches and copies of scene objects.</summary>
public static class SceneObjectExtensions
{
    public static void SelfDestroy(this SceneObject sceneObject) => sceneObject.Destroy();

    /// <summary>Activates or deactivates the objects, skipping missing ones.</summary>
    public static void Enable(this SceneObject?[]? sceneObjects, bool enable)
    {
        foreach (SceneObject? sceneObject in sceneObjects ?? [])
            sceneObject.SetActiveSafe(enable);
    }

    public static void SetActiveSafe(this SceneObject? sceneObject, bool active) => sceneObject.OrNull()?.SetActive(active);

    /// <summary>Switches the component's whole object.</summary>
    public static void SetActiveSafe(this Component? component, bool active) => component.OrNull()?.SceneObject.SetActive(active);

    /// <summary>Returns the components of this type on the object and its descendants, including inactive ones.</summary>
    public static List<T> GetComponentsInHierarchy<T>(this SceneObject root)
        where T : class =>
        root.GetAllInChildren<T>(includeInactive: true);

    public static void GetComponentsInHierarchy<T>(this SceneObject root, List<T> components)
        where T : class =>
        root.CollectInChildren(components, includeInactive: true);

    /// <summary>Finds the components of a type that is only known at run time.</summary>
    public static List<Component> ComponentsOfType(this SceneObject root, Type type)
    {
        List<Component> components = [];
        root.AllComponentsOfType(components, type);
        return components;
    }

    public static void AllComponentsOfType(this SceneObject root, List<Component> components, Type type)
    {
        components.AddRange(root.Components.Where(type.IsInstanceOfType));
        foreach (Transform child in root.Transform.Children)
            child.SceneObject.AllComponentsOfType(components, type);
    }

    public static T GetOrAddComponent<T>(this Component component)
        where T : Component, new() =>
        component.SceneObject.GetOrAdd<T>();

    public static T GetOrAddComponent<T>(this SceneObject sceneObject)
        where T : Component, new() =>
        sceneObject.GetOrAdd<T>();

    /// <summary>Copies a template to a place of the world and gives the copy's component, if it has one of that type.</summary>
    public static T? InstantiateGetComponent<T>(this SceneObject _, SceneObject template, Vector3 position, Quaternion rotation)
        where T : class
    {
        SceneObject copy = Templates.Copy(template, active: false);
        copy.Transform.Position = position;
        copy.Transform.Rotation = rotation;
        copy.SetActive(true);
        return copy.Get<T>();
    }

    /// <summary>Every object of the scene, also those that are switched off, parents before their children.</summary>
    public static List<SceneObject> FindAllSceneObjects() =>
        [.. GameLoop.Current.Roots.SelectMany(static root => root.SceneObject.Hierarchy())];

    /// <summary>Fits the font size to the rectangle once; later texts keep that size.</summary>
    public static void ResizeFont(this UiText text)
    {
        if (text.SizesItself)
            return;

        text.SizesItself = true;
        float fitted = text.ShownSize;
        text.SizesItself = false;
        text.FontSize = fitted;
    }

    public static void SetTextAndResizeFont(this UiText text, string value)
    {
        if (text.Text == value)
            return;

        text.Text = value;
        text.ResizeFont();
    }
}
