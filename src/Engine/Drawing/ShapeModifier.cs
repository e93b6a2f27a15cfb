using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Changes the triangles of the drawables on its object after they are built: slants, waves, mirrors.</summary>
public abstract class ShapeModifier : Component
{
    /// <summary>Changes the corners in place, in the object's own space.</summary>
    protected internal abstract void Modify(DrawShape shape);

    protected override void OnEnabled() => Changed();

    protected override void OnDisabled() => Changed();

    /// <summary>Call it when the shapes would be changed in another way.</summary>
    protected void Changed()
    {
        foreach (Component component in SceneObject.ComponentList)
            (component as Drawable)?.ShapeChanged();
    }
}
