/*
 * Builds the mole tile from a hole and a figure, each with its own canvas, so that the renderer
 * can order the hole beneath the mole.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "MoleTile")]
internal static class MoleTileTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<MoleLayerRenderer>((mole, root) =>
    {
        SceneObject ground = ui.Object(root, "Ground", new Vector2(TileArt.Cell));
        mole._moleTileBgCanvas = ground.Add<UiCanvas>(canvas => (canvas.Mode, canvas.OverridesOrder) = (CanvasMode.World, true));
        mole._moleBaseAnimator = ground.TileClips("MoleHole");
        ui.TilePicture(ground, "hole", "mole_hole");
        mole._skeleton = ui.TileFigure(root, "Mole", "MoleTile");
        mole._baseCanvas = mole._skeleton.SceneObject.Get<UiCanvas>();
        // The order matters: looks 0 to 2 are brown, 3 to 5 plum and 6 to 8 moss.
        mole._skinNames = ["brown", "plum", "moss"];
        mole._appearDelay = 0.1f;
    });
}
