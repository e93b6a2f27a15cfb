using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>All tables of rows together, because most of them travel in one file.</summary>
public sealed class RowSteps : StepSource
{
    public const string Folder = "config";

    public override BuildStage Stage => BuildStage.Sources;

    /// <summary>Returns the source file of a table, or null if there is none.</summary>
    public static string? Find(ContentFolders folders, string table) =>
        folders.SourceFiles(Folder, $"{table}.json").FirstOrDefault();

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles(Folder, "*.json");
        return files.Count == 0 ? [] : [new RowStep(files)];
    }
}
