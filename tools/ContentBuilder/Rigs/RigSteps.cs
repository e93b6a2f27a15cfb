/*
 * Puts all rig files into a single RigStep, together with the built picture indexes that it checks
 * names against; without rigs there is no step.
 */
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Rigs;

/// <summary>Checks all figures together.</summary>
public sealed class RigSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var rigs = folders.SourceFiles("rigs", "*.json");
        return rigs.Count == 0 ? [] : [new RigStep(rigs, folders.BuiltAssets(ContentPaths.Pictures, "index.txt"))];
    }
}
