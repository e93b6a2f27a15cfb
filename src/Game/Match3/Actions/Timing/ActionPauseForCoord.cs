/*
 * Keeps one cell occupied for a set time: the constructor claims it, and InitialExecution only
 * starts a delay, whose callback releases the claim once the time is up.
 */
using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Timing;

/// <summary>Occupies a cell for a given time.</summary>
public sealed class ActionPauseForCoord : Match3ActionBase
{
    private readonly float _pauseDuration;

    /// <param name="pauseDuration">In seconds.</param>
    public ActionPauseForCoord(Coords coords, float pauseDuration)
    {
        _pauseDuration = pauseDuration;
        AffectedCoords.Add(coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        Tweens.Delay(_pauseDuration, ReleaseAllCoords);
}
