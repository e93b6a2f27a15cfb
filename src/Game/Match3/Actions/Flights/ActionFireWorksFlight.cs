/*
 * Sends one rocket from its source to the target cell, with a duration that grows with the
 * distance. Fly works out the end point, duration and sideways shift, then hands them to the
 * effect. The held cells are released when the rocket launches, and the fireworks target is
 * created only when it arrives. CompletionExecution ends the flight for the same kind of target.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A rocket of fireworks flies to its target.</summary>
public sealed class ActionFireWorksFlight : TargetedFlightAction
{
    // The index of the rocket that flies straight; the others fly beside it.
    private const int MiddleRocket = 1;

    private readonly int _fireWorksIndex;

    /// <param name="fireWorksIndex">The place of the rocket among those of the same fireworks.</param>
    public ActionFireWorksFlight(
        int fireWorksIndex,
        int sourceTileId,
        Coords sourceCoords,
        int fireWorksId,
        HitWaitParams? hitWaitParams)
        : base(sourceTileId, sourceCoords, fireWorksId, hitWaitParams) => _fireWorksIndex = fireWorksIndex;

    /// <summary>
    /// Any hit that carries fireworks info matches; its id is not compared.
    /// </summary>
    public override bool IsCauseOf(HitWaitParams hitWaitParams) => hitWaitParams.FireWorksInfo is not null;

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) =>
        EndFlight(proxy, BoardObjectKind.FireWorksTarget);

    protected override string GetMembersString() => $"sourceCoords={SourceCoords} targetCoords={GetTargetCoords()}";

    protected override void Fly(Grid grid, PlaySimulationActionProxy proxy, Cell targetCell)
    {
        FireWorksEffectSettings settings =
            proxy.Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight)!;
        AudioProxy.PlaySound("FireworksRocketStartFly");

        Vector2 endPoint = GetEndPoint(grid, targetCell, settings.FireWorksTargetCenterOfSquareMechanic);
        // Index 0 gives -1, 1 gives 0 and 2 gives 1, so the neighbours get opposite shifts in
        // position and time.
        int side = _fireWorksIndex - MiddleRocket;
        // The clamp keeps the duration between the minimum and maximum, before the offset, even
        // for distances beyond Grid.MaxDistance.
        float share = Math.Clamp(SourceCoords.DistanceFrom(endPoint) / Grid.MaxDistance, 0, 1);
        // With 0.5 s to 1.5 s, a share of 0.5 and an offset of 0.1 s, the rockets take 0.9, 1.0
        // and 1.1 s, so they land one after the other.
        float duration = float.Lerp(settings.FireWorksMinDuration, settings.FireWorksMaxDuration, share)
            + (settings.FireWorksDurationOffset * side);

        proxy.FXRenderer.SpawnFireWorksFlight(
            SourceCoords.ToEngineVector2() + new Vector2(settings.FireWorksSourcePositionOffset * side, 0),
            endPoint + new Vector2(settings.FireWorksTargetPositionOffset * side, 0),
            duration,
            settings,
            onLaunched: ReleaseAllCoords,
            onReached: () =>
                proxy.TileTickPlayer.BoardObjectFactory.CreateFireWorksTarget(targetCell.Coords, UniqueId));
    }
}
