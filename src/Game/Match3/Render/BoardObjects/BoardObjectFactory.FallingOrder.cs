/*
 * Keeps for each cell the queue of tile ids that will fall into it, and for each tile one lock
 * with its last planned cell and the priority of the action that brings it.
 * BuildFreeFallTargetPriority fills both from the actions in the order given. Callers then take a
 * cell's queue from GetFreeFallTarget, or ask AreThereFutureTargetLocks whether an action of lower
 * priority number still has a tile on its way there. A tile that disappears has to be reported to
 * NotifyTileRemoved, or its id stays in the queue and the tiles behind it are refused.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;

namespace Tilewind.Match3.Render.BoardObjects;

// Tiles enter each cell in the order in which the simulation brought them there.
public sealed partial class BoardObjectFactory
{
    private readonly Dictionary<Coords, FreeFallTarget> _freeFallTargetPriority = [];
    private readonly List<FutureTargetLock> _futureTargetLocks = [];
    private readonly HashSet<int> _spawnedBombIds = [];

    public void MarkBombAsSpawned(int bombId) => _spawnedBombIds.Add(bombId);

    public bool WasBombSpawned(int bombId) => _spawnedBombIds.Contains(bombId);

    /// <summary>Starts the order anew, and forgets which bombs have gone off.</summary>
    public void ClearFreeFallTargetPriority()
    {
        _freeFallTargetPriority.Clear();
        _futureTargetLocks.Clear();
        _spawnedBombIds.Clear();
        player.ForgetWaitingTiles();
    }

    public void BuildFreeFallTargetPriority(IEnumerable<Match3ActionBase> actions)
    {
        foreach (Match3ActionBase action in actions)
        {
            if (action is not IFreeFallTargetPriority move)
                continue;

            if (!_freeFallTargetPriority.TryGetValue(move.Coords, out FreeFallTarget? target))
                _freeFallTargetPriority[move.Coords] = target = new FreeFallTarget();

            // The order of the actions becomes the order of entry. If they bring tile 7 and then
            // tile 9 to one cell, 9 may enter only after 7 has entered or been removed.
            target.Add(move.TileId);
            AddFutureTargetLock(move.Coords, move.TileId, action.Priority);
        }
    }

    public FreeFallTarget? GetFreeFallTarget(Coords coords) => _freeFallTargetPriority.GetValueOrDefault(coords);

    /// <summary>A tile has at most one lock, on the last cell planned for it.</summary>
    public void AddFutureTargetLock(Coords coords, int tileId, int priority)
    {
        _futureTargetLocks.RemoveAll(known => known.TileId == tileId);
        _futureTargetLocks.Add(new FutureTargetLock(coords, tileId, priority));
    }

    public bool AreThereFutureTargetLocks(Coords coords, int priority)
    {
        foreach (FutureTargetLock known in _futureTargetLocks)
        {
            if (known.Coords == coords && known.Priority < priority)
                return true;
        }

        return false;
    }

    public void RemoveFutureTargetLock(Coords coords, int tileId) =>
        _futureTargetLocks.RemoveAll(known => known.Coords == coords && known.TileId == tileId);

    public void NotifyTileRemoved(int tileId)
    {
        _futureTargetLocks.RemoveAll(known => known.TileId == tileId);
        foreach (FreeFallTarget target in _freeFallTargetPriority.Values)
            target.Remove(tileId);
    }
}
