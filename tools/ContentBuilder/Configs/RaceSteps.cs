using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class RaceSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string? Table(string name) => folders.SourceFiles(RowSteps.Folder, $"{name}.json").FirstOrDefault();
        return Table(nameof(RaceGameEventConfig)) is { } races
            ? [new RaceStep(races, Table(nameof(RaceStageConfig)), folders.SourceFiles("texts", "EN.json", withSubfolders: true))]
            : [];
    }
}
