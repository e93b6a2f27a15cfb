/*
 * Answers what falling tiles ask about the board: whether a cell is taken or blocked, whether a
 * tile may enter it, and who waits for whom. TileMotionController asks before each change of cell
 * and keeps the waiting marks up to date. The marks form chains from cell to cell, which
 * IsWaitingForCoords follows to find tiles that wait for each other.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.BoardObjects;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Playback;

public sealed partial class TileTickPlayer
{
    // For the cell of a tile that can't fall on: the cell that it wants to enter.
    private readonly Dictionary<Coords, Coords> _waitingForCoords = [];
    /// <summary>
    /// Reused for each query, so its Coords must be set right before the scan.
    /// </summary>
    private readonly CoordsBoardObjectPredicate _coordsPredicate = new();

    public bool NotFrozen(int tileId) => IsMoving(_tileController.GetExistingTileView(tileId));

    public bool NotFrozen(Coords[]? coords) => coords is not null
        && Array.Exists(coords, place => IsMoving(_tileController.GetTileViewByCoord(place, allowLogError: false)));

    public bool AllFrozen()
    {
        foreach (TileView view in _tileController.TileViews)
        {
            if (IsMoving(view))
                return false;
        }

        return true;
    }

    public bool Occupied(Coords coords)
    {
        foreach (TileView view in _tileController.TileViews)
        {
            // Inactive views keep their coordinates but do not take up a cell.
            if (view.TileMotionController.CurrentlyOnCoords == coords && view.SceneObject.ActiveInHierarchy)
                return true;
        }

        return CoordsAreBlocked(coords);
    }

    public bool CoordsAreBlocked(Coords coords)
    {
        _coordsPredicate.Coords = coords;
        return AnyActiveObjectSatisfiesPredicate(_coordsPredicate);
    }

    public bool TryMoveTo(int tileId, Coords coords) =>
        BoardObjectFactory.GetFreeFallTarget(coords)?.TryMoveToCell(tileId) == true;

    public void AddToWaitingCoords(Coords coords, Coords waitingForCoords)
    {
        // A cell holds one mark. The first one stays if another is added.
        if (_waitingForCoords.TryAdd(coords, waitingForCoords))
            return;

        QzvDebug.LogError(
            LogCat.Match3,
            $"Tile at {coords} is already waiting for {waitingForCoords}. "
            + "leading to deadlocks if the same tile is waiting for multiple tiles.");
    }

    /// <summary>A new move starts with all tiles at rest, also after one that was cut short.</summary>
    public void ForgetWaitingTiles() => _waitingForCoords.Clear();

    public void RemoveFromWaitingCoords(Coords coords) => _waitingForCoords.Remove(coords);

    public bool IsWaitingForCoords(Coords coords, Coords waitingForCoords)
    {
        // The steps are counted, as a circle that the wanted cell is not part of has no end.
        Coords at = coords;
        // With marks A to B and B to C, asking whether A waits for C finds B first, then C, and
        // returns true. With A to B and B to A, it stops after two steps and returns false.
        for (int steps = _waitingForCoords.Count; steps > 0 && _waitingForCoords.TryGetValue(at, out Coords next); steps--)
        {
            if (next == waitingForCoords)
                return true;

            at = next;
        }

        return false;
    }

    /// <summary>
    /// A missing view counts as at rest, a blocked tile as moving.
    /// </summary>
    private static bool IsMoving(ITileView? view) =>
        view is TileView { TileMotionController.Mode: not TileTransformMode.Frozen };
}
