/*
 * Draws a flower pot that is either closed or open, by the tile's FlowerPotLayerCount parameter.
 * Dropping to level 1 plays the reveal, and PlayDestroy ends it.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class FlowerPotLayerView(ITileLayer layer) : BlockerLayerViewBase<FlowerPotLayerRenderer>(layer)
{
    protected override int SelectSheetsCountValue(Tile tile) => tile.GetParam(TileParamEnum.FlowerPotLayerCount);

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // With no earlier level to compare, the pot is set directly and without effects: open at
        // level 1, closed at any other.
        if (PreviousLevel == NoLevel)
        {
            Renderer?.ResetView(isOpen: newLevel == 1);
        }
        else if (newLevel < PreviousLevel && newLevel == 1 && coords is { } place && Renderer is { } pot)
        {
            pot.PlayReveal();
            FxRenderer.SpawnSingleAnimatorEffect(place, FxType.FlowerPotLayerRemove, pot.DestroyDuration);
            AudioProxy.PlaySound("FlowerPotHit");
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        // Without a renderer there is no DestroyDuration to time the effect by, so sound and
        // effect are skipped too.
        if (Renderer is not { } pot)
            return;

        pot.PlayDestroy();
        AudioProxy.PlaySound("FlowerPotDestroy");
        FxRenderer.SpawnSingleAnimatorEffect(coords, FxType.FlowerPotDestroy, pot.DestroyDuration);
    }
}
