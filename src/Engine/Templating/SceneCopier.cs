using Engine.Scene;
using Engine.Ui;

namespace Engine.Templating;

/// <summary>Makes one copy of a part of the scene.</summary>
internal sealed class SceneCopier
{
    private readonly CopyMap _map = new();

    public SceneObject Copy(SceneObject source, Transform? parent, bool active)
    {
        SceneObject copy = CopyTree(source, null);
        _map.FillComponents();
        copy.SetActive(active);
        copy.EnterScene(parent);
        return copy;
    }

    public T CopyOf<T>(T source)
        where T : Component =>
        (T)_map.Follow(source)!;

    private SceneObject CopyTree(SceneObject source, Transform? parent)
    {
        // Nothing may wake before the whole copy stands: its root is no part of the scene yet.
        var copy = new SceneObject(source.Name, parent, source.Transform is UiRect, isTemplate: parent is null) { Tag = source.Tag };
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
