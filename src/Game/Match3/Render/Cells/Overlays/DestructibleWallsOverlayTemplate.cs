/*
 * Builds the breakable wall on the same view class as the invisible wall, and hands it the
 * pictures wall_1 to wall_3 in that order.
 */
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Cells.Overlays;

[Template(CellLayerView.PrefabFolder + nameof(CellOverlayType.DestructibleWallsOverlay))]
internal static class DestructibleWallsOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Overlay<WallOverlayView>(
        CellOverlayType.DestructibleWallsOverlay,
        "wall_1",
        static (view, _) => view.DestructibleWall =
            [TileArt.Picture("wall_1"), TileArt.Picture("wall_2"), TileArt.Picture("wall_3")]);
}
