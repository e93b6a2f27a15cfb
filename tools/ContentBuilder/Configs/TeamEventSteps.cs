/*
 * Makes one step for each file named after the team event table, and so none where there is no
 * such file.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class TeamEventSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        folders.SourceFiles(RowSteps.Folder, $"{nameof(TeamEventConfig)}.json").Select(static file => new TeamEventStep(file));
}
