using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>All tables of rows together, because most of them travel in one file.</summary>
public sealed class RowSteps : StepSource
{
    public const string Folder = "config";

    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles(Folder, "*.json");
        return files.Count == 0 ? [] : [new RowStep(files)];
    }
}
