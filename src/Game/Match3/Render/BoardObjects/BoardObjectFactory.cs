/*
 * Creates the objects that live only during playback and hands each one to the tile player:
 * standing markers through Mark, flying movers through Fly. A mover receives the list of the
 * markers on its way and deletes them as it reaches them. The class also holds the plan for
 * falling tiles, with a queue per cell and one lock per tile, which is cleared, then built from
 * the actions, then used up as tiles enter or vanish.
 */
using System.Numerics;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.BoardObjects;

public sealed class BoardObjectFactory(M3Settings settings, TileTickPlayer player) : IBoardObjectFactory
{
    /// <summary>
    /// Markers and movers draw from the same counter, so their ids do not collide.
    /// ClearFreeFallTargetPriority does not reset it.
    /// </summary>
    private int _boardObjectIdCounter;

    private readonly Dictionary<Coords, FreeFallTarget> _freeFallTargetPriority = [];
    private readonly List<FutureTargetLock> _futureTargetLocks = [];
    private readonly HashSet<int> _spawnedBombIds = [];

    /// <summary>
    /// The point is turned into a cell first, so the marker stands at the cell's own position and
    /// not at the given point. With a lifeTime of 0 or less it does not time out and stays until
    /// something deletes it.
    /// </summary>
    public IBoardObject CreateStaticOccupier(float lifeTime, Vector2 position) =>
        Mark(BoardObjectKind.StaticInvisibleOccupier, 0, new Coords(position), lifeTime);

    /// <summary>
    /// Both corners are included: from (1, 1) to (2, 3) makes 2 × 3 = 6 occupiers. If topRight lies
    /// left of or below bottomLeft, none is made.
    /// </summary>
    public void CreateOccupiersOver(float lifeTime, Coords bottomLeft, Coords topRight)
    {
        for (int x = bottomLeft.X; x <= topRight.X; x++)
        {
            for (int y = bottomLeft.Y; y <= topRight.Y; y++)
                Mark(BoardObjectKind.StaticInvisibleOccupier, 0, new Coords(x, y), lifeTime);
        }
    }

    public void CreateOccupiersOver(float lifeTime, IReadOnlyCollection<Coords> cells)
    {
        foreach (Coords coords in cells)
            Mark(BoardObjectKind.StaticInvisibleOccupier, 0, coords, lifeTime);
    }

    // Hits on a rocket's cells wait for the rocket itself, so its markers need no notification.
    public IBoardObject CreateRocketTarget(int rocketId, Coords coords, Action<Coords>? afterDeleted) =>
        Mark(BoardObjectKind.RocketTarget, rocketId, coords);

    public void CreateRocket(int rocketId, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition) =>
        Fly(
            BoardObjectKind.Rocket,
            rocketId,
            targets,
            new MoverCourse(FxType.LineBreaker, startPosition, direction, settings.RocketSpeed, settings.RocketAcceleration));

    /// <summary>
    /// The marker calls afterDeleted from its AfterDeleted, not from Delete, so the callback comes
    /// later than the deletion itself.
    /// </summary>
    public IBoardObject CreateTukTukTarget(int tukTukId, Coords coords, Action<Coords>? afterDeleted) =>
        Mark(BoardObjectKind.TukTukTarget, tukTukId, coords, afterDeleted: afterDeleted);

    /// <summary>
    /// The colour travels in the course, because the effect exists only from SpawnView on and gets
    /// its colour there.
    /// </summary>
    public void CreateTukTuk(
        int tukTukId,
        int color,
        List<IBoardObject> targets,
        Vector2 direction,
        Vector2 startPosition) =>
        Fly(
            BoardObjectKind.TukTuk,
            tukTukId,
            targets,
            new MoverCourse(
                FxType.TukTukEffect,
                startPosition,
                direction,
                settings.TukTukSpeed,
                settings.TukTukAcceleration,
                Color: color));

    /// <summary>
    /// Markers of this kind block falling tiles through TargetMarker.CanBlockRect, so they have to
    /// be deleted before tiles can use the cells again. They have no timer; the booster's mover
    /// deletes those in its list.
    /// </summary>
    public IBoardObject CreateDirectionBoosterTarget(int boosterId, Coords coords) =>
        Mark(BoardObjectKind.DirectionalBoosterTarget, boosterId, coords);

    /// <summary>Creates a vertical booster that starts from the bottom row.</summary>
    public void CreateVerticalBooster(int boosterId, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition) =>
        Fly(
            BoardObjectKind.DirectionalBooster,
            boosterId,
            targets,
            new MoverCourse(
                FxType.VerticalBooster,
                startPosition with { Y = 0 },
                direction,
                settings.VerticalBoosterSpeed,
                settings.VerticalBoosterAcceleration,
                settings.VerticalBoosterAnticipationDelay));

    /// <summary>
    /// Keeps only the row of startPosition and takes the column from the settings: with (5, 3) and
    /// an offset of -2 the flight begins at (-2, 3). No anticipation delay is passed, so it moves
    /// from its first step.
    /// </summary>
    public void CreateHorizontalBooster(int boosterId, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition) =>
        Fly(
            BoardObjectKind.DirectionalBooster,
            boosterId,
            targets,
            new MoverCourse(
                FxType.HorizontalBooster,
                startPosition with { X = settings.HorizontalBoosterOffset },
                direction,
                settings.HorizontalBoosterSpeed,
                settings.HorizontalBoosterAcceleration));

