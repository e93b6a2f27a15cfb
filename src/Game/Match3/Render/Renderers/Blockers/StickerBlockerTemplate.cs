/*
 * Builds two stacks of three pictures, crates and slates, and hands each stack to its own field of
 * the sticker renderer.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "StickerBlocker")]
internal static class StickerBlockerTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<StickerLayerRenderer>((sticker, root) =>
    {
        sticker._images = ui.TileStack(root, "crate_1", "crate_2", "crate_3");
        sticker._slateImages = ui.TileStack(root, "slate_1", "slate_2", "slate_3");
    });
}
