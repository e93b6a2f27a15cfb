using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class TriviaSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string? Table(string name) => folders.SourceFiles(RowSteps.Folder, $"{name}.json").FirstOrDefault();

        string?[] questionFiles = [Table(nameof(DailyTriviaConfig)), Table(nameof(ChallengeTriviaConfig))];
        return Table(nameof(ChallengeLocationConfig)) is { } locations
            ? [new TriviaStep(locations, [.. questionFiles.OfType<string>()])]
            : [];
    }
}
