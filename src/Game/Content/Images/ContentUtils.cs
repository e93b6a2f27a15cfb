using System.Globalization;
using Engine.Storage;

namespace Tilewind.Content.Images;

/// <summary>Names the files in which downloaded pictures are kept.</summary>
public static class ContentUtils
{
    public const string ImagePrefix = "image";
    public const string ImageExtension = ".qzvimg";

    public static string ImageUriToFilename(string uri) =>
        ImagePrefix + Hash(uri).ToString(CultureInfo.InvariantCulture) + ImageExtension;

    public static string ImageUriToLocalPath(string uri) => Path.Combine(GameFolders.Data, ImageUriToFilename(uri));

    /// <summary>Deletes the downloaded pictures and keeps the packaged ones.</summary>
    public static void DeleteAllCachedImages()
    {
        string list = PoiCacheFiles.CacheManifest;
        HashSet<string> packaged = File.Exists(list) ? [.. File.ReadAllLines(list)] : [];
        foreach (string file in Directory.GetFiles(GameFolders.Data, ImagePrefix + "*" + ImageExtension))
        {
            if (!packaged.Contains(Path.GetFileName(file)))
                File.Delete(file);
        }
    }

    /// <summary>
    /// Hashes a string for a cache file's name. The algorithm must never change, or earlier downloads are lost.
    /// </summary>
    private static int Hash(string text)
    {
        const uint start = 5381;
        const uint factor = 1566083941;
        uint even = start;
        uint odd = start;
        for (int i = 0; i < text.Length && text[i] != 0; i += 2)
        {
            even = unchecked(even * 33) ^ text[i];
            if (i + 1 == text.Length || text[i + 1] == 0)
                break;

            odd = unchecked(odd * 33) ^ text[i + 1];
        }

        return unchecked((int)(even + (odd * factor)));
    }
}
