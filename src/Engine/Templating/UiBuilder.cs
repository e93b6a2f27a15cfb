using System.Numerics;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Templating;

/// <summary>
/// Makes the objects of a template. Nothing of it is in the scene, so no hook runs before the template is copied. The game adds
/// its own look with extension methods, so the short names are left to it.
/// </summary>
public sealed partial class UiBuilder
{
    /// <summary>The template's own object, filling whatever it is copied into unless it has a size.</summary>
    public SceneObject Root(string name = "Root", Vector2? size = null)
    {
        var root = new SceneObject(name, parent: null, ui: true, isTemplate: true);
        Place((UiRect)root.Transform, size, at: null);
        return root;
    }

    /// <summary>The own object of a template that belongs into the world instead of the interface.</summary>
    public SceneObject WorldRoot(string name = "Root") => new(name, parent: null, ui: false, isTemplate: true);

    /// <summary>A part of the given size around a point relative to its parent's centre, or filling the parent.</summary>
    public SceneObject Object(SceneObject parent, string name, Vector2? size = null, Vector2? at = null)
    {
        var part = new SceneObject(name, parent.Transform);
        if (part.Transform is UiRect rect)
            Place(rect, size, at);
        else if (at is { } point)
            part.Transform.LocalPosition = new Vector3(point, 0);

        return part;
    }

    private static void Place(UiRect rect, Vector2? size, Vector2? at)
    {
        if (size is { } given)
            rect.SizeDelta = given;
        else
            rect.Fill();

        rect.AnchoredPosition = at ?? rect.AnchoredPosition;
    }
}
