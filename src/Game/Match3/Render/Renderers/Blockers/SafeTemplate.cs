/*
 * Builds the safe's block and sets the effects, durations and sounds of its five layers.
 */
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

[Template(TileLayerStateExtensions.PrefabFolder + "SafeTile")]
internal static class SafeTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.TileLayer<SafeLayerRenderer>((safe, root) =>
    {
        ui.TileBlock(root, safe, "SafeTile");
        safe.FXTypes =
        [
            FxType.SafeTileHideLayer1,
            FxType.SafeTileHideLayer2,
            FxType.SafeTileHideLayer3,
            FxType.SafeTileHideLayer4,
            FxType.SafeTileHideLayer5,
        ];
        // Effects, durations and sounds have five entries each; first stand SafeTileHideLayer1, 2
        // and MetalBarMachineRemove. A change in the number of layers has to reach all three.
        safe.FXDestroyDurations = [2, 1, 1, 1, 1];
        safe.SoundIds =
        [
            "MetalBarMachineRemove", "MetalBarMetalRemove", "MetalBarMetalRemove", "IceBarMachineRemove", "IceBarMachineRemove",
        ];
    });
}
