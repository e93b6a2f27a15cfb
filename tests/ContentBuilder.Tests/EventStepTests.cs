/*
 * Runs the step for game events on a table of two rows, where the first is sound and the second
 * carries the fault of the case. The step is called directly and expected to throw exactly one
 * mistake.
 */
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class EventStepTests
{
    private const string OnMonday = """ "schedulingType": "Weekday", "durationInDays": 1, "weekdaysSchedule": "Monday" """;

    /// <summary>
    /// The second case puts another event on the first one's Monday, and Friday with Sunday leaves
    /// a gap on Saturday. Of the milestones, "pink=3" names no goal, while "red=3" passes, so that
    /// only the reward without an amount is refused.
    /// </summary>
    [Theory]
    [InlineData(""" "gameplayType": 1 """, "a competition needs a row")]
    [InlineData(""" "gameplayType": 8, """ + OnMonday, "first has the top widget on Monday")]
    [InlineData(
        """ "gameplayType": 2, "schedulingType": "Weekday", "durationInDays": 2, "weekdaysSchedule": "Friday,Sunday" """,
        "is not 2 days in a row")]
    [InlineData(""" "gameplayType": 2, "dailyMilestoneConfigs": [{ "goal": "pink=3", "reward": "bomb=1" }] """, "is no goal")]
    [InlineData(""" "gameplayType": 2, "dailyMilestoneConfigs": [{ "goal": "red=3", "reward": "bomb" }] """, "is no reward")]
    public void An_event_that_cannot_run_is_refused(string fields, string mistake)
    {
        using var sample = new ContentSample();
        // The first row stays the same in all cases, to give the second something to clash with.
        sample.Write("GameEventConfig.json", $$"""{ "first": { "gameplayType": 2, {{OnMonday}} }, "second": { {{fields}} } }""");
        var step = new EventStep([Path.Combine(sample.Folders.Source, "GameEventConfig.json")]);

        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);
    }
}
