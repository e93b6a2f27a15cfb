using Engine.Loop;
using Engine.Ui;

namespace Engine.Scene;

/// <summary>A named node of the scene: a place, children in drawing order, and components.</summary>
public sealed partial class SceneObject : EngineObject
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

    /// <summary>The same for loops of the engine: going through a list itself takes no memory.</summary>
    internal List<Component> ComponentList => _components;

    /// <summary>The object's own switch; see <see cref="ActiveInHierarchy"/>.</summary>
    public bool ActiveSelf { get; private set; } = true;

    /// <summary>True while this object and everything above it is switched on and in the scene.</summary>
    public bool ActiveInHierarchy => _activeInHierarchy && !Destroyed;

    /// <summary>A template is a pattern for copies: nothing of it wakes.</summary>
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
    /// Takes effect at the end of the frame: until then the object is live and its parent's child count unchanged.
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
}
