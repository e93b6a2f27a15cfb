/*
 * Schedules one lightning strike so that the strikes of a rain fall one after another. The cell is
 * reserved from construction until the effect reports its hit.
 */
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>One strike of the rain.</summary>
public sealed class ActionLightning : Match3ActionBase
{
    private readonly LightningRecord _lightningRecord;
    private readonly int _offset;
    /// <summary>
    /// Kept so that CompletionExecution can cancel a strike that is still waiting.
    /// </summary>
    private Tween? _tweener;

    /// <param name="offset">The place among the strikes of the rain; -1 counts as 1.</param>
    public ActionLightning(LightningRecord lightningRecord, int offset)
    {
        _lightningRecord = lightningRecord;
        _offset = offset;
        AffectedCoords.Add(lightningRecord.Coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        _tweener?.Stop();
        // With 0.2 seconds between strikes, offset 3 waits 0.6 seconds, offset 0 does not wait,
        // and -1 waits 0.2 seconds, as 1 does.
        float delay = proxy.Settings.TimeBetweenLightnings * (_offset == -1 ? 1 : _offset);
        _tweener = Tweens.Delay(delay, () => proxy.FXRenderer.SpawnLightningFromSky(
            _lightningRecord.Coords,
            _lightningRecord.TileKind,
            proxy.Settings.TimeForOneLightning,
            onHit: ReleaseAllCoords));
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => _tweener?.Stop();
}
