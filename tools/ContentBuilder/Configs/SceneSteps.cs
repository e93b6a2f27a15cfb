using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Finds the checks that compare the scenes and the system row with the levels of the main map.</summary>
public sealed class SceneSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        IReadOnlyCollection<string> levels = folders.SourceFiles("levels/main", "*.txt");
        if (RowSteps.Find(folders, nameof(ScenesConfig)) is { } scenes
            && RowSteps.Find(folders, nameof(SceneTaskConfig)) is { } tasks)
            yield return new SceneStep(scenes, tasks, levels);

        if (RowSteps.Find(folders, nameof(SystemConfig)) is { } system && levels.Count > 0)
            yield return new LevelCountStep(system, levels);
    }
}
