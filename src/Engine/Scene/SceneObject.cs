using Engine.Loop;
using Engine.Ui;

namespace Engine.Scene;

/// <summary>A named node of the scene, with a transform, children in drawing order, and components.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> _components = [];
    private bool _activeInHierarchy;

    public SceneObject(string name, Transform? parent = null, bool ui = false)
        : this(name, parent, ui || parent is UiRect, isTemplate: false)
    {
    }

    internal SceneObject(string name, Transform? parent, bool ui, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
        Transform = ui ? new UiRect(this) : new Transform(this);
        Transform.Place(parent);
        RefreshActivity();
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Transform Transform { get; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The components as a list, which the engine's loops enumerate without allocating.</summary>
    internal List<Component> ComponentList => _components;

    /// <summary>The object's own switch; see <see cref="ActiveInHierarchy"/>.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True while this object and everything above it is switched on and in the scene.</summary>
    public bool ActiveInHierarchy => _activeInHierarchy && !Destroyed;

    /// <summary>True for a template, which only serves for copying: none of its hooks run.</summary>
    public bool IsTemplate { get; internal set; }

    /// <summary>A marked root object stays when the scene changes.</summary>
    public bool KeepAcrossScenes { get; set; }

    /// <summary>Adds a component; <paramref name="setUp"/> runs before its first hook.</summary>
    public T Add<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var component = new T();
        Attach(component);
        setUp?.Invoke(component);
        Wake(component);
        return component;
    }

    /// <summary>Adds a component of a type that is only known at run time.</summary>
    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        Wake(component);
        return component;
    }

    public void SetActive(bool active)
    {
        if (Destroyed || ActiveSelf == active)
            return;

        ActiveSelf = active;
        MatchActivity();
    }

    /// <summary>
    /// Destroys the object and everything below it at the end of the frame in which the delay is over. It is live until then.
    /// </summary>
    public void Destroy(float delaySeconds = 0) => GameLoop.Current.DestroyLater(this, delaySeconds);

    /// <summary>Destroys the object and everything below it at once.</summary>
    public void DestroyNow()
    {
        if (Destroyed)
            return;

        using (ObjectLists.Components.Rent(out List<Component> components))
        {
            CollectComponents(components);
            foreach (Component component in components)
                component.Kill();
        }

        MarkDestroyed();
        Transform.Detach();
    }

    internal void Attach(Component component)
    {
        component.SceneObject = this;
        _components.Add(component);
    }

    internal void Drop(Component component) => _components.Remove(component);

    /// <summary>
    /// Runs the hooks that a change of the tree or of a switch calls for: all creation hooks, then the enabled ones.
    /// </summary>
    internal void MatchActivity()
    {
        RefreshActivity();
        using (ObjectLists.Components.Rent(out List<Component> components))
        {
            CollectComponents(components);
            if (ActiveInHierarchy)
            {
                foreach (Component component in components)
                    component.EnsureCreated();
            }

            foreach (Component component in components)
                component.MatchActivity();
        }
    }

    private void Wake(Component component)
    {
        if (!ActiveInHierarchy)
            return;

        component.EnsureCreated();
        component.MatchActivity();
    }

    private void RefreshActivity()
    {
        bool above = Transform.Parent is not { } parent || parent.SceneObject._activeInHierarchy;
        bool active = ActiveSelf && !IsTemplate && above;
        if (active == _activeInHierarchy)
            return;

        _activeInHierarchy = active;
        foreach (Transform child in Transform.ChildList)
            child.SceneObject.RefreshActivity();
    }

    private void MarkDestroyed()
    {
        Destroyed = true;
        Transform.Destroyed = true;
        foreach (Transform child in Transform.ChildList)
            child.SceneObject.MarkDestroyed();
    }

    private void CollectComponents(List<Component> into)
    {
        into.AddRange(_components);
        foreach (Transform child in Transform.ChildList)
            child.SceneObject.CollectComponents(into);
    }

    /// <summary>Puts an object that was built outside the scene under its parent, and then runs its hooks.</summary>
    internal void EnterScene(Transform? parent)
    {
        IsTemplate = false;
        Transform.Place(parent);
        MatchActivity();
    }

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

    /// <summary>Returns all components of this type on the object and its descendants, in drawing order.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        CollectInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Like <see cref="GetAllInChildren{T}"/>, but fills the caller's list.</summary>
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
