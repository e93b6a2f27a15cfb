/*
 * Builds the hat from one figure; a single closed clip serves both as the closing and as the empty
 * idle, so the hat simply stays shut.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "MagicHatTile")]
internal static class MagicHatTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<MagicHatLayerRenderer>((hat, root) =>
    {
        hat._skeleton = ui.TileFigure(root, "Hat", "MagicHatTile");
        hat._closingAnimName = hat._idleEmptyAnimName = "magic_hat_idle_closed";
        hat._hitSoundUid = "MagicHatHit";
    });
}
