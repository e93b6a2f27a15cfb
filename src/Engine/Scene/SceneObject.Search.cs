namespace Engine.Scene;

public sealed partial class SceneObject
{
    /// <summary>The first living component of that type or interface on this object.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (Component component in _components)
        {
            if (component is T found && !component.Destroyed)
                return found;
        }

        return null;
    }

    public bool TryGet<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? found)
        where T : class
    {
        found = Get<T>();
        return found is not null;
    }

    public T GetOrAdd<T>()
        where T : Component, new() =>
        Get<T>() ?? Add<T>();

    /// <summary>The first such component on this object or below it, in drawing order.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return null;

        if (Get<T>() is { } own)
            return own;

        foreach (Transform child in Transform.ChildList)
        {
            if (child.SceneObject.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All such components on this object and below it, in drawing order.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>As <see cref="GetAllInChildren{T}"/>, into a list of the caller's.</summary>
    public void CollectInChildren<T>(List<T> into, bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !ActiveInHierarchy)
            return;

        foreach (Component component in _components)
        {
            if (component is T found && !component.Destroyed)
                into.Add(found);
        }

        foreach (Transform child in Transform.ChildList)
            child.SceneObject.CollectInChildren(into, includeInactive);
    }

    /// <summary>The first such component on this object or above it.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (Transform? place = Transform; place is not null; place = place.Parent)
        {
            if (place.SceneObject.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>This object first, then everything below it in drawing order. Not for hot paths.</summary>
    public IEnumerable<SceneObject> Hierarchy()
    {
        yield return this;
        foreach (Transform child in Transform.Children.ToArray())
        {
            foreach (SceneObject below in child.SceneObject.Hierarchy())
                yield return below;
        }
    }
}
