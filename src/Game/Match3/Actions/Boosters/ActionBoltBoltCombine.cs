/*
 * Plays the merging effect of two swapped colour bombs while both cells stay reserved. The
 * constructor enters the cells in AffectedCoords, and InitialExecution starts the effect, the
 * haptics and the timer that releases them.
 */
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Merges two swapped colour bombs before they explode.</summary>
public sealed class ActionBoltBoltCombine : Match3ActionBase
{
    private const int PulseCount = 10;

    private readonly Coords _first;
    private readonly Coords _second;

    public ActionBoltBoltCombine(Coords first, Coords second)
    {
        _first = first;
        _second = second;
        AffectedCoords.Add(first);
        AffectedCoords.Add(second);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Either view may be null, and the effect is spawned all the same.
        ITileView? firstView = proxy.TileController.GetTileViewByCoord(_first);
        ITileView? secondView = proxy.TileController.GetTileViewByCoord(_second);
        proxy.FXRenderer.SpawnBoltBoltCombine(proxy.Settings, _first, firstView, secondView);

        float pause = proxy.Settings.BoltBoltPause;
        proxy.Vibrations.PlayHapticSequence(ImpactPreset.MediumImpact, PulseCount, pause);
        // Releasing the cells only after the pause keeps later actions on them from starting
        // during the merge.
        Tweens.Delay(pause, ReleaseAllCoords);
    }
}
