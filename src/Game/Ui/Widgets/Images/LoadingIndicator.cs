using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Resources;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Makes the wheel that turns in the place of a picture that is still loading.</summary>
internal static class LoadingIndicator
{
    /// <summary>The share of its holder's shorter side that the indicator takes at most.</summary>
    private const float LargestShare = 0.6f;

    /// <summary>Creates an inactive copy of the preloaded indicator; null when the context has none.</summary>
    public static SceneObject? Create(IContext context, Transform holder)
    {
        var provider = context.Resolve<PriorityResourceProvider?>(allowNull: true);
        return Create(provider?.GetPreloaded<SceneObject>(GenericResKeys.LoadingImageIndicator), holder);
    }

    /// <summary>Creates an inactive copy of a template, scaled down to fit the holder.</summary>
    public static SceneObject? Create(SceneObject? template, Transform holder)
    {
        if (template is null)
            return null;

        SceneObject indicator = Templates.Copy(template, holder, active: false);
        if (holder is UiRect { Size: { X: > 0, Y: > 0 } room } && indicator.Transform is UiRect { Size.X: > 0 } rect)
            rect.LocalScale = new Vector3(Math.Min(1, Math.Min(room.X, room.Y) * LargestShare / rect.Size.X));

        return indicator;
    }
}