    /// <summary>
    /// The delay does not run from creation. TargetMarker holds the timer of this kind back until
    /// NoticeWaiting is called.
    /// </summary>
    public IBoardObject CreateBoltTarget(int boltId, Coords coords, float activationDelay) =>
        Mark(BoardObjectKind.BoltTarget, boltId, coords, activationDelay);

    /// <summary>
    /// Nothing is returned and no lifetime is set, so the marker stays until other code deletes it.
    /// </summary>
    public void CreatePropellerTarget(Coords coords, int propellerId) =>
        Mark(BoardObjectKind.PropellerTarget, propellerId, coords);

    public void CreateFireWorksTarget(Coords coords, int fireWorksId) =>
        Mark(BoardObjectKind.FireWorksTarget, fireWorksId, coords);

    public void CreateSkunkTarget(Coords coords, int skunkId) =>
        Mark(BoardObjectKind.SkunkTarget, skunkId, coords);

    /// <summary>
    /// The marker ends by its timer or by an earlier deletion. In both cases the callback comes
    /// from AfterDeleted and runs once.
    /// </summary>
    public void CreateWhirlpoolTarget(int whirlpoolId, Coords coords, float lifeTime, Action<Coords>? afterDeleted) =>
        Mark(BoardObjectKind.WhirlpoolTarget, whirlpoolId, coords, lifeTime, afterDeleted);

    public void CreateBombTarget(int bombId, Coords coords, float lifeTime) =>
        Mark(BoardObjectKind.BombTarget, bombId, coords, lifeTime);

    /// <summary>
    /// Registers the marker with the player before returning it, so callers must not add it again.
    /// The default lifeTime of 0 means no timeout.
    /// </summary>
    private TargetMarker Mark(
        BoardObjectKind kind,
        int effectId,
        Coords coords,
        float lifeTime = 0,
        Action<Coords>? afterDeleted = null)
    {
        var marker = new TargetMarker(_boardObjectIdCounter++, kind, effectId, coords, lifeTime, afterDeleted);
        player.AddObject(marker);
        return marker;
    }

    /// <summary>
    /// The mover keeps this very list and walks through it in each step of its flight, so later
    /// changes to the list affect the flight.
    /// </summary>
    private void Fly(BoardObjectKind kind, int effectId, List<IBoardObject> targets, MoverCourse course) =>
        player.AddObject(new Mover(_boardObjectIdCounter++, kind, effectId, course, targets));

    public void MarkBombAsSpawned(int bombId) => _spawnedBombIds.Add(bombId);

    public bool WasBombSpawned(int bombId) => _spawnedBombIds.Contains(bombId);

    /// <summary>Starts the order again, and forgets which bombs have gone off.</summary>
    public void ClearFreeFallTargetPriority()
    {
        // Queues and locks describe the same plan and are emptied together. A lock left over would
        // report a tile that no longer comes.
        _freeFallTargetPriority.Clear();
        _futureTargetLocks.Clear();
        _spawnedBombIds.Clear();
        player.ForgetWaitingTiles();
    }

    /// <summary>
    /// Appends to the present plan and does not clear it. Call ClearFreeFallTargetPriority first
    /// when a new plan begins, or the old entries stay in front of the new ones.
    /// </summary>
    public void BuildFreeFallTargetPriority(IEnumerable<Match3ActionBase> actions)
    {
        foreach (Match3ActionBase action in actions)
        {
            if (action is not IFreeFallTargetPriority move)
                continue;

            if (!_freeFallTargetPriority.TryGetValue(move.Coords, out FreeFallTarget? target))
                _freeFallTargetPriority[move.Coords] = target = new FreeFallTarget();

            // A tile that passes (2, 5), (2, 4) and (2, 3) is queued in all three cells. Each new
            // lock replaces the tile's former one, so only (2, 3) stays locked.
            target.Add(move.TileId);
            AddFutureTargetLock(move.Coords, move.TileId, action.Priority);
        }
    }

    /// <summary>
    /// Null means that no tile was planned for the cell. A queue whose tiles have all entered is
    /// still returned, but empty.
    /// </summary>
    public FreeFallTarget? GetFreeFallTarget(Coords coords) => _freeFallTargetPriority.GetValueOrDefault(coords);

    /// <summary>A tile has at most one lock, on the last cell planned for it.</summary>
    public void AddFutureTargetLock(Coords coords, int tileId, int priority)
    {
        _futureTargetLocks.RemoveAll(known => known.TileId == tileId);
        _futureTargetLocks.Add(new FutureTargetLock(coords, tileId, priority));
    }

    /// <summary>
    /// Only a smaller number counts. With a lock of priority 4 on the cell, a query with 5 gives
    /// true, while 4 or 3 gives false, so an action is not held up by its own lock.
    /// </summary>
    public bool AreThereFutureTargetLocks(Coords coords, int priority)
    {
        foreach (FutureTargetLock known in _futureTargetLocks)
        {
            if (known.Coords == coords && known.Priority < priority)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Cell and tile must both match, so a tile that reaches a cell on its way keeps the lock on
    /// its last one.
    /// </summary>
    public void RemoveFutureTargetLock(Coords coords, int tileId) =>
        _futureTargetLocks.RemoveAll(known => known.Coords == coords && known.TileId == tileId);

    /// <summary>
    /// The id leaves the queues of all cells, since a tile that is gone can't enter and would hold
    /// up those behind it.
    /// </summary>
    public void NotifyTileRemoved(int tileId)
    {
        _futureTargetLocks.RemoveAll(known => known.TileId == tileId);
        foreach (FreeFallTarget target in _freeFallTargetPriority.Values)
            target.Remove(tileId);
    }
}
