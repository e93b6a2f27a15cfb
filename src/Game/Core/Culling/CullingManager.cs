namespace Tilewind.Core.Culling;

/// <summary>Switches marked components off while one screen makes way for another.</summary>
public static class CullingManager
{
    private static readonly ProcessValue<HashSet<Component>> _components =
        ProcessValue<HashSet<Component>>.MadeBy(static () => [], endsWithScene: true);

    private static readonly ProcessValue<HashSet<Component>> _culledComponents =
        ProcessValue<HashSet<Component>>.MadeBy(static () => [], endsWithScene: true);

    public static void RegisterComponent(Component component) => _components.Value.Add(component);

    public static void UnregisterComponent(Component component)
    {
        _components.Value.Remove(component);
        _culledComponents.Value.Remove(component);
    }

    public static void Start()
    {
        foreach (Component component in _components.Value)
        {
            if (!component.ActiveAndEnabled)
                continue;

            _culledComponents.Value.Add(component);
            component.Enabled = false;
        }
    }

    /// <summary>Switches on what the last start switched off.</summary>
    public static void Stop()
    {
        foreach (Component component in _culledComponents.Value)
            component.Enabled = true;

        _culledComponents.Value.Clear();
    }
}
