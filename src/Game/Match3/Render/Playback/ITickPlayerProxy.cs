using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Playback;

/// <summary>The queries that a falling tile makes about the cells on its path.</summary>
public interface ITickPlayerProxy
{
    /// <summary>Whether a tile's view stands on the cell or something blocks it.</summary>
    bool Occupied(Coords coords);

    /// <summary>Whether something other than a tile keeps the cell closed.</summary>
    bool CoordsAreBlocked(Coords coords);

    /// <summary>Lets the tile enter the cell when it is its turn.</summary>
    bool TryMoveTo(int tileId, Coords coords);

    void RemoveFromWaitingCoords(Coords coords);

    /// <summary>Notes that the tile on a cell waits to enter another.</summary>
    void AddToWaitingCoords(Coords coords, Coords waitingForCoords);

    /// <summary>Whether the tile on a cell waits for another cell, directly or behind others.</summary>
    bool IsWaitingForCoords(Coords coords, Coords waitingForCoords);
}
