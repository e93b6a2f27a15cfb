using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Rows can name anything that the build makes, so they are checked when all of it is there.</summary>
public sealed class ReferenceSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Manifest;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var rows = folders.SourceFiles(RowSteps.Folder, "*.json");
        string built = Path.Combine(folders.Output, ConfigFile.Folder);
        if (rows.Count == 0)
            return [];

        var named = ReferenceStep.NamedFiles.SelectMany(file => Directory.GetFiles(built, $"{file}-*{ConfigFile.Extension}"));
        var levels = folders.SourceFiles("levels", "*.txt", withSubfolders: true);
        return [new ReferenceStep(rows, levels, [.. named.Order(StringComparer.Ordinal)])];
    }
}
