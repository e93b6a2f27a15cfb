/*
 * Builds the toad tile: a leaf picture with its animator and event handler, and the toad's
 * skeleton. Both sit under Content, so the renderer's Setup resizes them together.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "ToadTile")]
internal static class ToadTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<ToadLayerRenderer>((toad, root) =>
    {
        toad.Content = ui.TileGround(root);
        SceneObject leaf = ui.TilePicture(toad.Content.SceneObject, "Leaf", "toad_leaf").SceneObject;
        toad._toadTileBgAnimator = leaf.TileClips("BoxMoves");
        // Sits on the same object as the leaf's animator, whose clip events it receives.
        toad._toadAnimatorEventHandler = leaf.Add<ToadAnimatorEventHandler>();
        toad._skeleton = ui.TileFigure(toad.Content.SceneObject, "Toad", "ToadTile");
        toad._appearDelay = 0.1f;
    });
}
