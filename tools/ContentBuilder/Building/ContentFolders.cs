namespace Tilewind.ContentBuilder.Building;

/// <summary>The input and output folders of the build.</summary>
/// <param name="Source">The content folder of the repository.</param>
/// <param name="Output">The folder of everything built.</param>
public sealed record ContentFolders(string Source, string Output)
{
    /// <summary>Built content that goes into bundles, under the path that it has there.</summary>
    public const string Assets = "assets/";

    /// <summary>The prefix of files that are installed beside the program.</summary>
    public const string Program = "program/";

    /// <summary>Templates and settings objects that the game's code builds, under the paths that bundles take them by.</summary>
    public IReadOnlyList<string> Templates { get; init; } = [];

    /// <summary>The files of a folder in the repository, in ordinal order; none when it is missing.</summary>
    public IReadOnlyList<string> SourceFiles(string folder, string pattern, bool withSubfolders = false) =>
        FilesIn(Path.Combine(Source, folder), pattern, withSubfolders);

    /// <summary>The files that earlier stages made for bundles, in ordinal order.</summary>
    public IReadOnlyList<string> BuiltAssets(string folder, string pattern) =>
        FilesIn(Path.Combine(Output, Assets, folder), pattern, withSubfolders: true);

    /// <summary>The path of a file in the content folder, the same on every system.</summary>
    public string PathInSource(string file) => Path.GetRelativePath(Source, file).Replace('\\', '/');

    /// <summary>The path that a built asset has in its bundle.</summary>
    public string PathInBundle(string asset) =>
        Path.GetRelativePath(Path.Combine(Output, Assets), asset).Replace('\\', '/');

    private static string[] FilesIn(string folder, string pattern, bool withSubfolders)
    {
        if (!Directory.Exists(folder))
            return [];

        var files = Directory.GetFiles(
            folder, pattern, withSubfolders ? SearchOption.AllDirectories : SearchOption.TopDirectoryOnly);
        Array.Sort(files, StringComparer.Ordinal);
        return files;
    }
}
