using System.Text.Json;
using System.Text.Json.Serialization;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.Records;

/// <summary>Reads a JSON object into texts, numbers, flags, lists and maps instead of JSON elements.</summary>
public sealed class PlainMapConverter : JsonConverter<Dictionary<string, object?>>
{
    public override Dictionary<string, object?> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonConvertExtensions.DeserializeDictionaryRecursively(
            JsonSerializer.Deserialize<Dictionary<string, object?>>(ref reader, options)!);

    public override void Write(Utf8JsonWriter writer, Dictionary<string, object?> value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, value, options);
}
