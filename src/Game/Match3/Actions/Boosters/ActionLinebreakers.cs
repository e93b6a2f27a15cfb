/*
 * Sends one rocket from a cell in each given direction. InitialExecution first marks the cells on
 * every path with MarkTargets, then hands Launch to HitGate.WhenLanded, which has the wait
 * parameters and settles when the rockets start. Launch passes each rocket the targets made for
 * its direction, and _rocketId ties the two together.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Actions.Boosters;

/// <summary>Launches the rockets of a line breaker.</summary>
public sealed class ActionLinebreakers : Match3ActionBase
{
    private readonly Coords _coords;
    private readonly Dictionary<CardinalDirections, int> _distances;
    private readonly TileSpeciality _tileSpeciality;
    private readonly int _rocketId;
    private readonly HitWaitParams? _hitWaitParams;

    /// <param name="distances">The directions of the rockets, and how many steps take each off the board.</param>
    /// <param name="tileSpeciality">The booster that goes off.</param>
    public ActionLinebreakers(
        Coords coords,
        Dictionary<CardinalDirections, int> distances,
        TileSpeciality tileSpeciality,
        int rocketId,
        HitWaitParams? hitWaitParams)
    {
        _coords = coords;
        _distances = distances;
        _tileSpeciality = tileSpeciality;
        _rocketId = rocketId;
        _hitWaitParams = hitWaitParams;
        AffectedCoords.Add(coords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Create the markers first, because hits on these cells look for them before the rockets fly.
        List<(CardinalDirections Direction, List<IBoardObject> Targets)> rockets = [];
        // Each direction keeps its own list, because every rocket is created with the targets of
        // its own path only.
        foreach (CardinalDirections direction in _distances.Keys)
            rockets.Add((direction, MarkTargets(grid, proxy, direction)));

        HitGate.WhenLanded(this, _hitWaitParams, grid, proxy, () => Launch(proxy, rockets));
    }

    protected override string GetMembersString() => $"coords={_coords}";

    /// <summary>
    /// Walks outwards from the booster's cell and creates a target for each cell on the board.
    /// Distance 0 is included, so the booster's own cell gets a target for every direction.
    /// </summary>
    private List<IBoardObject> MarkTargets(Grid grid, PlaySimulationActionProxy proxy, CardinalDirections direction)
    {
        List<IBoardObject> targets = new(Grid.MaxDimensionX);
        // The loop does not stop at the edge; the Contains test drops the coordinates beyond it.
        for (int distance = 0; distance < Grid.MaxDimensionX; distance++)
        {
            // Boosters that a colour bomb has just made wait for its lightning, not for rockets.
            Coords coords = _coords.GoSingleCardinalDirection(direction, distance);
            // With no cell or tile the left side is null, which differs from ColorBombCombo, so
            // empty places get a target too.
            if (grid.Contains(coords) && grid.GetCell(coords)?.Tile?.Origin.CreatorType != Creator.ColorBombCombo)
                targets.Add(proxy.TileTickPlayer.BoardObjectFactory.CreateRocketTarget(_rocketId, coords, afterDeleted: null));
        }

        return targets;
    }

    private void Launch(
        PlaySimulationActionProxy proxy,
        List<(CardinalDirections Direction, List<IBoardObject> Targets)> rockets)
    {
        proxy.Vibrations.PlayHaptic(ImpactPreset.HeavyImpact, allowMultiple: false);
        // The cell was reserved until now, so that nothing else used it while the launch was
        // pending.
        ReleaseAllCoords();

        IBoardObjectFactory factory = proxy.TileTickPlayer.BoardObjectFactory;
        foreach ((CardinalDirections direction, List<IBoardObject> targets) in rockets)
            factory.CreateRocket(_rocketId, targets, direction.ToVector2(), _coords.ToEngineVector2());

        // Two directions make a line and play LineBreaker, while four play CrossBreaker. Rockets
        // from a bomb play neither sound here.
        if (_tileSpeciality != TileSpeciality.Bomb)
            AudioProxy.PlaySound(_distances.Count > 2 ? "CrossBreaker" : "LineBreaker");

        // The reservation is gone by now, so this occupier keeps the booster's cell busy for
        // BusyTime after the launch.
        factory.CreateStaticOccupier(proxy.Settings.TileDestroyByBooster.BusyTime, _coords.ToEngineVector2());
    }
}
