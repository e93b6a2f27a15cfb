/*
 * Puts a static occupier on the cell for a time that depends on the kind of bar, and then lets go
 * of the cell.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Keeps falling tiles out of a cell while the end of a bar breaks off there.</summary>
public sealed class ActionAddBarTileOccupier : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly TileSpeciality _tileSpeciality;

    public ActionAddBarTileOccupier(Coords coords, TileSpeciality tileSpeciality)
    {
        _coords = coords;
        _tileSpeciality = tileSpeciality;
        AffectedCoords.Add(coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Metal and ice bars have their own times in the settings; any other speciality gets 0.
        float lifeTime = _tileSpeciality switch
        {
            TileSpeciality.MetalBar => proxy.Settings.MetalBarDestroyBusyTime,
            TileSpeciality.IceBar => proxy.Settings.IceBarDestroyBusyTime,
            _ => 0,
        };

        proxy.TileTickPlayer.BoardObjectFactory.CreateStaticOccupier(lifeTime, _coords.ToEngineVector2());
        // The action needn't hold the cell for that time, as the occupier stays on the board by
        // itself.
        ReleaseAllCoords();
    }
}
