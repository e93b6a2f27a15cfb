using System.Text.Json;
using Tilewind.Core.Serialization;

namespace Tilewind.Content;

/// <summary>Reads what came with the program; a path has no extension.</summary>
public static class ResourceLoader
{
    /// <summary>The whole text, or null when there is none.</summary>
    public static string? LoadText(string path) => BuiltInContent.Find<string>(path);

    /// <summary>Deserialises a JSON text asset, or returns null.</summary>
    public static T? LoadJson<T>(string path)
        where T : class =>
        JsonFromText<T>(LoadText(path));

    /// <summary>Deserialises JSON. Returns null for an empty or invalid text.</summary>
    public static T? JsonFromText<T>(string? text)
        where T : class
    {
        if (string.IsNullOrEmpty(text))
            return null;

        try
        {
            return JsonSerializer.Deserialize<T>(text, GameJson.Options);
        }
        catch (Exception failure) when (failure is JsonException or NotSupportedException or InvalidOperationException)
        {
            EngineLog.Error($"Error LoadJson [{failure.Message}]");
            return null;
        }
    }

    public static SoundClip? LoadAudioClip(string path) => BuiltInContent.Find<SoundClip>(path);

    /// <summary>Every mixer at the path.</summary>
    public static SoundMixer[] LoadAudioMixer(string path) => BuiltInContent.Find<SoundMixer>(path) is { } mixer ? [mixer] : [];
}
