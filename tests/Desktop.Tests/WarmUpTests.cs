/*
 * Checks that warming up ahead of time can work: each template name it covers is found once the
 * episode screen is reached, and the tables and records are prepared without an exception.
 */
using Engine.Templating;
using Tilewind.Backend;
using Tilewind.DevTools.Journeys;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class WarmUpTests
{
    [Fact]
    public void Every_template_that_is_built_ahead_exists()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));

        Assert.All(TemplateWarmUp.CoveredNames.Append(TemplateWarmUp.FirstName), name => Assert.NotNull(Templates.Get(name)));
    }

    [Fact]
    public void Tables_and_records_are_prepared_without_a_running_game()
    {
        // Record.Exception gives null when nothing was thrown. No GameRun is made here, so neither
        // preparation may lean on one.
        Assert.Null(Record.Exception(TableWarmUp.Run));
        Assert.Null(Record.Exception(BackendWarmUp.PrepareRecords));
    }
}
