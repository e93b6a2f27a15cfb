using System.Numerics;
using System.Text.Json.Nodes;

namespace Tilewind.ContentBuilder.World;

/// <summary>Reads the outlines of the land from a TopoJSON file. A point is its longitude and its latitude.</summary>
public static class Coastlines
{
    /// <summary>Returns closed rings, without the islets that would only be specks on the globe.</summary>
    public static IEnumerable<Vector2[]> Read(string topology)
    {
        const float smallestDegrees = 0.45f;
        JsonNode root = JsonNode.Parse(topology)!;
        Vector2 scale = PointOf(root["transform"]!["scale"]);
        Vector2 origin = PointOf(root["transform"]!["translate"]);
        Vector2[][] arcs = [.. root["arcs"]!.AsArray().Select(ReadArc)];
        return root["objects"]!["land"]!["geometries"]!.AsArray()
            .SelectMany(static geometry => geometry!["arcs"]!.AsArray())
            .SelectMany(static polygon => polygon!.AsArray())
            .Select(ring => Unwrap([.. ring!.AsArray().SelectMany(index => Follow((int)index!))]))
            .Where(static ring => Vector2.Distance(ring.Aggregate(Vector2.Min), ring.Aggregate(Vector2.Max)) >= smallestDegrees);

        // Each point of an arc is given as the step from the one before.
        Vector2[] ReadArc(JsonNode? steps)
        {
            Vector2 place = Vector2.Zero;
            return [.. steps!.AsArray().Select(step => ((place += PointOf(step)) * scale) + origin)];
        }

        IEnumerable<Vector2> Follow(int index) => index >= 0 ? arcs[index] : Enumerable.Reverse(arcs[~index]);
    }

    /// <summary>
    /// Lets longitudes run on beyond 180 where a ring crosses the date line, which would otherwise streak across the map.
    /// A ring that goes all around the earth is closed over the south pole.
    /// </summary>
    public static Vector2[] Unwrap(Vector2[] ring)
    {
        for (int i = 1; i < ring.Length; i++)
            ring[i].X -= 360 * MathF.Round((ring[i].X - ring[i - 1].X) / 360);

        bool circlesPole = Math.Abs(ring[^1].X - ring[0].X) > 180;
        return circlesPole ? [.. ring, ring[^1] with { Y = -90 }, ring[0] with { Y = -90 }] : ring;
    }

    private static Vector2 PointOf(JsonNode? pair) => new((float)pair![0]!, (float)pair[1]!);
}
