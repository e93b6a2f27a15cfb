/*
 * Makes a single flag step when the source folder of the flags holds a JSON file, and passes these
 * files on as its inputs.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Flags;

/// <summary>Makes the atlas of the country flags.</summary>
public sealed class FlagSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles(FlagStep.Folder, "*.json");
        return files.Count == 0 ? [] : [new FlagStep(folders, files)];
    }
}
