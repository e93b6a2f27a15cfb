using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>One step for each recipe.</summary>
public sealed class SoundSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        folders.SourceFiles("sounds", "*.json").Select(file => new SoundStep(file));
}
