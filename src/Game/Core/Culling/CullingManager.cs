/*
 * Keeps one set of registered components and one of those that Start has switched off. Start
 * disables the registered components that are active and enabled and records them; Stop enables
 * the recorded ones and empties that set.
 */
namespace Tilewind.Core.Culling;

/// <summary>Switches marked components off while one screen makes way for another.</summary>
public static class CullingManager
{
    private static readonly ProcessValue<HashSet<Component>> s_components =
        ProcessValue<HashSet<Component>>.MadeBy(static () => [], endsWithScene: true);

    private static readonly ProcessValue<HashSet<Component>> s_culledComponents =
        ProcessValue<HashSet<Component>>.MadeBy(static () => [], endsWithScene: true);

    public static void RegisterComponent(Component component) => s_components.Value.Add(component);

    public static void UnregisterComponent(Component component)
    {
        s_components.Value.Remove(component);
        s_culledComponents.Value.Remove(component);
    }

    public static void Start()
    {
        foreach (Component component in s_components.Value)
        {
            // Components that are already off are not recorded, so Stop will not switch them on. A
            // second Start before Stop skips the culled ones, which remain recorded from the
            // first.
            if (!component.ActiveAndEnabled)
                continue;

            s_culledComponents.Value.Add(component);
            component.Enabled = false;
        }
    }

    /// <summary>Switches on what the last start switched off.</summary>
    public static void Stop()
    {
        foreach (Component component in s_culledComponents.Value)
            component.Enabled = true;

        s_culledComponents.Value.Clear();
    }
}
