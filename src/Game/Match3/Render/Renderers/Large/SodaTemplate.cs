/*
 * Builds the soda crate: a box with the crate picture and one bottle for each entry of s_places,
 * wired into SodaLayerRenderer.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "SodaTile")]
internal static class SodaTemplate
{
    // The back row first.
    private static readonly Vector2[] s_places = [new(-0.4f, 0.36f), new(0.4f, 0.36f), new(-0.4f, -0.3f), new(0.4f, -0.3f)];

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SodaLayerRenderer>((soda, root) =>
    {
        SceneObject box = ui.Box(root, soda);
        ui.TilePicture(box, "Crate", "soda_crate");
        // The order of s_places becomes the slot order, so index 0 in Setup and PlayHit is the
        // bottle at (-0.4, 0.36).
        soda._bottles = [.. s_places.Select((place, i) => AddBottle(ui, box, i, place))];
        soda._appearDelay = 0.1f;
        soda._destroyDuration = 0.25f;
        // Replaces the renderer's default of (20, 45, 0) with zero, so a bottle bursts at its own
        // position.
        soda._destroyParticlesOffset = default;
    });

    private static SodaLayerSubItemRenderer AddBottle(UiBuilder ui, SceneObject box, int index, Vector2 place)
    {
        SceneObject bottle = ui.Object(box, $"SodaBottle{index}", new Vector2(TileArt.Cell), place * TileArt.Cell);
        return bottle.Add<SodaLayerSubItemRenderer>(renderer =>
            renderer._skeletalGraphic = ui.TileFigure(bottle, "Bottle", "SodaBottle"));
    }
}
