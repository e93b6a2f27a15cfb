/*
 * Marks the listed cells as bolt targets, draws a chain of lightning through them, and shakes each
 * cell when the effect reports its strike. BoltStrikes keeps the targets and shake overlays until
 * End, which runs after totalDuration and also clears WaitingForCompletion.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A colour bomb strikes the tiles of its colour, one after the other.</summary>
public sealed class ActionSpawnLightningBoltsChain(
    int boltId,
    TileKinds maxKind,
    Cell colorBombCell,
    List<CellWithTileKinds> coordsList,
    float lightningsWidth,
    float lightningDuration,
    float totalDuration) : Match3ActionBase
{
    private readonly BoltStrikes _strikes = new(boltId, coordsList);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        WaitingForCompletion = true;
        _strikes.CreateTargets(proxy);
        proxy.FXRenderer.SpawnLightningBoltsChain(
            colorBombCell,
            CellWithTileKinds.SubdivideAndSortCoordsList(coordsList, maxKind),
            lightningDuration,
            lightningsWidth,
            onStrike: coords => _strikes.Shake(coords, proxy));
        // The end goes by totalDuration and not by the last strike, so it has to outlast the
        // strikes: a shake that began after End would not be stopped here.
        proxy.Delay(totalDuration, () => End(proxy));
    }

    private void End(PlaySimulationActionProxy proxy)
    {
        WaitingForCompletion = false;
        _strikes.End(proxy);
        proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(
            proxy.Settings.TileDestroyByBooster.BusyTime,
            colorBombCell.Coords.ToEngineVector2());
    }
}
