/*
 * Strikes the listed cells with lightning from a single source and releases each cell as it is
 * struck. InitialExecution creates the bolt targets, starts the effect and schedules End. Strike
 * then runs for each cell that the effect reports, and End removes the targets, stops the shaking
 * and releases the cells that are left.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>A colour bomb strikes the tiles that become boosters, all from where it stands.</summary>
public sealed class ActionSpawnLightningBoltsFromPoint : Match3ActionBase
{
    private readonly Coords _sourceCoord;
    private readonly List<CellWithTileKinds> _coordsList;
    private readonly float _lightningDuration;
    private readonly float _totalDuration;
    private readonly float _lightningsWidth;
    /// <summary>
    /// Read only in End, where a bomb adds a shake of the board.
    /// </summary>
    private readonly TileSpeciality _tileSpeciality;
    private readonly BoltStrikes _strikes;

    /// <param name="tileSpeciality">The booster that the colour bomb was combined with.</param>
    public ActionSpawnLightningBoltsFromPoint(
        int boltId,
        Coords sourceCoord,
        List<CellWithTileKinds> coordsList,
        float lightningDuration,
        float totalDuration,
        float lightningsWidth,
        TileSpeciality tileSpeciality)
    {
        _sourceCoord = sourceCoord;
        _coordsList = coordsList;
        _lightningDuration = lightningDuration;
        _totalDuration = totalDuration;
        _lightningsWidth = lightningsWidth;
        _tileSpeciality = tileSpeciality;
        _strikes = new BoltStrikes(boltId, coordsList);
        // Every struck cell is held from the start; the source cell is held only if the list
        // contains it.
        foreach (CellWithTileKinds entry in coordsList)
            AffectedCoords.Add(entry.Cell.Coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // The targets are created before the effect starts, so they are there by the time of the
        // first strike.
        _strikes.CreateTargets(proxy);
        proxy.FXRenderer.SpawnLightningBoltsFromFirstPoint(
            _sourceCoord,
            CellWithTileKinds.SubdivideAndSortCoordsList(_coordsList, TileKinds.None),
            _lightningDuration,
            _lightningsWidth,
            onStrike: coords => Strike(coords, proxy));
        proxy.Delay(_totalDuration, () => End(proxy));
    }

    private void Strike(Coords coords, PlaySimulationActionProxy proxy)
    {
        // The cell is released at its own strike, while its bolt target stays until End.
        Release(coords);
        _strikes.Shake(coords, proxy);
    }

    private void End(PlaySimulationActionProxy proxy)
    {
        if (_tileSpeciality == TileSpeciality.Bomb)
            proxy.GridController.TweenShakeBoard(overrideDuration: -1, ShakeSettingsType.BoltBomb);

        _strikes.End(proxy);

        // A cell that no lightning has reached would hold up all that comes after.
        foreach (Coords coords in AffectedCoords)
            Release(coords);
    }

    private void Release(Coords coords)
    {
        // Strike and End both come through here, so a cell that was struck is not released a
        // second time when End walks over all of them.
        if (!AllReleasedCoords.Contains(coords))
            ReleasedCoords.Add(coords);
    }
}
