/*
 * Assembles the colour bomb from a skeletal figure and a splash. The renderer gets no animator,
 * because it plays the figure's clips by name.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Specials;

[Template(TileLayerStateExtensions.PrefabFolder + "ColorBombBoost")]
internal static class ColorBombBoostTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ColorBombRenderer>((ball, root) =>
    {
        ball._skeletalGraphic = ui.TileFigure(root, "Ball", "ColorBombBoost");
        ball._splashParticleSystem = ui.TileSplash(root, "sparkle", "fff6b4", count: 14);
    });
}
