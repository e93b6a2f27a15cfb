/*
 * Gathers the row files that the store check reads into one step, and makes none when there are no
 * such files.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class StoreSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        List<string> files = [.. folders.SourceFiles(RowSteps.Folder, "*.json").Where(StoreStep.Reads)];
        return files.Count > 0 ? [new StoreStep(files)] : [];
    }
}
