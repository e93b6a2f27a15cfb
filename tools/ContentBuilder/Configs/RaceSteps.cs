/*
 * Makes one check if there is a file of races, and none otherwise; a missing file of stages is
 * passed on as null for the step to handle.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class RaceSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        RowSteps.Find(folders, nameof(RaceGameEventConfig)) is { } races
            ? [new RaceStep(
                races,
                RowSteps.Find(folders, nameof(RaceStageConfig)),
                folders.SourceFiles("texts", "EN.json", withSubfolders: true))]
            : [];
}
