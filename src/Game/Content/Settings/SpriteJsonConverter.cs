using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.Content.Settings;

/// <summary>A picture by its name; one that does not exist stays empty.</summary>
public sealed class SpriteJsonConverter(Func<string, Sprite?> findSprite) : JsonConverter<Sprite>
{
    public override Sprite? Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        reader.GetString() is { } name ? findSprite(name) : null;

    public override void Write(Utf8JsonWriter writer, Sprite value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.Name);
}
