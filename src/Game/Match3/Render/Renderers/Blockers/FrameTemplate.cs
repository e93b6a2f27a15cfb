/*
 * Builds the three panes of a frame and tags them as sheet layers; AnimalLayerRenderer counts the
 * active ones by this tag.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "Frame")]
internal static class FrameTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<FrameLayerRenderer>((_, root) =>
    {
        foreach (SceneObject pane in ui.TileStack(root, "pane_1", "pane_2", "pane_3"))
            pane.Tag = SheetTileLayerViewBase.SheetLayerTag;
    });
}
