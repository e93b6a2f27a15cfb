using System.Collections;
using Engine.Storage;
using Tilewind.App;

namespace Tilewind.Content.Images;

/// <summary>Copies packaged versions of remote pictures into the download cache, so that they are not downloaded.</summary>
public sealed class PoiCacheFiles
{
    private const string ManifestName = "cache_manifest.txt";

    private readonly HashSet<string> _cacheManifest = [];
    private readonly HashSet<string> _streamingManifest = [];

    public static string BuildCachePath => Path.Combine(GameFolders.Packaged, "Cached");

    /// <summary>Names what was copied; the clean-up of downloaded pictures keeps those files.</summary>
    public static string CacheManifest => Path.Combine(GameFolders.Data, ManifestName);

    public static string StreamingManifest => Path.Combine(BuildCachePath, ManifestName);

    public void Initialize(ICoroutineExecutor executor) => executor.StartCoroutine(CopyNewFiles());

    /// <summary>Copies one file each frame.</summary>
    private IEnumerator CopyNewFiles()
    {
        Read(CacheManifest, _cacheManifest);
        Read(StreamingManifest, _streamingManifest);
        _streamingManifest.ExceptWith(_cacheManifest);
        if (_streamingManifest.Count == 0)
            yield break;

        foreach (string name in _streamingManifest)
        {
            Copy(Path.Combine(BuildCachePath, name), Path.Combine(GameFolders.Data, name));
            yield return null;
        }

        Copy(StreamingManifest, CacheManifest);
    }

    private static void Read(string file, HashSet<string> names)
    {
        if (File.Exists(file))
            names.UnionWith(File.ReadLines(file).Where(static name => name.Length > 0));
    }

    /// <summary>A picture that can't be copied is loaded again when it is needed.</summary>
    private void Copy(string source, string target)
    {
        try
        {
            File.Copy(source, target, overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"{source} was not copied: {failure.Message}", this);
        }
    }
}
