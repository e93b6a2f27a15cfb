/*
 * Checks that a royale event with unplayable player ranges is refused with a message that names
 * the step. The test starts from one sound table, spoils a single place in it by text replacement,
 * writes it to a sample folder and runs the step on that file.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class RoyaleStepTests
{
    /// <summary>
    /// Begins with its own comma, so that cutting it out leaves valid JSON with six ranges.
    /// </summary>
    private const string LastRange = """, { "minPlayers": 2, "maxPlayers": 5 }""";

    private const string Royale = $$"""
        { "sky": {
            "playersTotalNumber": 100, "instanceWinsCap": 1, "instanceDurationInMinutes": 60,
            "stepPlayersRanges": [
              { "minPlayers": 80, "maxPlayers": 100 }, { "minPlayers": 60, "maxPlayers": 80 },
              { "minPlayers": 40, "maxPlayers": 55 }, { "minPlayers": 30, "maxPlayers": 35 },
              { "minPlayers": 20, "maxPlayers": 25 }, { "minPlayers": 10, "maxPlayers": 15 }{{LastRange}} ] } }
        """;

    /// <summary>
    /// The third step would reach 61 although the second begins at 60, and the seventh would reach
    /// 10, where the sixth begins. A range from 30 to 30 counts as empty. The space after the 5
    /// keeps the replacement away from 55.
    /// </summary>
    [Theory]
    [InlineData("\"maxPlayers\": 55", "\"maxPlayers\": 61", "does not shrink at step 3")]
    [InlineData("\"maxPlayers\": 5 ", "\"maxPlayers\": 10 ", "does not shrink at step 7")]
    [InlineData("\"maxPlayers\": 35", "\"maxPlayers\": 30", "empty range of players at step 4")]
    [InlineData(LastRange, "", "needs 7 ranges")]
    public void A_royale_that_cannot_be_played_is_refused(string good, string bad, string mistake)
    {
        using var sample = new ContentSample();
        sample.Write("RoyaleGameEventConfig.json", Royale.Replace(good, bad, StringComparison.Ordinal));
        var step = new RoyaleStep(Path.Combine(sample.Folders.Source, "RoyaleGameEventConfig.json"));

        // The checks must throw before anything is written, as there is no output to write to.
        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);
    }
}
