using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses a <c>maxProgressionLevel</c> that differs from the number of main levels.</summary>
/// <remarks>With a smaller value the map counts as completed too early, and with a larger one never.</remarks>
public sealed class LevelCountStep(string systemFile, IReadOnlyCollection<string> levelFiles) : BuildStep
{
    public override string Name => "config-level-count";

    public override IReadOnlyCollection<string> Inputs => [systemFile, .. levelFiles];

    public override void Run(StepOutput output)
    {
        RowFile file = RowFile.Read(systemFile);
        foreach ((string uid, object row) in file.Rows)
        {
            int last = ((SystemConfigT)row).MaxProgressionLevel;
            if (last != levelFiles.Count)
                throw file.Mistake(uid, uid, $"maxProgressionLevel is {last}, but the main map has {levelFiles.Count} levels");
        }
    }
}
