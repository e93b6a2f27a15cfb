/*
 * Assembles the line breaker from a glow, a body, a splash and clips. Only the body is handed over
 * as a sprite, so it alone follows the renderer's layer and alpha.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Specials;

/// <summary>Drawn for a row; the layer of column breakers turns it.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "LineBreakerBoost")]
internal static class LineBreakerBoostTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<LineBreakerRenderer>((breaker, root) =>
    {
        ui.TileGlow(root, "8a2a66");
        breaker._spriteRenderers = [ui.TilePicture(root, "Body", "line_breaker")];
        breaker._splashParticleSystem = ui.TileSplash(root, "sparkle", "ff9ae4", count: 10);
        breaker._animator = root.TileClips("LineBreakerBoost");
    });
}
