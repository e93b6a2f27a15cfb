/*
 * Builds the blinking tile with its renderer on a "Body" child, so the pulse scales the body and
 * leaves the root's scale alone.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Plain;

[Template(TileLayerStateExtensions.PrefabFolder + "BlinkingTile")]
internal static class BlinkingTileTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SceneObject body = ui.Object(root, "Body", new(TileArt.Cell));
        body.Add<BlinkingTileRenderer>(tile => tile._tileImage = ui.TilePicture(body, "Piece", ""));
        return root;
    }
}
