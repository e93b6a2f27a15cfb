/*
 * Draws fireworks that lose a layer per hit, with the new picture held back until a delay from the
 * effect settings has passed. ChangeSheetLevel sends drops to PlayHit and shows other levels at
 * once.
 */
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Blockers;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class FireWorksLayerView(ITileLayer layer) : BlockerLayerViewBase<FireWorksLayerRenderer>(layer)
{
    private const float EffectSeconds = 6;

    protected override bool NeedsRenderer => true;

    protected override void SetUpRenderer(FireWorksLayerRenderer renderer) => renderer.ResetView();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        bool isHit = newLevel < PreviousLevel;
        // Stored before PlayHit, because the delayed callback compares PreviousLevel with the
        // level it was started for.
        PreviousLevel = newLevel;
        if (isHit)
            PlayHit(newLevel, coords);
        else
            Renderer?.UpdateView(newLevel);
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        AudioProxy.PlaySound("FireworksDestroy");
        FxRenderer.SpawnSingleAnimationEffect(coords, FxType.FireWorksTileDestroy, EffectSeconds);
    }

    private void PlayHit(int newLevel, Coords? coords)
    {
        Renderer?.PlayFx();
        ShakeWithSiblings(onDone: null);
        FireWorksEffectSettings settings =
            M3Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight) ?? new FireWorksEffectSettings();
        float delay = settings.FireWorksDelayForLayerOne;
        // A hit that leaves a layer spawns the removal effect and waits the layer-two delay. The
        // last hit, or one without coords, keeps the layer-one delay.
        if (coords is { } place && newLevel != 0)
        {
            FxRenderer.SpawnSingleAnimatorEffect(place, FxType.FireWorksRemoveLayer, EffectSeconds);
            delay = settings.FireWorksDelayForLayerTwo;
        }

        // By then the object may belong to another tile.
        Rx.Invoke(delay, _ =>
        {
            // A second hit during the delay changes PreviousLevel, so the older callback does
            // nothing and only the latest level is drawn.
            if (Applied && PreviousLevel == newLevel)
                Renderer?.UpdateView(newLevel);
        });
    }
}
