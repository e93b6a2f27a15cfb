using Engine.Loop;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Templating;

/// <summary>Makes copies of parts of the scene, one at a time.</summary>
internal sealed class SceneCopier
{
    /// <summary>The maps of a large screen are worth keeping. More than one is there only if copying led to copying.</summary>
    private static readonly ProcessValue<Stack<SceneCopier>> s_free =
        ProcessValue<Stack<SceneCopier>>.MadeBy(static () => new Stack<SceneCopier>());

    private readonly CopyMap _map = new();

    /// <summary>Copies the object and returns the copy of <paramref name="wanted"/>, which is a part of it.</summary>
    public static T Copy<T>(SceneObject source, T wanted, Transform? parent, bool active)
        where T : EngineObject
    {
        Stack<SceneCopier> free = s_free.Value;
        if (!free.TryPop(out SceneCopier? copier))
            copier = new SceneCopier();

        SceneObject copy;
        T found;
        try
        {
            copy = copier.CopyTree(source, null);
            copier._map.FillComponents();
            found = (T)copier._map.Follow(wanted)!;
        }
        finally
        {
            copier._map.Clear();
            free.Push(copier);
        }

        copy.SetActive(active);
        copy.EnterScene(parent);
        return found;
    }

    private SceneObject CopyTree(SceneObject source, Transform? parent)
    {
        // The root is not part of the scene yet, so that no component wakes before the copy is complete.
        var copy = new SceneObject(source.Name, parent, source.Transform is UiRect, isTemplate: parent is null);
        copy.Tag = source.Tag;
        copy.Transform.TakePlaceOf(source.Transform);
        _map.Add(source, copy);
        _map.Add(source.Transform, copy.Transform);

        for (int i = 0; i < source.Components.Count; i++)
            CopyComponent(source.Components[i], copy);

        IReadOnlyList<Transform> children = source.Transform.Children;
        for (int i = 0; i < children.Count; i++)
        {
            SceneObject child = children[i].SceneObject;
            if (!child.Destroyed)
                CopyTree(child, copy.Transform).SetActive(child.ActiveSelf);
        }

        return copy;
    }

    private void CopyComponent(Component source, SceneObject owner)
    {
        if (source.Destroyed)
            return;

        var copy = (Component)CopyPlan.Of(source.GetType()).Create();
        copy.Enabled = source.Enabled;
        owner.Attach(copy);
        _map.AddComponent(source, copy);
    }
}
