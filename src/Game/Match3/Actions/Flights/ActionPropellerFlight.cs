/*
 * Flies a single propeller from its source cell to the target that the base class holds. `Fly`
 * starts the effect, frees the source at launch and leaves a marker on the target on arrival.
 * `ActionPropellerExplosion` waits for an active object of the same propeller id before it shows
 * the landing.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A propeller flies to its target.</summary>
public sealed class ActionPropellerFlight : TargetedFlightAction
{
    private readonly int _propellerComboIndex;

    /// <param name="propellerComboIndex">The place among the propellers of two swapped ones; -1 for a lone one.</param>
    public ActionPropellerFlight(
        int sourceTileId,
        Coords sourceCoords,
        int propellerId,
        HitWaitParams? hitWaitParams,
        int propellerComboIndex)
        : base(sourceTileId, sourceCoords, propellerId, hitWaitParams) => _propellerComboIndex = propellerComboIndex;

    public override bool IsCauseOf(HitWaitParams hitWaitParams) => hitWaitParams.PropellerInfo is not null;

    /// <summary>
    /// A cut-short flight may already have left its marker, so the marker is removed along with the
    /// release of the source cell.
    /// </summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        EndFlight(proxy, BoardObjectKind.PropellerTarget);

    protected override string GetMembersString() => $"sourceCoords={SourceCoords}";

    protected override void Fly(Grid grid, PlaySimulationActionProxy proxy, Cell targetCell)
    {
        AudioProxy.PlaySound("PropellerStartFly");
        PropellerEffectSettings settings =
            proxy.Settings.GetSettingsForEffect<PropellerEffectSettings>(FxType.PropellerFlight)!;
        // The end point can differ from the target cell's own position when the settings ask for
        // the centre of a square mechanic. The duration below is taken from the distance to this
        // point.
        Vector2 endPoint = GetEndPoint(grid, targetCell, settings.PropellerTargetCenterOfSquareMechanic);

        proxy.FXRenderer.SpawnPropellerFlight(
            new PropellerFlight(
                SourceCoords,
                targetCell.Coords,
                settings.GetFlightDuration(SourceCoords.DistanceFrom(endPoint)),
                new TrajectoryMultiplierDeterminer(grid))
            {
                // The effect gets this exact point besides the cell coordinates, while the marker
                // on arrival uses the cell.
                TargetPoint = endPoint,
                ComboIndex = _propellerComboIndex,
            },
            onLaunched: ReleaseAllCoords,
            onReached: () =>
                proxy.TileTickPlayer.BoardObjectFactory.CreatePropellerTarget(targetCell.Coords, UniqueId));
    }
}
