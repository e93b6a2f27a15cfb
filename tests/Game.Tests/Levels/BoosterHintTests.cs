using Engine.Ui;
using FBConfig;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Tests.Levels;

public class BoosterHintTests
{
    private const int MostMovesForHint = 5;
    private const double SecondsUntilHint = 4;

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_boosters_hint_comes_once_a_level_and_a_touch_before_uses_it_up(bool isTouched, int hints)
    {
        using var play = new PlayStage(turnsLimit: MostMovesForHint);
        var row = new ProgressionLevelConfigT { Uid = "level1", EligibleBoosts = ["shovel"] };
        ProgressionLevelConfig config = RowForm.Pack<ProgressionLevelConfig, ProgressionLevelConfigT>(row);
        play.Get<GoalsSystem>().TryAddGoalIfNeeded(GoalType.Backgrounds);
        HintSystem system = play.Get<HintSystem>();
        system.SetupForLevel(StandIn.For<ILevel>(config, "level1"));

        system.RefreshHintsActiveState();
        play.Stage.Run(SecondsUntilHint / 2);
        if (isTouched)
            play.Touch(new(0, 0));

        play.Stage.Run(SecondsUntilHint);
        Assert.Equal(hints, play.Bar.Hints);

        system.RefreshHintsActiveState();
        play.Stage.Run(SecondsUntilHint * 2);
        Assert.Equal(hints, play.Bar.Hints);
    }

    [Fact]
    public void A_touch_leaves_the_cells_lit_that_an_aimed_booster_can_hit()
    {
        using var play = new PlayStage();
        UiRect lit = play.Get<RendererContainers>().FloorsOverlay!;
        play.Get<HighlightSystem>().LeaveOnlyAvailableTo(BoosterItem.Shovel);
        int cells = lit.Children.Count;

        play.Touch(new(0, 0));

        Assert.NotEqual(0, cells);
        Assert.Equal(cells, lit.Children.Count);
    }
}
