/*
 * Assembles the bomb from a glow, a body and a spark, and hands the renderer the sprites, splash
 * and animator that it later drives.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Specials;

[Template(TileLayerStateExtensions.PrefabFolder + "BombBoost")]
internal static class BombBoostTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BombRenderer>((bomb, root) =>
    {
        ui.TileGlow(root, "5a3c78");
        WorldSprite body = ui.TilePicture(root, "Body", "bomb");
        WorldSprite spark = ui.TilePicture(root, "Spark", "bomb_spark", scale: 0.42f, at: new(0.35f, 0.33f), order: 1);
        // Both pictures must be listed, since the renderer passes its layer and alpha only to
        // sprites in this array.
        bomb._spriteRenderers = [body, spark];
        bomb._splashParticleSystem = ui.TileSplash(root, "sparkle", "ffd034", count: 10);
        bomb._animator = root.TileClips("BombBoost");
    });
}
