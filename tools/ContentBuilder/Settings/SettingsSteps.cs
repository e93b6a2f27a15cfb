/*
 * Hands every JSON file below the settings folder to one SettingsStep, or yields no step when
 * there are none.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Settings;

/// <summary>All settings files together.</summary>
public sealed class SettingsSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles("settings", "*.json", withSubfolders: true);
        return files.Count == 0 ? [] : [new SettingsStep(folders, files)];
    }
}
