using Engine.Content;
using Tilewind.Content;

namespace Tilewind.App.Audio;

/// <summary>A set of sounds that are added and removed together and share one mixer.</summary>
public sealed class AudioContextSettings
{
    public string? MixerName { get; init; }

    public IReadOnlyList<AudioClipData> Clips { get; init; } = [];

    /// <summary>All sounds of a folder; their ids are the names of the files.</summary>
    internal static AudioContextSettings OfFolder(string mixerName, string folder)
    {
        List<AudioClipData> clips = [];
        foreach (BundleFile bundle in BuiltInContent.Folder?.Bundles ?? [])
        {
            foreach (string path in bundle.Paths)
            {
                string name = Path.GetFileNameWithoutExtension(path);
                if (path.Equals(ContentPaths.Sound(folder + name), StringComparison.OrdinalIgnoreCase))
                    clips.Add(new AudioClipData(name, bundle.FindSound(folder + name)));
            }
        }

        return new AudioContextSettings { MixerName = mixerName, Clips = clips };
    }
}
