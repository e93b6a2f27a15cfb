using Engine.Loop;
using Engine.Scene;

namespace Engine.Input;

/// <summary>Finds the components that handle a kind of pointer event, and calls them.</summary>
internal static class UiCalls
{
    /// <summary>The object itself or the nearest one above it with a running component that listens.</summary>
    public static SceneObject? FindListener<T>(SceneObject? from)
        where T : class
    {
        for (Transform? place = from?.Transform; place is not null; place = place.Parent)
        {
            foreach (Component component in place.SceneObject.ComponentList)
            {
                if (component is T && component.Running)
                    return place.SceneObject;
            }
        }

        return null;
    }

    /// <summary>Calls every running handler on the object.</summary>
    public static void Send<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call)
        where T : class
    {
        if (!target.IsAlive())
            return;

        using (ObjectLists.Components.Rent(out List<Component> components))
        {
            components.AddRange(target.Components);
            foreach (Component component in components)
            {
                if (component is not T listener || !component.Running)
                    continue;

                try
                {
                    call(listener, e);
                }
                catch (Exception failure)
                {
                    EngineLog.Exception(failure, component);
                }
            }
        }
    }
}
