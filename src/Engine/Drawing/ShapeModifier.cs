using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Changes the triangles of the drawables on its object after they are built: slants, waves, mirrors.</summary>
public abstract class ShapeModifier : Component
{
    /// <summary>Changes the corners in place, in the object's own space.</summary>
    protected internal abstract void Modify(DrawShape shape);

    protected override void OnEnabled() => Changed();

    protected override void OnDisabled() => Changed();

    /// <summary>Rebuilds the modified shapes; call it when a setting of the modifier changes.</summary>
    protected void Changed()
    {
        foreach (Component component in SceneObject.ComponentList)
            (component as Drawable)?.ShapeChanged();
    }
}
