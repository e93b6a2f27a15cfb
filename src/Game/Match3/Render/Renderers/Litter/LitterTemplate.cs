/*
 * Builds litter as one ball picture, leaving the renderer's skeleton, parts and particles unset,
 * so Setup changes only the full sprite.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Litter;

[Template(TileLayerStateExtensions.PrefabFolder + "Litter")]
internal static class LitterTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<LitterRenderer>((litter, root) =>
        litter._fullSpriteRenderer = ui.TilePicture(root, "Ball", "litter"));
}
