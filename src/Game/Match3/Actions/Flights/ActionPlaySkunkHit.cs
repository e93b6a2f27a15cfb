/*
 * Plays a skunk's hit as a flight whose animation belongs to the tile view at the source cell. The
 * view gets `Land` as its callback, and `Land` leaves the marker on the target cell that
 * `ActionSkunkExplosion` waits for under the same effect id.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>A skunk sprays its target.</summary>
public sealed class ActionPlaySkunkHit : TargetedFlightAction
{
    public ActionPlaySkunkHit(int skunkId, Coords skunkPos, HitWaitParams? hitWaitParams, int sourceTileId)
        : base(sourceTileId, skunkPos, skunkId, hitWaitParams)
    {
    }

    public override bool IsCauseOf(HitWaitParams hitWaitParams) => hitWaitParams.SkunkHitInfo is not null;

    protected override void Fly(Grid grid, PlaySimulationActionProxy proxy, Cell targetCell)
    {
        ITileView? view = proxy.TileController.GetTileViewByCoord(SourceCoords, allowLogError: false);
        // A missing view and a refused trigger both give something other than true. Landing at
        // once then still leaves the marker and frees the source cell.
        if (view?.TriggerSkunkHitTileAtPos(targetCell.Coords, Land) != true)
            Land();

        void Land()
        {
            proxy.Vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
            proxy.TileTickPlayer.BoardObjectFactory.CreateSkunkTarget(targetCell.Coords, UniqueId);
            ReleaseAllCoords();
        }
    }
}
