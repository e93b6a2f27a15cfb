/*
 * Runs the step for daily tasks on two generated tables and expects one mistake for each case. A
 * day in them has two categories, shown and partner, with two tasks each. The step is called
 * directly and throws before it needs an output.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class DailyTaskStepTests
{
    /// <summary>
    /// Bomb and Rocket with Hammer and Trivia and a streak of 1 are the sound start; each case
    /// departs from it in one point. With a streak of 2 the second day is empty, because Rows puts
    /// all tasks on day 1.
    /// </summary>
    [Theory]
    [InlineData("Bomb Rocket", "Hammer Spade", "", "the type 'Spade', which nothing counts")]
    [InlineData("Bomb IapPurchased", "Hammer Trivia", "", "shown of day 1 is shown, so it can't hold")]
    [InlineData("Bomb Rocket", "Meta Trivia", "", "has no task that is always possible")]
    [InlineData("Bomb Bomb", "Hammer Trivia", "", "needs two types")]
    [InlineData("Bomb Rocket", "Hammer Trivia", """ "streak": 2 """, "Day 2 has 0 categories instead of 2")]
    [InlineData("Bomb Rocket", "Hammer Trivia", """ "streak": 1, "historyDaysPerType": { "Bomb": 0 } """, "Bomb needs a history")]
    public void Tasks_that_could_spoil_a_day_are_refused(string shown, string partner, string settings, string mistake)
    {
        using var sample = new ContentSample();
        sample.Write("DailyTasksConfig.json", $"{{ {Rows("shown", shown)}, {Rows("partner", partner)} }}");
        // Empty settings turn into a streak of 1, so a case with settings of its own has to name
        // the streak too.
        sample.Write("DailyTaskSettingsConfig.json", $$"""
            { "default": { "activeTasks": 2, "categories": [{ "group": ["shown", "partner"] }],
              {{(settings.Length > 0 ? settings : "\"streak\": 1")}} } }
            """);
        var step = new DailyTaskStep(
            Path.Combine(sample.Folders.Source, "DailyTasksConfig.json"),
            Path.Combine(sample.Folders.Source, "DailyTaskSettingsConfig.json"));

        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// The index keeps the keys apart even if a type is repeated: "shown" with "Bomb Bomb" gives
    /// the rows shown0 and shown1, both for day 1.
    /// </summary>
    private static string Rows(string category, string types) => string.Join(',', types.Split(' ').Select((type, i) =>
        $$""" "{{category}}{{i}}": { "day": 1, "category": "{{category}}", "type": "{{type}}", "amount": 1 } """));
}
