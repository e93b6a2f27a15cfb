using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class SceneSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string? Table(string name) => folders.SourceFiles(RowSteps.Folder, $"{name}.json").FirstOrDefault();

        return Table(nameof(ScenesConfig)) is { } scenes && Table(nameof(SceneTaskConfig)) is { } tasks
            ? [new SceneStep(scenes, tasks, folders.SourceFiles("levels/main", "*.txt"))]
            : [];
    }
}
