/*
 * Finds a settings file in the content folder and deserializes it strictly, with converters for
 * enums, curves, tints and sprites. The overload by name fetches the bytes and passes the folder's
 * sprite lookup on to the other overload, which does the parsing and also serves callers that hold
 * the JSON themselves.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Content;
using Tilewind.Core.Serialization;

namespace Tilewind.Content.Settings;

/// <summary>Reads what designers tune: the files of the settings folder.</summary>
public static class SettingsReader
{
    /// <summary>The settings of that name; what the file leaves out keeps its default.</summary>
    public static T Read<T>(ContentFolder content, string name)
    {
        string path = ContentPaths.Setting(name);
        byte[] json = content.ReadSettings(name) ?? throw new FileNotFoundException($"No bundle holds {path}");
        return Read<T>(json, path, content.FindSprite);
    }

    public static T Read<T>(ReadOnlySpan<byte> json, string path, Func<string, Sprite?> findSprite)
    {
        // A copy leaves the shared options untouched, and the sprite converter is bound to this
        // call's lookup. Members that T lacks are refused, so a misspelt name raises an error.
        JsonSerializerOptions options = new(GameJson.Options)
        {
            Converters =
            {
                new JsonStringEnumConverter(),
                new CurveJsonConverter(),
                new TintJsonConverter(),
                new SpriteJsonConverter(findSprite),
            },
            UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        };

        try
        {
            return JsonSerializer.Deserialize<T>(json, options) ?? throw new JsonException("the file holds nothing");
        }
        catch (JsonException failure)
        {
            throw new InvalidDataException(
                $"{path}({failure.LineNumber + 1}): {failure.Path}: {failure.Message}",
                failure);
        }
    }
}
