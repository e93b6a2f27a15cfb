/*
 * Builds the hat layer from one half-size picture placed off the cell's centre; the renderer needs
 * no settings.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Labels;

[Template(TileLayerStateExtensions.PrefabFolder + "ZozaHat")]
internal static class ZozaHatTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ZozaHatLayerRenderer>((_, root) =>
        ui.TilePicture(root, "Hat", "small_hat", scale: 0.5f, at: new(0.2f, 0.28f)));
}
