/*
 * Lists what already lies in the output folder, so the steps that write configuration files must
 * have run before; without that folder there is no step.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Lists the configuration files of all steps.</summary>
public sealed class ManifestSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Manifest;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string folder = Path.Combine(folders.Output, ConfigFile.Folder);
        if (!Directory.Exists(folder))
            return [];

        // A manifest left in the folder is skipped, so that it never lists itself.
        var files = Directory.GetFiles(folder, "*" + ConfigFile.Extension)
            .Where(file => Path.GetFileName(file) != ManifestStep.FileName)
            .Order(StringComparer.Ordinal)
            .ToList();
        return [new ManifestStep(files)];
    }
}
