/*
 * Assembles the propeller from a glow, a shadow, blades, a splash and clips, and wires them to its
 * renderer.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Specials;

[Template(TileLayerStateExtensions.PrefabFolder + "PropellerBoost")]
internal static class PropellerBoostTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<PropellerLayerRenderer>((propeller, root) =>
    {
        ui.TileGlow(root, "186a70");
        WorldSprite shadow = ui.TilePicture(root, "Shadow", "shadow");
        // The shadow is listed with the blades so that both fade and change layer together.
        propeller._spriteRenderers = [shadow, ui.TilePicture(root, "Blades", "propeller")];
        propeller._splashParticleSystem = ui.TileSplash(root, "sparkle", "8ffff0", count: 8);
        propeller._animator = root.TileClips("PropellerBoost");
    });
}
