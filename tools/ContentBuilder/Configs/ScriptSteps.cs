/*
 * Hands all row files of the source folder to a single script step, or makes no step without any.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class ScriptSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        folders.SourceFiles(RowSteps.Folder, "*.json") is { Count: > 0 } rows ? [new ScriptStep(rows)] : [];
}
