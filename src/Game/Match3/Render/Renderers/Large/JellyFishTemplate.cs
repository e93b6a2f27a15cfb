/*
 * Builds the jelly fish tank as a two-cell figure inside the shared box base.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "JellyFishTile")]
internal static class JellyFishTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<JellyFishLayerRenderer>((tank, root) =>
    {
        // The inner call to Box also sets the tank's Content and Animator.
        tank.SkeletalAnimator = ui.TileFigure(ui.Box(root, tank), "Tank", "JellyFishTile", cells: 2);
        tank._appearDelay = 0.1f;
        tank._destroyDuration = 0.25f;
    });
}
