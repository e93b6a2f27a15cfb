/*
 * Checks that RaceStep refuses a race configuration with one mistake in it and names that mistake.
 * Each case alters a good stage by a text replacement, writes it beside a fixed event and its
 * texts, and runs the step.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class RaceStepTests
{
    private const string Stage = """
        { "cup_bay": {
            "raceEventUid": "cup", "scoreGoal": 5, "firstPlaceReward": "regular=5",
            "nameTextId": "A", "introTextId": "A", "mainModalTextId": "A", "lossMainModalTextId": "A",
            "minBotTimeToReachGoalInSeconds": 60, "maxBotTimeToReachGoalInSeconds": 90 } }
        """;

    /// <summary>
    /// The last case points to text B, which has B and B_1 but no B_2, while A has all three.
    /// </summary>
    [Theory]
    [InlineData(Stage, "{}", "cup has no stage")]
    [InlineData("regular=5", "", "cup_bay has no first prize")]
    [InlineData("\"scoreGoal\"", "\"roundTimeLimit\": 60, \"scoreGoal\"", "time limit")]
    [InlineData("\"lossMainModalTextId\": \"A\"", "\"lossMainModalTextId\": \"B\"", "needs the text 'B_2'")]
    public void A_race_that_cannot_be_run_is_refused(string good, string bad, string mistake)
    {
        using var sample = new ContentSample();
        sample.Write("RaceGameEventConfig.json", """{ "cup": { "nameTextId": "A", "botsPerStage": 1 } }""");
        sample.Write("RaceStageConfig.json", Stage.Replace(good, bad, StringComparison.Ordinal));
        sample.Write("EN.json", """{ "A": "a", "A_1": "a", "A_2": "a", "B": "b", "B_1": "b" }""");
        string PathOf(string name) => Path.Combine(sample.Folders.Source, name);
        var step = new RaceStep(PathOf("RaceGameEventConfig.json"), PathOf("RaceStageConfig.json"), [PathOf("EN.json")]);

        // The output is null because the mistakes must be found before anything is written.
        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        // Single also shows that the unaltered rest of the stage adds no mistakes.
        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);
    }
}
