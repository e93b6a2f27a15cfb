using System.Numerics;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Renderers.Large;

internal static class BoxTemplates
{
    /// <summary>Builds the base of a box of two by two cells. Its contents are positioned from its centre.</summary>
    public static SceneObject Box(this UiBuilder ui, SceneObject root, TileLayerRendererBase renderer)
    {
        renderer.Content = ui.TileGround(root, new Vector2(2));
        SceneObject box = ui.Object(renderer.Content.SceneObject, "Box", new Vector2(2 * TileArt.Cell));
        renderer.Animator = box.TileClips("BoxMoves");
        return box;
    }
}
