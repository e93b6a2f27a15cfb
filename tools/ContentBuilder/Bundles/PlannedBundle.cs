using Engine.Content;
using Tilewind.Content.Assets.Loaders;
using Tilewind.Content.Bundles;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>A bundle to be written, with the built files that go into it.</summary>
public sealed record PlannedBundle(string Name, BundleRow Row)
{
    private const string RemoteFolder = "remote/";

    private static readonly string s_localFolder =
        $"{ContentFolders.Program}{ContentFolder.BundleFolder}/{BundleConstants.GetPlatformName()}/";

    public List<string> Files { get; } = [];

    /// <summary>Names of templates and settings objects that the game asks this bundle for.</summary>
    public List<string> Templates { get; } = [];

    public bool IsLocal => Row.Type == BundleRow.Local;

    /// <summary>Returns the file's path: beside the program, or in the folder layout of a download server.</summary>
    public string PathFor(string hash)
    {
        string folder = IsLocal ? s_localFolder : $"{RemoteFolder}v{Row.Version}/{BundleConstants.GetPlatformName()}/";
        return $"{folder}{Name}_{hash}{BundleFile.Extension}";
    }

    /// <summary>The hash in the name of the written file.</summary>
    public string FindHash(ContentFolders folders)
    {
        string pattern = Path.Combine(folders.Output, PathFor(new string('?', ContentHash.Length)));
        string file = Directory.GetFiles(Path.GetDirectoryName(pattern)!, Path.GetFileName(pattern)).Single();
        return Path.GetFileNameWithoutExtension(file)[^ContentHash.Length..];
    }

    /// <summary>All names, in lower case, by which the game asks this bundle for something.</summary>
    public IEnumerable<string> AssetNames(ContentFolders folders)
    {
        var paths = Files.Select(folders.PathInBundle).ToList();
        var names = paths.Select(ContentPaths.AssetName).OfType<string>().Concat(Templates);

        // Level files are looked up by their folder.
        var levels = paths.Where(path => path.StartsWith(ContentPaths.Levels, StringComparison.Ordinal));
        return names.Concat(levels.Select(Match3LevelsLoader.GetLevelAssetName))
            .Select(name => name.ToLowerInvariant()).Distinct();
    }
}
