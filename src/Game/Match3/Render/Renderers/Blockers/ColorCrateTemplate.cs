/*
 * Builds the three layers of a crate and hands their pictures to the renderer for painting.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

/// <summary>White pictures that take the crate's colour, and fittings that don't.</summary>
[Template(TileLayerStateExtensions.PrefabFolder + "ColorCrate")]
internal static class ColorCrateTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ColorCrateLayerRenderer>((crate, root) =>
    {
        crate._layers = ui.TileStack(root, "color_crate_1", "color_crate_2", "color_crate_3");
        crate._images = [.. crate._layers.Select(static layer => layer.Get<WorldSprite>()!)];
        // As children of a layer the fittings hide with it, and as they aren't in _images, Paint
        // doesn't touch them.
        foreach (SceneObject layer in crate._layers)
            ui.TilePicture(layer, "Fittings", "color_crate_fittings", order: 1);
    });
}
