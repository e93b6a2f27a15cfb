using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class DailyTaskSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string? Table(string name) => folders.SourceFiles(RowSteps.Folder, $"{name}.json").FirstOrDefault();

        return Table(nameof(DailyTasksConfig)) is { } tasks
            ? [new DailyTaskStep(tasks, Table(nameof(DailyTaskSettingsConfig)))]
            : [];
    }
}
