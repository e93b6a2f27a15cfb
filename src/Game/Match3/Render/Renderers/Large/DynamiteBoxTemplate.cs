/*
 * Builds the dynamite box: the shared box base, a tray, and eight sticks in two rows of four.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "DynamiteBoxTile")]
internal static class DynamiteBoxTemplate
{
    private const int Columns = 4;

    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<DynamiteBoxLayerRenderer>((dynamite, root) =>
    {
        SceneObject box = ui.Box(root, dynamite);
        ui.TilePicture(box, "Tray", "dynamite_tray");
        // The position in this array is the slot number by which Setup and PlayHit address a
        // stick.
        dynamite._sticks = [.. Enumerable.Range(0, 2 * Columns).Select(i => AddStick(ui, box, i))];
        dynamite._appearDelay = 0.1f;
    });

    private static DynamiteBoxLayerSubItemRenderer AddStick(UiBuilder ui, SceneObject box, int index)
    {
        // Centres four columns on the box, in cells: index 0 gives (-0.63, 0.36), and index 7
        // gives column 3 of the second row, (0.63, -0.4).
        var place = new Vector2(((index % Columns) - 1.5f) * 0.42f, index < Columns ? 0.36f : -0.4f);
        SceneObject stick = ui.Object(box, $"DynamiteStick{index}", new Vector2(TileArt.Cell), place * TileArt.Cell);
        return stick.Add<DynamiteBoxLayerSubItemRenderer>(renderer =>
            renderer._skeletalGraphic = ui.TileFigure(stick, "Stick", "DynamiteStick"));
    }
}
