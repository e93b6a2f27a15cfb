using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Installation;

/// <summary>Writes the list against which the program checks its content at every start.</summary>
public sealed class FileListStep(string list) : BuildStep
{
    public override string Name => "file-list";

    public override IReadOnlyCollection<string> Inputs => [];

    public override string Settings => list;

    public override void Run(StepOutput output) => output.Write(ContentFolders.Program + InstalledFiles.FileName, list);
}
