/*
 * Finds the JSON files at any depth below the sounds folder and makes a step for each. The folder
 * relative to it decides the kind: that of the tunes gives a TuneStep, any other a SoundStep.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>One step for each recipe and each tune.</summary>
public sealed class SoundSteps : StepSource
{
    public const string Folder = "sounds";

    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        folders.SourceFiles(Folder, "*.json", withSubfolders: true).Select(file => StepFor(folders, file));

    private static BuildStep StepFor(ContentFolders folders, string file)
    {
        // For a file directly in the sounds folder this is ".", which SoundStep turns into no
        // folder.
        string folder = Path.GetRelativePath(Path.Combine(folders.Source, Folder), Path.GetDirectoryName(file)!);
        return folder == TuneStep.Folder ? new TuneStep(file) : new SoundStep(file, folder);
    }
}
