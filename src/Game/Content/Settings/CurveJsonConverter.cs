/*
 * Chooses the kind of curve by the length of its points: pairs go to Curve.Lines, triples become
 * keys with a slope. Anything else ends in a JsonException, which SettingsReader turns into an
 * error with the file's path.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.Content.Settings;

/// <summary>A curve as a list of points: [time, value] between straight lines, or [time, value, slope] for a bend.</summary>
public sealed class CurveJsonConverter : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        float[][]? points = JsonSerializer.Deserialize<float[][]>(ref reader, options);
        if (points is { Length: > 0 })
        {
            // All points must agree: [[0,0],[1,1]] gives lines, while [[0,0],[1,1,0]] passes
            // neither test and is refused.
            if (Array.TrueForAll(points, static point => point.Length == 2))
                return Curve.Lines(Array.ConvertAll(points, static point => (point[0], point[1])));

            if (Array.TrueForAll(points, static point => point.Length == 3))
                return new Curve(Array.ConvertAll(points, static point => new CurveKey(point[0], point[1], point[2])));
        }

        throw new JsonException("A curve needs points of two numbers each, or of three");
    }

    /// <summary>
    /// Writes three numbers per key, so a curve read from pairs comes out as triples.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(
            writer,
            value.Keys.Select(static key => new[] { key.Time, key.Value, key.SlopeOut }).ToArray(),
            options);
}
