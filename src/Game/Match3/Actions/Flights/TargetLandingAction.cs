using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>Lands a flight on its cell, which releases the hits that wait for it.</summary>
public abstract class TargetLandingAction : Match3ActionBase
{
    private readonly IBoardObjectPredicate _activeObjectPredicate;
    private readonly BoardObjectKind _targetKind;

    protected TargetLandingAction(
        IBoardObjectPredicate activeObjectPredicate,
        BoardObjectKind targetKind,
        int uniqueId,
        Cell targetCell,
        Coords sourceCoords)
    {
        _activeObjectPredicate = activeObjectPredicate;
        _targetKind = targetKind;
        UniqueId = uniqueId;
        TargetCell = targetCell;
        AffectedCoords.Add(targetCell.Coords);
        AffectedCoords.Add(sourceCoords);
    }

    /// <summary>The effect that the flight belongs to.</summary>
    protected int UniqueId { get; }

    protected Cell TargetCell { get; }

    /// <summary>The action can run once the flight has arrived and left its mark on the cell.</summary>
    public override bool CanExecute(Grid grid, PlaySimulationActionProxy proxy) => base.CanExecute(grid, proxy)
        && (ExecutionStarted || proxy.TileTickPlayer.AnyActiveObjectSatisfiesPredicate(_activeObjectPredicate));

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        Show(grid, proxy);
        End(proxy);
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => End(proxy);

    protected abstract void Show(Grid grid, PlaySimulationActionProxy proxy);

    private void End(PlaySimulationActionProxy proxy)
    {
        proxy.TileTickPlayer.DeleteObjects(target => target.Kind == _targetKind && target.EffectId == UniqueId);
        ReleaseAllCoords();
    }
}
