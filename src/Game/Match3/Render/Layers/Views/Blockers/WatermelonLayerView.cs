/*
 * Shows a watermelon, with separate sounds and effects for its two hits and its destruction.
 * ChangeSheetLevel updates the renderer at every level, treats a drop below PreviousLevel as a hit
 * and passes the hits left to PlayHit.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class WatermelonLayerView(ITileLayer layer) : BlockerLayerViewBase<WatermelonLayerRenderer>(layer)
{
    private const float EffectSeconds = 6;

    protected override bool NeedsRenderer => true;

    protected override void SetUpRenderer(WatermelonLayerRenderer renderer) => renderer.ResetView();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        Renderer?.UpdateView(newLevel);
        if (newLevel < PreviousLevel)
        {
            ShakeWithSiblings(onDone: null);
            // Level 0 is left to PlayDestroy, which has its own sound and effect. Without a cell
            // there is only the shake, as the effect has no place to go.
            if (coords is { } place && newLevel is 1 or 2)
                PlayHit(place, newLevel);
        }

        PreviousLevel = newLevel;
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        AudioProxy.PlaySound("WaterMelonDestroy");
        FxRenderer.SpawnSingleAnimationEffect(coords, FxType.WatermelonDestroy, EffectSeconds);
    }

    private void PlayHit(Coords coords, int hitsLeft)
    {
        // Two hits left means the third layer has just gone; one left means the second has.
        bool isFirst = hitsLeft == 2;
        AudioProxy.PlaySound(isFirst ? "WaterMelonHitOne" : "WaterMelonHitTwo");
        FxType effect = isFirst ? FxType.WatermelonThirdLayerRemove : FxType.WatermelonSecondLayerRemove;
        FxRenderer.SpawnSingleAnimationEffect(coords, effect, EffectSeconds);
    }
}
