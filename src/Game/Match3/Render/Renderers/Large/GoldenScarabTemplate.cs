/*
 * Builds the scarab's stone as a single skeleton figure, whose skins and clips the renderer
 * switches.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "GoldenScarabTile")]
internal static class GoldenScarabTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<GoldenScarabLayerRenderer>((beetle, root) =>
    {
        beetle.SkeletalAnimator = ui.TileFigure(root, "Scarab", "GoldenScarabTile");
        // Replaces the default of 1 second, so PlayDestroy reports its end sooner.
        beetle.DestroyDuration = 0.6f;
    });
}
