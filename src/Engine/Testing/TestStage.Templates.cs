using Engine.Scene;
using Engine.Templating;

namespace Engine.Testing;

public sealed partial class TestStage
{
    /// <summary>Puts a copy of the template on the canvas and gives back its presenter.</summary>
    public T Show<T>(string template)
        where T : class
    {
        SceneObject pattern = Templates.Get(template) ?? throw new ArgumentException($"Nobody builds a template '{template}'");
        return Templates.Copy(pattern, Canvas.Transform).GetInChildren<T>(includeInactive: true)
            ?? throw new ArgumentException($"Template '{template}' has no {typeof(T).Name}");
    }

    /// <summary>The component on a new object with every authored field filled, as a template of its own would do.</summary>
    public T Wired<T>(Action<T>? setUp = null)
        where T : Component, new()
    {
        var holder = new SceneObject(typeof(T).Name, Canvas.Transform);
        holder.SetActive(false);
        T component = holder.Add(setUp);
        Templates.Wire(component);
        holder.SetActive(true);
        return component;
    }
}
