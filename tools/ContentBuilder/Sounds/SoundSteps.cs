using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>One step for each recipe.</summary>
public sealed class SoundSteps : StepSource
{
    public const string Folder = "sounds";

    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        folders.SourceFiles(Folder, "*.json", withSubfolders: true).Select(file => new SoundStep(file));
}
