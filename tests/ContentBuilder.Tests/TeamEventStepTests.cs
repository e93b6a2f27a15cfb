/*
 * Checks that a co-op event with unusable milestones, rewards or scores is refused. The test
 * spoils one place in a sound row, saves it and runs the step, which must report a single mistake.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class TeamEventStepTests
{
    private const string Row = """
        { "trip": {
            "scoreForLevelDifficulty": [ 10 ],
            "milestoneConfigs": [
              { "scores": 100, "rewards": "regular=1" },
              { "scores": 300, "rewards": "regular=2" },
              { "scores": 600, "rewards": "regular=3" } ] } }
        """;

    /// <summary>
    /// Rising is meant strictly: 100, 100, 600 is refused. Removing the first milestone leaves only
    /// two and gives the same message; its comma goes with it to keep the JSON valid. A reward with
    /// an amount of 0 counts as none.
    /// </summary>
    [Theory]
    [InlineData("300", "100", "three rising milestones")]
    [InlineData("""{ "scores": 100, "rewards": "regular=1" },""", "", "three rising milestones")]
    [InlineData("regular=2", "regular=0", "gives nothing")]
    [InlineData("[ 10 ]", "[]", "no score")]
    public void A_co_op_that_cannot_be_played_is_refused(string good, string bad, string mistake)
    {
        using var sample = new ContentSample();
        sample.Write("TeamEventConfig.json", Row.Replace(good, bad, StringComparison.Ordinal));
        var step = new TeamEventStep(Path.Combine(sample.Folders.Source, "TeamEventConfig.json"));

        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);
    }
}
