/*
 * Makes a single font step when the source folder of the fonts holds a JSON file, and none
 * otherwise.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Fonts;

/// <summary>Puts the fonts beside the program.</summary>
public sealed class FontSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles("fonts", "*.json");
        return files.Count == 0 ? [] : [new FontStep(folders, files)];
    }
}
