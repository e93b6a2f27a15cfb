using System.Numerics;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>The part of a scene that one task restores. Its pictures and figures are children of the two holders.</summary>
/// <param name="Worn">Shown before the task; it may stay empty.</param>
/// <param name="Restored">Shown after the task. It appears under stars, or with a <c>Touchable</c> in a flash.</param>
public sealed record SceneTaskPart(SceneObject Worn, SceneObject Restored)
{
    /// <summary>The masks reach this far beyond the part, so that their soft edges stay off its pictures.</summary>
    private const float SoftEdge = 40;

    /// <summary>Adds a worn part of the given size around a point. Both holders are centred on that point.</summary>
    public static SceneTaskPart Add(UiBuilder ui, SceneObject parent, string name, Vector2 size, Vector2 at)
    {
        SceneObject place = ui.Object(parent, name, size, at);
        var part = new SceneTaskPart(AddHolder("Worn"), AddHolder("Restored"));
        part.Restored.SetActive(false);
        ui.Object(place, "Particles").Add<IntroVfxMarker>();
        return part;

        SceneObject AddHolder(string holderName)
        {
            SceneObject holder = ui.Object(place, holderName, size + new Vector2(2 * SoftEdge));
            holder.Add<UiClip>(mask => (mask.Softness, mask.Enabled) = (SoftEdge, false));
            return holder;
        }
    }
}
