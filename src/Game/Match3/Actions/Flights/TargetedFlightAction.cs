/*
 * Holds what flights with a late target share: the source cell, the effect id, the wait condition
 * and the target. The simulation must call `SetTargetCell` before playback reaches the action, or
 * `InitialExecution` only releases the source. With a target it calls `Fly`, and the subclass must
 * then see to it that the source is released.
 */
using System.Numerics;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A flight from a cell to a target that the simulation chooses after it has recorded the flight.</summary>
public abstract class TargetedFlightAction
    : Match3ActionBase, IDeferredTargetSelection, IMatch3SettleAction, ITargetedFlightAction
{
    private Cell? _targetCell;

    protected TargetedFlightAction(int sourceTileId, Coords sourceCoords, int uniqueId, HitWaitParams? hitWaitParams)
    {
        SourceCoords = sourceCoords;
        UniqueId = uniqueId;
        AffectedCoords.Add(sourceCoords);
        // The wait condition is built from the hit that set off the source tile, so the flight
        // does not start before that condition is met.
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, sourceTileId, sourceCoords);
    }

    public int UniqueId { get; }

    public bool SettleFound => _targetCell is not null;

    protected Coords SourceCoords { get; }

    public void SetTargetCell(Cell cell) => _targetCell = cell;

    /// <summary>
    /// The default coordinates are no proof of a missing target; `SettleFound` answers that.
    /// </summary>
    public Coords GetTargetCoords() => _targetCell?.Coords ?? default;

    public abstract bool IsCauseOf(HitWaitParams hitWaitParams);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Without a target there is no flight, and the source must not hold up the board.
        if (_targetCell is null)
            ReleaseAllCoords();
        else
            Fly(grid, proxy, _targetCell);
    }

    protected static Vector2 GetEndPoint(Grid grid, Cell targetCell, bool isCentred) =>
        Tile.GetCenterPointForIfSquareMechanic(grid, targetCell, targetCell.Coords.ToEngineVector2(), isCentred);

    protected abstract void Fly(Grid grid, PlaySimulationActionProxy proxy, Cell targetCell);

    /// <summary>
    /// For subclasses that leave markers on the target: both kind and id must match, so other
    /// flights keep theirs.
    /// </summary>
    protected void EndFlight(PlaySimulationActionProxy proxy, BoardObjectKind targetKind)
    {
        proxy.TileTickPlayer.DeleteObjects(target => target.Kind == targetKind && target.EffectId == UniqueId);
        ReleaseAllCoords();
    }
}
