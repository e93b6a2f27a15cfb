/*
 * Builds the water overlay's template with four quarter images and the sprites that
 * WaterOverlayView chooses from when it works out the shore.
 */
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.WaterOverlay))]
internal static class WaterOverlayTemplate
{
    /// <summary>
    /// WaterOverlayView.Init indexes four images, so fewer would make it fail.
    /// </summary>
    private const int QuarterCount = 4;

    public static SceneObject Build(UiBuilder ui) => ui.Overlay<WaterOverlayView>(
        CellOverlayType.WaterOverlay,
        "water_waves",
        (view, root) =>
        {
            // The index sets the place: Quarter0 is the lower left one, and the rest follow
            // clockwise, as the view expects.
            view._quarterImages =
                [.. Enumerable.Range(0, QuarterCount).Select(i => ui.OverlayPicture(root, $"Quarter{i}", "water_open"))];
            view._openSprite = TileArt.Picture("water_open");
            view._edgeFaceSprite = TileArt.Picture("water_edge");
            view._edgeCornerSprite = TileArt.Picture("water_corner");
            view._edgeRecessSprite = TileArt.Picture("water_recess");
            view._faceWithShadowSprite = TileArt.Picture("water_edge_shadow");
            view._leftCornerShadowSprite = TileArt.Picture("water_corner_shadow_left");
            view._rightCornerShadowSprite = TileArt.Picture("water_corner_shadow_right");
        });
}
