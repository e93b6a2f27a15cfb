using System.Numerics;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>Makes board objects, and keeps the order in which falling tiles may enter each cell.</summary>
public interface IBoardObjectFactory
{
    /// <summary>Blocks a cell for <paramref name="lifeTime"/> seconds, or indefinitely if that is 0 or less.</summary>
    IBoardObject CreateStaticOccupier(float lifeTime, Vector2 position);

    /// <summary>Blocks every cell of a rectangle, both corners included.</summary>
    void CreateOccupiersOver(float lifeTime, Coords bottomLeft, Coords topRight);

    void CreateOccupiersOver(float lifeTime, IReadOnlyCollection<Coords> cells);

    IBoardObject CreateRocketTarget(int rocketId, Coords coords, Action<Coords>? afterDeleted);

    void CreateRocket(int rocketId, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition);

    IBoardObject CreateTukTukTarget(int tukTukId, Coords coords, Action<Coords>? afterDeleted);

    void CreateTukTuk(int tukTukId, int color, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition);

    IBoardObject CreateDirectionBoosterTarget(int boosterId, Coords coords);

    void CreateVerticalBooster(int boosterId, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition);

    void CreateHorizontalBooster(int boosterId, List<IBoardObject> targets, Vector2 direction, Vector2 startPosition);

    IBoardObject CreateBoltTarget(int boltId, Coords coords, float activationDelay);

    void CreatePropellerTarget(Coords coords, int propellerId);

    void CreateFireWorksTarget(Coords coords, int fireWorksId);

    void CreateSkunkTarget(Coords coords, int skunkId);

    void CreateWhirlpoolTarget(int whirlpoolId, Coords coords, float lifeTime, Action<Coords>? afterDeleted);

    void CreateBombTarget(int bombId, Coords coords, float lifeTime);

    void MarkBombAsSpawned(int bombId);

    bool WasBombSpawned(int bombId);

    /// <summary>Resets the order of falls and the record of exploded bombs before a new move plays.</summary>
    void ClearFreeFallTargetPriority();

    /// <summary>Records the order in which the actions move tiles into each cell.</summary>
    void BuildFreeFallTargetPriority(IEnumerable<Match3ActionBase> actions);

    /// <summary>Whether an earlier action still brings a tile to the cell.</summary>
    bool AreThereFutureTargetLocks(Coords coords, int priority);

    void RemoveFutureTargetLock(Coords coords, int tileId);

    /// <summary>Forgets where a tile was going.</summary>
    void NotifyTileRemoved(int tileId);
}
