/*
 * Builds the big monkey as three layers in one box, back, figure and front, so that the monkey
 * seems to sit inside.
 */
using System.Numerics;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "BigMonkey")]
internal static class BigMonkeyTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BigMonkeyLayerRenderer>((monkey, root) =>
    {
        SceneObject box = ui.Box(root, monkey);
        // The box's shake and destroy triggers go to the same animator that the renderer holds.
        monkey._boxAnimator = monkey.Animator;
        ui.TilePicture(box, "Back", "big_box_back");
        monkey._skeleton = ui.TileFigure(box, "Monkey", "MonkeyTile", cells: 1.56f, at: new Vector2(0, 0.14f));
        // Order 1 lifts the front over the monkey's lower part.
        ui.TilePicture(box, "Front", "big_box_front", order: 1);
        monkey._appearDelay = 0.1f;
    });
}
