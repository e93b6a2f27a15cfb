/*
 * Joins the file of locations and the question files that are found into one step. A missing
 * question table is simply left out, while without the locations no step is made at all.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class TriviaSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string[] questionTables = [nameof(DailyTriviaConfig), nameof(ChallengeTriviaConfig)];
        IEnumerable<string> questionFiles = questionTables.Select(table => RowSteps.Find(folders, table)).OfType<string>();
        return RowSteps.Find(folders, nameof(ChallengeLocationConfig)) is { } locations
            ? [new TriviaStep(locations, [.. questionFiles])]
            : [];
    }
}
