namespace Tilewind.Core.Components;

/// <summary>Makes objects from templates.</summary>
public static class ObjectUtils
{
    /// <summary>Copies the template and then moves the copy below the parent.</summary>
    public static SceneObject Instantiate(SceneObject template, Transform parent, bool worldPositionStays)
    {
        SceneObject copy = Templates.Copy(template);
        copy.Transform.SetParent(parent, worldPositionStays);
        return copy;
    }

    /// <summary>Copies a template and returns the copy's component, or null if it has none of that type.</summary>
    public static T? Instantiate<T>(SceneObject template, Transform parent, bool worldPositionStays)
        where T : class =>
        Instantiate(template, parent, worldPositionStays).Get<T>();
}
