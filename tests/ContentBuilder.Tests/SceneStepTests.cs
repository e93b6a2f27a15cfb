/*
 * Checks the refusals of two build steps that compare progress settings with the number of levels.
 * The level lists are bare names whose count matters here, three in both tests, and no level files
 * are written. LevelCountStep throws its one mistake directly, whereas SceneStep gathers mistakes
 * in an AggregateException, which must hold just one.
 */
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Tests;

public sealed class SceneStepTests
{
    [Fact]
    public void A_last_level_that_differs_from_the_number_of_levels_is_refused()
    {
        using var sample = new ContentSample();
        sample.Write("SystemConfig.json", """{ "default": { "maxProgressionLevel": 2 } }""");
        var step = new LevelCountStep(Path.Combine(sample.Folders.Source, "SystemConfig.json"), levelFiles: ["1", "2", "3"]);

        var mistake = Assert.Throws<ContentException>(() => step.Run(output: null!));

        Assert.Contains("is 2, but the main map has 3 levels", mistake.Message, StringComparison.Ordinal);
    }

    /// <summary>
    /// Task 1 costs 1 star and the three levels give 3. Task 2 at 0 is cheaper than the one before
    /// it, task 3 without task 2 leaves a gap, and 1 + 3 = 4 stars are too many. The last row costs
    /// exactly 3, so only the order of its dependency is wrong. The space after the opening quotes
    /// keeps the first JSON quote out of the delimiter.
    /// </summary>
    [Theory]
    [InlineData(""" "bay_task_2": { "starCost": 0 } """, "bay_task_2 costs less")]
    [InlineData(""" "bay_task_3": { "starCost": 1 } """, "bay_task_3 belongs to no scene, or follows a gap")]
    [InlineData(""" "bay_task_2": { "starCost": 1, "dependencies": [{ "group": ["gone"] }] } """, "bay_task_2 never unlocks")]
    [InlineData(""" "bay_task_2": { "starCost": 3 } """, "cost 4 stars, but the levels give 3")]
    [InlineData(
        """ "bay_task_2": { "starCost": 1, "dependencies": [{ "group": ["bay_task_3"] }] }, "bay_task_3": { "starCost": 1 } """,
        "bay_task_2 is numbered before bay_task_3")]
    public void A_scene_that_cannot_be_finished_is_refused(string laterTasks, string mistake)
    {
        using var sample = new ContentSample();
        sample.Write("ScenesConfig.json", """{ "bay": {} }""");
        sample.Write("SceneTaskConfig.json", $$"""{ "bay_task_1": { "starCost": 1 }, {{laterTasks}} }""");
        var step = new SceneStep(
            Path.Combine(sample.Folders.Source, "ScenesConfig.json"),
            Path.Combine(sample.Folders.Source, "SceneTaskConfig.json"),
            levelFiles: ["1", "2", "3"]);

        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains(mistake, Assert.Single(mistakes.InnerExceptions).Message, StringComparison.Ordinal);
    }
}
