using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Finds the checks that compare the scenes and the system row with the levels of the main map.</summary>
public sealed class SceneSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string? Table(string name) => folders.SourceFiles(RowSteps.Folder, $"{name}.json").FirstOrDefault();

        IReadOnlyCollection<string> levels = folders.SourceFiles("levels/main", "*.txt");
        if (Table(nameof(ScenesConfig)) is { } scenes && Table(nameof(SceneTaskConfig)) is { } tasks)
            yield return new SceneStep(scenes, tasks, levels);
        if (Table(nameof(SystemConfig)) is { } system && levels.Count > 0)
            yield return new LevelCountStep(system, levels);
    }
}
