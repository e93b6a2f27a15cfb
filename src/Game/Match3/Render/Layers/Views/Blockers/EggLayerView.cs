/*
 * Draws an egg whose shell layers come from the tile's EggLayerCount parameter. Level changes
 * redraw it and may play a hit, and PlayDestroy plays the final effect. Hits and destruction share
 * one sound.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class EggLayerView(ITileLayer layer) : BlockerLayerViewBase<EggLayerRenderer>(layer)
{
    public override void UnApply()
    {
        // Puts the renderer back to level 0 before the base class releases the view.
        Renderer?.ResetView(0);
        base.UnApply();
    }

    protected override void SetUpRenderer(EggLayerRenderer renderer) => renderer.ResetView(0);

    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.EggLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.ResetView(newLevel);
        if (newLevel == PreviousLevel)
            return;

        // Level 0 gets no layer effect, as the final one comes from PlayDestroy. So 2 to 1 plays a
        // hit and shakes, while 1 to 0 only shakes.
        if (newLevel >= 1 && coords is { } place)
            PlayHit(place, FxType.EggLayerRemove);

        // Also a new egg rocks, with whatever lies on it.
        if (newLevel >= 0)
            ShakeWithSiblings(onDone: null);

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not null)
            PlayHit(coords, FxType.EggDestroy);
    }

    private void PlayHit(Coords coords, FxType effect)
    {
        AudioProxy.PlaySound("EggHit");
        FxRenderer.SpawnSingleAnimatorEffect(coords, effect, releaseTime: 1);
    }
}
