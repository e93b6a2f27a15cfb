/*
 * Makes one check for the file of royales if there is one, and none otherwise.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class RoyaleSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        folders.SourceFiles(RowSteps.Folder, $"{nameof(RoyaleGameEventConfig)}.json").Select(static file => new RoyaleStep(file));
}
