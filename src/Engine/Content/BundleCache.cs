using System.Text;
using Engine.Loop;
using Engine.Storage;

namespace Engine.Content;

/// <summary>Keeps downloaded bundles from run to run, by their address and the hash of their content.</summary>
public static class BundleCache
{
    private const string FolderName = "DownloadedBundles";
    private const int DaysKeptUnused = 150;

    public static string Folder => Path.Combine(GameFolders.Data, FolderName);

    public static bool Contains(string address, string hash) => File.Exists(PathOf(address, hash));

    /// <summary>The kept bundle, or null. One that was damaged since is thrown away.</summary>
    public static BundleFile? Open(string address, string hash)
    {
        string path = PathOf(address, hash);
        if (!File.Exists(path))
            return null;

        try
        {
            var bundle = BundleFile.Open(path, hash);
            NoteUse(path);
            return bundle;
        }
        catch (InvalidDataException)
        {
            File.Delete(path);
            return null;
        }
    }

    /// <summary>Verifies a downloaded bundle's hash, writes the bundle to the cache and opens it.</summary>
    /// <remarks>If the write fails, the bundle is opened from memory and is not cached.</remarks>
    /// <exception cref="InvalidDataException">The content does not match <paramref name="hash"/>.</exception>
    public static BundleFile Add(string address, string hash, byte[] content)
    {
        string actual = ContentHash.Compute(content);
        if (actual != hash)
            throw new InvalidDataException($"{address} has the hash {actual} instead of {hash}");

        string path = PathOf(address, hash);
        try
        {
            RemoveUnused();
            SafeFile.Write(path, content);
            NoteUse(path);
            return BundleFile.Open(path);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"{address} can't be kept: {failure.Message}");
            return BundleFile.Open(address, content);
        }
    }

    /// <summary>
    /// Returns the cache file of a bundle. Address and hash are outside input, so neither is used in the name unchanged.
    /// </summary>
    private static string PathOf(string address, string hash) =>
        Path.Combine(Folder, ContentHash.Compute(Encoding.UTF8.GetBytes($"{address} {hash}")) + BundleFile.Extension);

    private static void NoteUse(string path)
    {
        try
        {
            File.SetLastWriteTimeUtc(path, GameLoop.Current.Clock.GetUtcNow().UtcDateTime);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The bundle opens all the same, but may be removed too early.
        }
    }

    private static void RemoveUnused()
    {
        if (!Directory.Exists(Folder))
            return;

        DateTime oldest = GameLoop.Current.Clock.GetUtcNow().UtcDateTime.AddDays(-DaysKeptUnused);
        foreach (string file in Directory.GetFiles(Folder))
        {
            if (File.GetLastWriteTimeUtc(file) < oldest)
                File.Delete(file);
        }
    }
}
