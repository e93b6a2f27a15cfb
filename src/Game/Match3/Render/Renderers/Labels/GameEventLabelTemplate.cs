/*
 * Builds a badge with an initially empty image over it. GameEventIcon is given that image and the
 * score icon type; the layer's renderer later finds the icon among its children and refreshes it.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Match3.Render.Renderers.Labels;

/// <summary>A badge that takes the picture of the running event.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "GameEventLabel")]
internal static class GameEventLabelTemplate
{
    private const float BadgeScale = 0.42f;

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<GameEventLabelLayerRenderer>((_, root) =>
    {
        SceneObject badge = ui.TilePicture(root, "Badge", "event_badge", BadgeScale, at: new(0.27f, -0.27f)).SceneObject;
        // Uses the badge's scale times the cell size, so changing BadgeScale resizes both
        // together.
        UiImage picture = ui.Image(badge, "Event", sprite: null, new Vector2(BadgeScale * TileArt.Cell));
        picture.KeepsRatio = true;
        // Keeps the image from taking taps meant for the tile.
        picture.CatchesPointer = false;
        // Sorts the UI image among the tile pictures, at order 1 to lie over the badge.
        picture.SceneObject.OrderLikePictures(order: 1);
        picture.SceneObject.Add<GameEventIcon>(icon =>
            (icon._image, icon._iconType) = (picture, GameEventIcon.DisplayIconType.ScoreIcon));
    });
}
