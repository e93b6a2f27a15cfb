using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model;

/// <summary>Builds paths over the board: gondola tracks, and the curves of flights.</summary>
public static class PathFactory
{
    private const int ArcPoints = 20;

    /// <summary>Returns the water cells from the start to the nearest flag, or null if there is no path.</summary>
    public static List<Coords>? GetGondolaPath(Cell startCell, Grid grid)
    {
        Queue<Cell> next = new([startCell]);
        Dictionary<Cell, Cell?> reachedFrom = new() { [startCell] = null };

        while (next.TryDequeue(out Cell? cell))
        {
            if (cell.IsAnyOf(CellState.FlagEnd))
                return ListWayTo(cell, reachedFrom);

            foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
            {
                if (grid.TryGetCell(cell.Coords.GoSingleCardinalDirection(direction), out Cell? neighbour)
                    && neighbour.IsAnyOf(CellState.Water)
                    && reachedFrom.TryAdd(neighbour, cell))
                    next.Enqueue(neighbour);
            }
        }

        return null;
    }

    /// <summary>The angle of one step in degrees, 90 being north.</summary>
    public static int GetGondolaOrientation(Coords currentCoord, Coords nextCoord) =>
        CardinalDirectionsHelper.GetCardinalDirectionFromCoords(currentCoord, nextCoord) switch
        {
            CardinalDirections.E => 0,
            CardinalDirections.N => 90,
            CardinalDirections.S => 270,
            _ => 180,
        };

    public static (int SizeX, int SizeY) GetGondolaSize(int orientation) => orientation is 90 or 270 ? (1, 2) : (2, 1);

    private static List<Coords> ListWayTo(Cell goal, Dictionary<Cell, Cell?> reachedFrom)
    {
        List<Coords> way = [];
        for (Cell? cell = goal; cell is not null; cell = reachedFrom[cell])
            way.Add(cell.Coords);

        way.Reverse();
        return way;
    }

    /// <summary>Returns a path to the end through one point beside the first half of the way.</summary>
    public static Vector3[] GetTwoPointsSimplePath(Vector2 start, Vector2 end, float perpOffsetPercent)
    {
        Vector2 aside = GetNormal(start, end) * Vector2.Distance(start, end) * perpOffsetPercent;
        return [Flat(((start + GetMiddle(start, end)) / 2) + aside), Flat(end)];
    }

    /// <summary>Returns a path to the end through two points, each at a random distance beside the way.</summary>
    public static Vector3[] GetThreePointsRandomPath(Vector2 start, Vector2 end, float minOffset, float maxOffset, float mod)
    {
        float length = Vector2.Distance(start, end);
        Vector2 normal = GetNormal(start, end);
        Vector2 middle = GetMiddle(start, end);
        float first = ShowRandom.Between(length * minOffset, length * maxOffset);
        float second = ShowRandom.Between(length * minOffset, length * maxOffset);

        return
        [
            Flat(((start + middle) / 2) + (normal * first * mod)),
            Flat(((end + middle) / 2) + (normal * second * mod)),
            Flat(end),
        ];
    }

    /// <summary>Returns a random three-point path that begins with a swing to the side.</summary>
    public static Vector3[] GetThreePointsRandomPathWithAnticipation(
        Vector2 start,
        Vector2 end,
        float minOffset,
        float maxOffset,
        Vector2 anticipation,
        float mod)
    {
        Vector3[] path = GetThreePointsRandomPath(start, end, minOffset, maxOffset, mod);
        float swing = Math.Abs(anticipation.X * Vector2.Distance(start, end));
        Vector3 aside = new(start.X + ShowRandom.Between(-swing, swing), start.Y + ((end.Y - start.Y) * anticipation.Y), 0);
        return [Flat(start), aside, .. path];
    }

    public static Vector3[] GetPathForBoost(Vector2 start, Vector2 end, float offset, float mod)
    {
        Vector2 aside = GetNormal(start, end) * Vector2.Distance(start, end) * offset * mod;
        Vector2 middle = GetMiddle(start, end);
        return [Flat(((start + middle) / 2) + aside), Flat(((end + middle) / 2) + aside), Flat(end)];
    }

    /// <summary>Returns half an ellipse to the left of the straight line, without its start.</summary>
    public static Vector3[] GetCircPath(Vector2 start, Vector2 end, float eccentricity)
    {
        if (Vector2.DistanceSquared(start, end) < 1e-10f)
            return [Flat(end)];

        Vector2 normal = GetNormal(start, end);
        Vector2 middle = GetMiddle(start, end);
        float radiusSquared = Vector2.DistanceSquared(start, end) / 4;
        Vector3[] path = new Vector3[ArcPoints];

        for (int i = 1; i < ArcPoints; i++)
        {
            Vector2 point = Vector2.Lerp(start, end, (float)i / ArcPoints);
            float fromMiddle = Math.Min(Vector2.DistanceSquared(point, middle), radiusSquared);
            path[i - 1] = Flat(point + (normal * MathF.Sqrt(radiusSquared - fromMiddle) * eccentricity));
        }

        path[^1] = Flat(end);
        return path;
    }

    private static Vector2 GetMiddle(Vector2 start, Vector2 end) => (start + end) / 2;

    private static Vector2 GetNormal(Vector2 start, Vector2 end)
    {
        Vector2 way = end - start;
        return way.Length() <= 1e-5f ? Vector2.Zero : new Vector2(-way.Y, way.X) / way.Length();
    }

    private static Vector3 Flat(Vector2 point) => new(point, 0);
}
