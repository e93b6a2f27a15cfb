/*
 * Builds three rockets in a holder, in the order in which the renderer keeps them.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "FireWorksTile")]
internal static class FireWorksTemplate
{
    // The position and tilt of the rockets in their holder. The middle one comes first, because it is launched last.
    private static readonly (float X, float Angle)[] s_rockets = [(0, 0), (-0.18f, 15), (0.18f, -15)];

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<FireWorksLayerRenderer>((rockets, root) =>
    {
        // The renderer shows the first images up to the count. With two hits left, the rockets at
        // 0 and -0.18 stay and the one at 0.18 is gone; with one left, only the middle one stays.
        rockets._images = [.. s_rockets.Select((place, i) => AddRocket(ui, root, i, place))];
        ui.TilePicture(root, "Holder", "rocket_holder", order: 1);
    });

    private static SceneObject AddRocket(UiBuilder ui, SceneObject root, int index, (float X, float Angle) place)
    {
        var at = new Vector2(place.X, -0.1f);
        WorldSprite rocket = ui.TilePicture(root, $"Rocket{index}", "rocket", scale: 0.78f, at);
        rocket.Transform.LocalAngle = place.Angle;
        return rocket.SceneObject;
    }
}
