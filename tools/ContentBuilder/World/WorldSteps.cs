using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.World;

/// <summary>Makes the map that is wrapped around the globe.</summary>
public sealed class WorldSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles(WorldStep.Folder, "*");
        return files.Count == 0 ? [] : [new WorldStep(folders, files)];
    }
}
