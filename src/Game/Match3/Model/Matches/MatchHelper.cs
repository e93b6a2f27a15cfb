using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Matches;

public static class MatchHelper
{
    /// <summary>The cells of a square: the lower row from the left, then the upper one.</summary>
    public static Coords SquareCoordsFromIndex(int index, Coords bottomLeft)
    {
        if (index is < 0 or > 3)
            throw new NotImplementedException($"SquareCoordsFromIndex only supports [0,3] not {index}");

        return new Coords(bottomLeft.X + (index % 2), bottomLeft.Y + (index / 2));
    }

    /// <summary>Whether one more hit would kill the tile; it is tried on a copy.</summary>
    public static bool WillTileDieIfHit(Tile? tile)
    {
        if (tile is null)
            return false;

        // Most tiles are plain, and a copy for each hit would cost more than the rest of the hit.
        if (!tile.HasAnyArmor() && tile.IsNoneOf(TileState.SandMod | TileState.Invincible))
            return tile.HitPoints <= 1;

        Tile copy = tile.Clone();
        copy.ReduceHitPoints();
        return copy.IsDead;
    }
}
