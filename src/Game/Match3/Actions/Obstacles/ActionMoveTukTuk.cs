/*
 * Marks the cells of a tuk-tuk's route as targets and then sends the tuk-tuk over them. The
 * targets are created at once, while the tuk-tuk itself is created in the callback given to
 * HitGate. The cells stay held until that callback runs.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Drives a tuk-tuk off the board.</summary>
public sealed class ActionMoveTukTuk : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly CardinalDirections _direction;
    private readonly int _tuktukId;
    private readonly TileKinds _tuktukColor;
    private readonly List<Coords> _allCoords;
    private readonly HitWaitParams? _hitWaitParams;

    public ActionMoveTukTuk(
        Coords coords,
        TileKinds currentColor,
        CardinalDirections direction,
        int tuktukId,
        List<Coords> coordsList,
        HitWaitParams? hitWaitParams)
    {
        _coords = coords;
        _tuktukColor = currentColor;
        _direction = direction;
        _tuktukId = tuktukId;
        _allCoords = coordsList;
        _hitWaitParams = hitWaitParams;
        AffectedCoords.Add(coords);
        // The whole route is held along with the start, and a cell that is in both counts once.
        AffectedCoords.UnionWith(coordsList);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        // Made before the callback because CreateTukTuk needs the complete list. The targets share
        // _tuktukId with the tuk-tuk and keep the order of the route.
        List<IBoardObject> targets =
            _allCoords.ConvertAll(coords => factory.CreateTukTukTarget(_tuktukId, coords, afterDeleted: null));

        HitGate.WhenLanded(this, _hitWaitParams, grid, proxy, () =>
        {
            ReleaseAllCoords();
            // One step from the zero coords turns the direction into a vector of length one, such
            // as (1, 0) for a step along x.
            factory.CreateTukTuk(
                _tuktukId,
                (int)_tuktukColor,
                targets,
                default(Coords).GoSingleCardinalDirection(_direction).ToEngineVector2(),
                _coords.ToEngineVector2());
        });

        // The shake and the sound are outside the callback, so they don't depend on it.
        proxy.FXRenderer.ShakeBoard(_coords, ShakeSettingsType.TukTuk);
        AudioProxy.PlaySound("TukTukMove");
    }

    protected override string GetMembersString() => $"coords={_coords}";
}
