/*
 * Passes a matched cell to the feedback handler, which notifies the cells near it, and then
 * releases the coordinate straight away. The grid is only handed on, and the start can be made to
 * wait for a hit through the wait condition.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Nudges the cells around a match.</summary>
public sealed class ActionNotifyNearCellAboutMatch : Match3ActionBase
{
    private readonly Coords _coords;

    public ActionNotifyNearCellAboutMatch(Coords coords, HitWaitParams? hitWaitParams)
    {
        _coords = coords;
        AffectedCoords.Add(coords);
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.TilesFeedbackNotificationsHandler.NotifyNearCellsAboutMatch(grid, _coords);
        ReleaseAllCoords();
    }
}
