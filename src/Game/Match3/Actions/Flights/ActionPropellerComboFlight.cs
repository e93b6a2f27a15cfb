/*
 * Plays the flight of a propeller that takes a second booster along. The simulation records the
 * action first and supplies the target through `SetTargetCell`; `InitialExecution` then starts the
 * flight and marks the cells that the booster will hit. The markers carry the propeller's id, and
 * they are removed when the flight arrives or when playback is cut short.
 */
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A propeller carries another booster to a target that is chosen later.</summary>
public sealed class ActionPropellerComboFlight : Match3ActionBase, IDeferredTargetSelection, IMatch3SettleAction
{
    private readonly int _propellerId;
    private readonly Coords _propellerCoords;
    private readonly Coords _otherCoords;
    private readonly TileSpeciality _otherTileSpec;
    private Cell? _targetCell;
    private Coords _targetCoords;
    private int _targetTileId;

    public ActionPropellerComboFlight(
        int propellerId,
        Coords propellerCoords,
        Coords otherCoords,
        TileSpeciality otherTileSpec)
    {
        _propellerId = propellerId;
        _propellerCoords = propellerCoords;
        _otherCoords = otherCoords;
        _otherTileSpec = otherTileSpec;
        AffectedCoords.Add(propellerCoords);
        AffectedCoords.Add(otherCoords);
    }

    int IDeferredTargetSelection.UniqueId => _propellerId;

    public bool SettleFound => _targetCell is not null;

    public void SetTargetCell(Cell cell)
    {
        _targetCell = cell;
        _targetCoords = cell.Coords;
        // An empty target cell gives the tile id 0. The id is read here, so a tile that enters the
        // cell later does not change it.
        _targetTileId = cell.Tile?.Id ?? 0;
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Without a target there is no flight, and the cells must not hold up the board.
        if (_targetCell is null)
        {
            ReleaseAllCoords();
            return;
        }

        // Both source cells are released at launch, not on arrival, so later actions there can
        // play while the propeller is still in the air.
        proxy.FXRenderer.StartFlightForPropellerCombo(
            new PropellerComboFlight(
                _propellerCoords,
                _otherCoords,
                _targetCoords,
                _targetTileId,
                new TrajectoryMultiplierDeterminer(grid)),
            onLaunched: ReleaseAllCoords,
            onReached: () => OnPropellerReached(grid, proxy));

        // The hits of the carried booster wait for its arrival as well.
        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        // Markers are set as soon as the flight has been started, on the target and on each cell
        // of the booster's damage area around it.
        factory.CreatePropellerTarget(_targetCoords, _propellerId);
        foreach (Coords coords in new DamageArea(_otherTileSpec, _targetCoords, grid).GetAllCoords())
            factory.CreatePropellerTarget(coords, _propellerId);
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Matching by kind and id leaves the markers of other propellers alone. If the flight has
        // already arrived, nothing matches and the call has no effect.
        DeleteTargets(proxy);
        ReleaseAllCoords();
    }

    private void OnPropellerReached(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (_otherTileSpec.IsLineBreaker())
            proxy.FXRenderer.SpawnPropellerLinebreakerImpact(grid, _targetCoords);

        // Deleting the markers comes after the impact effect and ends the wait of the hits that
        // depend on them.
        DeleteTargets(proxy);
    }

    private void DeleteTargets(PlaySimulationActionProxy proxy) => proxy.TileTickPlayer.DeleteObjects(target =>
        target.Kind == BoardObjectKind.PropellerTarget && target.EffectId == _propellerId);
}
