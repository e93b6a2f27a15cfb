/*
 * Builds the giant pinata with its block picture and gives each of its four layers a hide effect,
 * a duration and a sound.
 */
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Large;

[Template(TileLayerStateExtensions.PrefabFolder + "GiantPinataTile")]
internal static class GiantPinataTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<GiantPinataLayerRenderer>((pinata, root) =>
    {
        ui.TileBlock(root, pinata, "GiantPinataTile");
        pinata._appearDelay = 0.1f;
        pinata.FXTypes =
        [
            FxType.GiantPinataTileHideLayer1,
            FxType.GiantPinataTileHideLayer2,
            FxType.GiantPinataTileHideLayer3,
            FxType.GiantPinataTileHideLayer4,
        ];
        // Matches FXTypes entry by entry, so a new effect needs a duration here too.
        pinata.FXDestroyDurations = [2, 1, 1, 1];
        // Takes its length from FXTypes, which must therefore be set first.
        pinata.SoundIds = [.. Enumerable.Repeat("PinataDestroy", pinata.FXTypes.Count)];
    });
}
