/*
 * Reads a JSON file into a typed object and turns parse errors into a ContentException with file
 * and line. Both overloads end in the untyped Read; options that a caller passes replace the
 * shared ones entirely.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Reads the JSON files of the content folder; an unknown name or a wrong value is a mistake with its place.</summary>
public static class ContentJson
{
    public static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
    };

    public static T Read<T>(string file, JsonSerializerOptions? options = null) => (T)Read(file, typeof(T), options);

    public static object Read(string file, Type type, JsonSerializerOptions? options = null)
    {
        try
        {
            using var stream = File.OpenRead(file);
            return JsonSerializer.Deserialize(stream, type, options ?? Options)
                ?? throw new ContentException(file, "The file holds nothing");
        }
        catch (JsonException mistake)
        {
            throw new ContentException(file, mistake.Message, (int)(mistake.LineNumber ?? 0) + 1);
        }
    }
}
