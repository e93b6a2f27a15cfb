/*
 * Tests the bar that holds the booster buttons of a level: which buttons it makes from the level's
 * config, and that just one booster is active at a time. The constructor copies the bar from its
 * template and gives it a context, once for each test, since xUnit makes a new instance for each.
 * Open then starts a level with the given boosters, and may be called again on the same bar to go
 * on to the next level.
 */
using Engine.Templating;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Player;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;

namespace Tilewind.Tests.Levels;

public sealed class BoosterBarTests : IDisposable
{
    private readonly PlayStage _play = new();
    private readonly BoostButtonsController _bar;

    public BoosterBarTests()
    {
        _bar = Templates.Copy(Templates.Get("BoosterBar")!, _play.Stage.Canvas.Transform).Get<BoostButtonsController>()!;
        // The context mixes services of the running level, such as the grid, the input and the
        // messages, with substitutes for those that do not matter here.
        _bar.InitializeByContext(StandIn.For<IContext>(
            _play.Get<IPlayerManager>(),
            _play.Get<IConfig>(),
            _play.Get<HintSystem>(),
            _play.Get<HighlightSystem>(),
            _play.Get<IGridController>(),
            _play.Game,
            _play.Input,
            _play.Messages,
            StandIn.For<ITutorialPlaybackController>(),
            StandIn.For<ILockManager>(),
            StandIn.For<IVibrationsWrapper>(),
            StandIn.For<IBoostDescriptionPanel>(),
            StandIn.For<IModalsBuilder>(),
            StandIn.For<ILevelAnalyticsReporter>()));
    }

    [Fact]
    public void Each_level_shows_its_boosters_and_no_more_than_four_new_ones()
    {
        // Six names are listed, but shovel comes twice and gets one button. Of the five left, the
        // first four fill the bar, and linecrush is reported as skipped.
        Open("shovel", "horizontal", "shovel", "vertical", "reshuffle", "linecrush");
        // The children stand in the reverse order of the config's list.
        Assert.Equal(["reshuffle", "vertical", "horizontal", "shovel"], Shown());
        Assert.Contains(_play.Stage.Errors, static error => error.Contains("linecrush is skipped"));

        // The error of the first level must go, or the check for an empty list below would fail.
        _play.Stage.ForgetErrors();
        // The next level drops the buttons it does not list and now has room for linecrush.
        Open("vertical", "linecrush");
        Assert.Equal(["linecrush", "vertical"], Shown());
        Assert.Empty(_play.Stage.Errors);
    }

    [Fact]
    public void Only_one_booster_waits_for_a_cell()
    {
        List<string> heard = [];
        _bar.OnBoostEnabled += boost => heard.Add($"+{boost.BoosterItem}");
        _bar.OnBoostDisabled += boost => heard.Add($"-{boost.BoosterItem}");
        _play.Inventory.AddBooster("shovel", 1);
        _play.Inventory.AddBooster("vertical", 1);
        Open("shovel", "vertical");
        BoostButton[] buttons = [.. _bar.SceneObject.GetAllInChildren<BoostButton>()];
        // The distance must exceed a button's size, or neighbours would overlap.
        Assert.True(buttons[1].Transform.LocalPosition.X - buttons[0].Transform.LocalPosition.X > BoostButtonTemplate.Size);

        // By the reversed order, the first button is vertical and the second is shovel. Pressing
        // the second releases the first before it is enabled itself, as the order of the events
        // shows.
        _play.Stage.Tap(buttons[0]);
        _play.Stage.Tap(buttons[1]);
        _play.Stage.Step(3);
        Assert.Equal(["+Vertical", "-Vertical", "+Shovel"], heard);
        Assert.Equal([false, true], buttons.Select(static button => button.Pressed));
    }

    public void Dispose() => _play.Dispose();

    /// <summary>
    /// Opens a level whose config row lists these boosters, and runs two frames so that the bar
    /// shows its final buttons when the test reads them.
    /// </summary>
    private void Open(params string[] boosters)
    {
        var row = new ProgressionLevelConfigT { Uid = "level1", EligibleBoosts = [.. boosters] };
        ProgressionLevelConfig config = RowForm.Pack<ProgressionLevelConfig, ProgressionLevelConfigT>(row);
        _bar.InitButtonsForLevel(StandIn.For<ILevel>(config, "level1"));
        _play.Stage.Step(2);
    }

    private string[] Shown() => [.. _bar.SceneObject.GetAllInChildren<BoostButton>().Select(static button => button.Id)];
}
