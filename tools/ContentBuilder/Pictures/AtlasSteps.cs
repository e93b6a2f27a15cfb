/*
 * Finds the picture folders, at any depth, and makes one AtlasStep for each that directly holds
 * files. Each step gets its own files, and also the full lists of pictures and rigs, since scenes
 * and figures may refer to other folders.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Every folder of pictures becomes an atlas with the name of the folder.</summary>
public sealed class AtlasSteps : StepSource
{
    private const string Folder = "pictures";

    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        IReadOnlyList<string> all = folders.SourceFiles(Folder, "*.*", withSubfolders: true);
        IReadOnlyList<string> rigs = folders.SourceFiles("rigs", "*.json");
        return all
            .GroupBy(file => Path.GetDirectoryName(file)!)
            .Select(files => new AtlasStep(AtlasName(folders, files.Key), files.Key, files.ToList(), all, rigs));
    }

    /// <summary>
    /// With forward slashes on each platform, so pictures\a\b becomes a/b.
    /// </summary>
    private static string AtlasName(ContentFolders folders, string folder) =>
        Path.GetRelativePath(Path.Combine(folders.Source, Folder), folder).Replace('\\', '/');
}
