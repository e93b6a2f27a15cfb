using System.Numerics;

namespace Tilewind.Match3.Model.Boards;

public static class CoordsHelper
{
    /// <summary>Returns the coordinates rotated a quarter turn clockwise.</summary>
    public static Coords Prep(this Coords coords) => coords.Perp();

    public static bool IsAdjacent(Coords first, Coords second) =>
        Math.Abs(first.X - second.X) + Math.Abs(first.Y - second.Y) == 1;

    public static int DistanceBetweenCoordsOnTheSameLine(Coords first, Coords second)
    {
        if (first.X != second.X && first.Y != second.Y)
            throw new ArgumentException($"[CoordsHelper]: Coordinates not on the same line: {first} and {second}");

        return Math.Abs(first.X - second.X) + Math.Abs(first.Y - second.Y);
    }

    /// <summary>Enumerates the square around a position column by column, including coordinates off the board.</summary>
    public static IEnumerable<Coords> GetCoordsAround(this Coords coords, int distance, bool includeCenter)
    {
        for (int x = coords.X - distance; x <= coords.X + distance; x++)
        {
            for (int y = coords.Y - distance; y <= coords.Y + distance; y++)
            {
                Coords next = new(x, y);
                if (includeCenter || next != coords)
                    yield return next;
            }
        }
    }

    /// <summary>The centre of a cell in the board's local space.</summary>
    public static Vector3 GetPositionOfCoordinate(this Coords coords, Vector2 tileSize) =>
        new((coords.ToEngineVector2() * tileSize) + (tileSize / 2), 0);
}
