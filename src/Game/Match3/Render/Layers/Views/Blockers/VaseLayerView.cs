/*
 * Shows a vase and plays its hits from changes of the layer count. The renderer gets every level,
 * but sound and effect need a drop against PreviousLevel. There is no destroy override here,
 * because the effect for level 0 is already part of the hit table.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class VaseLayerView(ITileLayer layer) : BlockerLayerViewBase<VaseLayerRenderer>(layer)
{
    // Indexed by the remaining hits.
    private static readonly FxType[] s_hits = [FxType.VaseDestroy, FxType.VaseSecondLayerRemove, FxType.VaseThirdLayerRemove];

    public override void UnApply()
    {
        Renderer?.ResetView(0);
        base.UnApply();
    }

    protected override void SetUpRenderer(VaseLayerRenderer renderer) => renderer.ResetView(0);

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.VaseLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.ResetView(newLevel);
        if (newLevel < PreviousLevel)
        {
            AudioProxy.PlaySound("VaseDestroy");
            // A drop from 3 to 2 spawns VaseThirdLayerRemove, and one from 1 to 0 spawns
            // VaseDestroy.
            if (coords is { } place && newLevel >= 0 && newLevel < s_hits.Length)
                FxRenderer.SpawnSingleAnimatorEffect(place, s_hits[newLevel], releaseTime: 1);
        }

        // Compared before PreviousLevel is overwritten, or it would be false every time.
        bool isNew = newLevel != PreviousLevel;
        PreviousLevel = newLevel;
        if (isNew && newLevel >= 1 && Renderer is { AllowShakeOnHit: true })
            ShakeWithSiblings(onDone: null);
    }
}
