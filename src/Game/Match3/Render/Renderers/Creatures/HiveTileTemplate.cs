/*
 * Builds the hive from one figure and names the clips for running out of bees and staying empty,
 * which the renderer plays one after the other.
 */
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Creatures;

[Template(TileLayerStateExtensions.PrefabFolder + "HiveTile")]
internal static class HiveTileTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<HiveLayerRenderer>((hive, root) =>
    {
        hive._skeleton = ui.TileFigure(root, "Hive", "HiveTile");
        hive._closingAnimName = "OutOfBees";
        hive._idleEmptyAnimName = "IdleOutOfBees";
        hive._hitSoundUid = "BeeHiveHit";
    });
}
