/*
 * Shows a slot machine that takes several hits and then plays its win. The first level sets up the
 * renderer, and each later drop goes to PlayHit, which picks an effect and a sound from s_hits by
 * the hits that remain. The reward is read from the tile and handed to the renderer before the hit
 * is played.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class SlotMachineLayerView(ITileLayer layer) : BlockerLayerViewBase<SlotMachineLayerRenderer>(layer)
{
    private const int HapticPulses = 3;
    private const float HapticSeconds = 0.3f;
    private const float DestroySeconds = 2;

    // One entry for each number of remaining hits, from 1 on.
    private static readonly (FxType Effect, string Sound)[] s_hits =
    [
        (FxType.SlotMachineTileHideLayer2, "SlotMachineHitThree"),
        (FxType.SlotMachineTileHideLayer3, "SlotMachineHitTwo"),
        (FxType.SlotMachineTileHideLayer4, "SlotMachineHitOne"),
    ];

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // Read before the field is overwritten, as both branches below need the old level. The new
        // level is stored even without a renderer, so a hit missed then is not played later.
        int before = PreviousLevel;
        PreviousLevel = newLevel;
        if (Renderer is not { } machine)
            return;

        if (before == NoLevel)
            machine.InitialSetup(M3Settings, newLevel);
        else if (newLevel < before)
            PlayHit(machine, before, newLevel, tile, coords);
    }

    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        if (Renderer is not { } machine)
            return;

        AudioProxy.PlaySound("SlotMachineRollWin");
        AudioProxy.PlaySound("SlotMachineDestroyBox");
        // The effect comes after the renderer's animation, and onDone comes last.
        PlayBlocking(onDone => machine.PlayDestroy(() =>
        {
            FxRenderer.SpawnSingleAnimatorEffect(MiddleFrom(coords), FxType.SlotMachineTileHideLayer1, DestroySeconds);
            onDone();
        }));
    }

    private void PlayHit(SlotMachineLayerRenderer machine, int before, int newLevel, Tile tile, Coords? coords)
    {
        // The outcome is passed on only while the renderer has none, so later hits keep the reward
        // that was set first.
        if (machine.FinalRewardType == SlotMachineRewardType.None)
        {
            machine.SetupOutcome(
                (SlotMachineRewardType)tile.GetParam(TileParamEnum.SlotMachineOutcome),
                (TileAsset)tile.GetParam(TileParamEnum.TileToSpawnFromReaction));
        }

        machine.PlayHit(before);
        // With 3 hits left the entry is s_hits[2], SlotMachineHitOne; with 1 left it is s_hits[0],
        // SlotMachineHitThree. At 0, above 3 or without coordinates, only the renderer's own hit
        // plays.
        if (newLevel < 1 || newLevel > s_hits.Length || coords is not { } place)
            return;

        (FxType effect, string sound) = s_hits[newLevel - 1];
        FxRenderer.SpawnSingleAnimatorEffect(MiddleFrom(place), effect, machine.FxDestroyDuration);
        AudioProxy.PlaySound(sound);
        // A drop from 4 to 3 gives no haptics, while one from 3 to 2 does.
        if (before <= s_hits.Length)
            FxRenderer.PlayHapticSequence(ImpactPreset.LightImpact, HapticPulses, HapticSeconds);
    }
}
