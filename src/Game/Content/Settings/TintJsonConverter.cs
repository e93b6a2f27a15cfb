/*
 * Parses colours through Tint.TryParse and raises a JsonException for text it rejects. Writing
 * emits all four parts, alpha included.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.Content.Settings;

/// <summary>A colour as "#rrggbb" or "#rrggbbaa".</summary>
public sealed class TintJsonConverter : JsonConverter<Tint>
{
    /// <summary>
    /// Scales a part from 0..1 to a byte.
    /// </summary>
    private const float Full = 255;

    public override Tint Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        Tint.TryParse(reader.GetString(), out Tint tint) ? tint : throw new JsonException("This is not a colour like #1aa6ad");

    public override void Write(Utf8JsonWriter writer, Tint value, JsonSerializerOptions options) => writer.WriteStringValue(
        $"#{ToByte(value.R):x2}{ToByte(value.G):x2}{ToByte(value.B):x2}{ToByte(value.A):x2}");

    /// <summary>
    /// Clamping precedes the cast to keep it in range: 0.5 gives 127.5, rounded to 128 and written
    /// as 80, while 1.2 gives 306 and is held at 255.
    /// </summary>
    private static byte ToByte(float part) => (byte)Math.Clamp(MathF.Round(part * Full), 0, Full);
}
