/*
 * Adds the check whenever the tasks table is found; the settings file may be null here, and the
 * step itself then reports it as missing.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class DailyTaskSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        RowSteps.Find(folders, nameof(DailyTasksConfig)) is { } tasks
            ? [new DailyTaskStep(tasks, RowSteps.Find(folders, nameof(DailyTaskSettingsConfig)))]
            : [];
}
