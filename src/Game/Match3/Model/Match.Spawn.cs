using Tilewind.Core.Containers;

namespace Tilewind.Match3.Model;

public readonly partial struct Match
{
    /// <summary>
    /// Where the special tile of this match goes: on a preferred cell, else on the tile that settled last, else in the middle.
    /// </summary>
    public Coords GetSpawnCoord(IReadOnlyList<Coords>? preferredCoords, FixedSizeQueue<int>? lastSettledTileIds, Grid? grid)
    {
        if (preferredCoords is not null)
        {
            List<Coords> preferredInside = preferredCoords.Where(Contains).ToList();
            if (preferredInside.Count > 0)
                return preferredInside.Count == 1 ? preferredInside[0] : preferredInside.DeterministicRandomInSelf();
        }

        return FindLastSettled(lastSettledTileIds, grid) ?? GetSpawnCoord(grid);
    }

    public Coords GetSpawnCoord(Grid? grid) => (MatchType, Length) switch
    {
        (MatchType.Normal, 3) => GetCoords(1),
        (MatchType.Normal, 4 or 5) => GetCoords(2),
        _ => Start,
    };

    private Coords? FindLastSettled(FixedSizeQueue<int>? lastSettledTileIds, Grid? grid)
    {
        if (lastSettledTileIds is null || grid is null)
            return null;

        // The queue runs from the oldest to the newest, so the last one found is wanted.
        Coords? lastSettled = null;
        foreach (int tileId in lastSettledTileIds)
            lastSettled = FindTile(tileId, grid) ?? lastSettled;

        return lastSettled;
    }

    private Coords? FindTile(int tileId, Grid grid)
    {
        foreach (Coords coords in this)
        {
            if (grid.TryGetCell(coords, out Cell? cell) && cell.Tile is { } tile && tile.Id == tileId)
                return coords;
        }

        return null;
    }
}
