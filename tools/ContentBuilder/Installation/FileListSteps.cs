/*
 * Composes the file list from what lies in the output folder at the moment FindSteps is called, so
 * the other steps must have run by then.
 */
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Installation;

/// <summary>Lists everything that the other steps have put beside the program.</summary>
public sealed class FileListSteps : StepSource
{
    public override BuildStage Stage => BuildStage.FileList;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string folder = Path.Combine(folders.Output, ContentFolders.Program);
        if (!Directory.Exists(folder))
            return [];

        // The list leaves itself out, as it cannot describe its own content. Ordinal order keeps
        // the text the same for the same files, whatever the culture.
        IEnumerable<string> lines = Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => Path.GetFileName(file) != InstalledFiles.FileName)
            .Order(StringComparer.Ordinal)
            .Select(file => InstalledFiles.Describe(folder, file));
        return [new FileListStep(InstalledFiles.Compose(lines))];
    }
}
