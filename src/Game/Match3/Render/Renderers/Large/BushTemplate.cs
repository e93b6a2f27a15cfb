/*
 * Builds the bush with its block picture and gives each of its five layers a hide effect, a
 * duration and a sound.
 */
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "BushTile")]
internal static class BushTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<BushLayerRenderer>((bush, root) =>
    {
        ui.TileBlock(root, bush, "BushTile");
        bush._appearDelay = 0.1f;
        bush.FXTypes =
        [
            FxType.BushTileHideLayer1,
            FxType.BushTileHideLayer2,
            FxType.BushTileHideLayer3,
            FxType.BushTileHideLayer4,
            FxType.BushTileHideLayer5,
        ];
        // Matches FXTypes entry by entry, so a new effect needs a duration here too.
        bush.FXDestroyDurations = [2, 1, 1, 1, 1];
        // Takes its length from FXTypes, which must therefore be set first.
        bush.SoundIds = [.. Enumerable.Repeat("BushLayerRemoved", bush.FXTypes.Count)];
    });
}
