/*
 * Tests when the game points the player to a booster, and at which cells. The first tests run
 * HintSystem on a level in play and watch the bar's hint counter and the two overlays, one that
 * dims the tiles and one that lights cells. Others ask ShovelGoalTargetCondition directly for its
 * targets, on prepared boards and on the shipped levels of the mechanics folder. The last one
 * checks that a touch leaves the highlight of an aimed booster alone.
 */
using Engine.Ui;
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Tests.Levels;

public class BoosterHintTests
{
    /// <summary>
    /// A hint is due with this many turns left or fewer; with six, none comes.
    /// </summary>
    private const int MostMovesForHint = 5;
    /// <summary>
    /// The tests run whole or partial multiples of this time, so a change of the delay in the game
    /// must be repeated here.
    /// </summary>
    private const double SecondsUntilHint = 4;

    private const string MechanicLevels = "mechanics/";

    /// <summary>
    /// The cases vary one condition at a time: turns at and above the limit, a touch during the
    /// wait, and a board without a crate.
    /// </summary>
    [Theory]
    [InlineData(MostMovesForHint, true, false, 1)]
    [InlineData(1, true, false, 1)]
    [InlineData(MostMovesForHint + 1, true, false, 0)]
    [InlineData(MostMovesForHint, true, true, 0)]
    [InlineData(MostMovesForHint, false, false, 0)]
    public void A_boosters_hint_comes_once_a_level_if_there_is_a_target_and_no_touch_before(
        int movesLeft, bool hasTarget, bool isTouched, int hints)
    {
        using var play = new PlayStage(turnsLimit: movesLeft);
        HintSystem system = PrepareHint(play, hasTarget);

        system.RefreshHintsActiveState();
        play.Stage.Run(SecondsUntilHint / 2);
        // The touch falls two seconds into the wait of four.
        if (isTouched)
            play.Touch(new(0, 0));

        play.Stage.Run(SecondsUntilHint);
        Assert.Equal(hints, play.Bar.Hints);
        Assert.Equal(hints > 0, IsDimmed(play));
        // There is one crate on the board, so a hint lights exactly one cell.
        Assert.Equal(hints, play.Get<RendererContainers>().FloorsOverlay!.Children.Count);

        // A new refresh and twice the waiting time bring no further hint. That holds after a hint
        // was shown, and also after a touch has prevented it.
        system.RefreshHintsActiveState();
        play.Stage.Run(SecondsUntilHint * 2);
        Assert.Equal(hints, play.Bar.Hints);
    }

    [Fact]
    public void A_boosters_hint_waits_for_the_end_of_a_cascade()
    {
        using var play = new PlayStage(turnsLimit: MostMovesForHint);
        HintSystem system = PrepareHint(play);
        system.RefreshHintsActiveState();
        // Locked input stands for a cascade in progress. Six seconds pass without a hint, though
        // four would do on an idle board.
        play.Game.LockInput(true);
        play.Stage.Run(SecondsUntilHint * 1.5);
        Assert.False(IsDimmed(play));

        play.Game.LockInput(false);
        play.Stage.Run(SecondsUntilHint);
        Assert.True(IsDimmed(play));
    }

    [Fact]
    public void The_shovel_is_hinted_at_for_every_goal_that_it_brings_closer()
    {
        using var play = new PlayStage();
        IConfig config = play.Get<IConfig>();
        // The condition looks at goals that are nearly reached, hence the reduction to one item
        // each below.
        var condition = new ShovelGoalTargetCondition(goalLeftNumberThreshold: 2);
        List<string> withoutHint = [];
        foreach (ProgressionLevelConfig row in config.Get<ProgressionLevelConfig>()!.Values)
        {
            // The extension is cut off to get the name under which the level is loaded.
            string name = Path.ChangeExtension(Level.GetLevelFullName(row, stage: 0), null);
            if (!name.StartsWith(MechanicLevels, StringComparison.Ordinal))
                continue;

            Task<ILevel> loading = StageLevels.LoadAsync(name, config, new SpawnerSettingsManager());
            // Frames are stepped until the loading is done, so that reading Result does not block.
            play.Stage.StepUntil(() => loading.IsCompleted);
            ILevel level = loading.Result;
            var goals = new GoalsSystem();
            goals.RefreshForLevel(level);
            foreach ((GoalType goal, int count) in level.Goals)
                goals.GoalProgressLeft.Reduce(goal, count - 1);

            IReadOnlyCollection<Coords> targets = condition.FindTargets(level.Grid!, goals);
            // No target may be a plain tile without a background, ivy or a destructible wall,
            // since hitting it would bring no goal closer.
            Assert.DoesNotContain(targets, coords => level.Grid!.GetCell(coords) is { BackgroundCount: 0, IvyCount: 0 } cell
                && cell.GetMainCellReference(out _).Tile is { Asset: TileAsset.Simple, State: TileState.None }
                && !cell.HasDestructibleWall());
            if (targets.Count == 0)
                withoutHint.Add(name[MechanicLevels.Length..]);
        }

        // These levels have nothing for the shovel to hit. A new mechanic level without a target
        // fails here until it is added to the list.
        Assert.Equal(["boosters", "drop-item", "hole", "plain", "skunk", "tnt", "tuk-tuk", "wall"], withoutHint.Order());
    }

    /// <summary>
    /// A stone with two hits left may still hide a scarab, so it is a target even when empty. With
    /// one hit left its content is visible, and it counts only if a scarab is inside.
    /// </summary>
    [Theory]
    [InlineData(2, 0, true)]
    [InlineData(1, 1, true)]
    [InlineData(1, 0, false)]
    public void The_shovel_is_hinted_at_for_a_stone_unless_it_is_visibly_empty(int hitsLeft, int scarabs, bool isTarget)
    {
        using var play = new PlayStage();
        GoalsSystem goals = play.Get<GoalsSystem>();
        goals.TryAddGoalIfNeeded(GoalType.GoldenScarab);
        play.Place(new(2, 0), TileAsset.GoldenScarab);
        Tile stone = play.Game.Grid!.GetCell(new Coords(2, 0))!.Tile!;
        stone.SetParam(TileParamEnum.AdjacentHp, hitsLeft);
        stone.SetParam(TileParamEnum.GoldenScarabCount, scarabs);

        // The high threshold keeps the number of scarabs left to collect from ruling out the hint.
        IReadOnlyCollection<Coords> targets = new ShovelGoalTargetCondition(1000).FindTargets(play.Game.Grid, goals);

        Assert.Equal(isTarget, targets.Contains(new Coords(2, 0)));
    }

    [Fact]
    public void A_touch_leaves_the_cells_lit_that_an_aimed_booster_can_hit()
    {
        using var play = new PlayStage();
        UiRect lit = play.Get<RendererContainers>().FloorsOverlay!;
        play.Get<HighlightSystem>().LeaveOnlyAvailableTo(BoosterItem.Shovel);
        int cells = lit.Children.Count;

        play.Touch(new(0, 0));

        // Without this check the test would also pass if nothing had been lit at all.
        Assert.NotEqual(0, cells);
        Assert.Equal(cells, lit.Children.Count);
    }

    /// <summary>Lets the level ask for a crate, and puts one on the board.</summary>
    private static HintSystem PrepareHint(PlayStage play, bool hasTarget = true)
    {
        // The goal is added even without a crate, so that the missing target alone decides that
        // case.
        play.Get<GoalsSystem>().TryAddGoalIfNeeded(GoalType.Stickers);
        if (hasTarget)
            play.Place(new(2, 0), TileAsset.Sticker);

        // The level must list the shovel among its boosters for the hint to have something to
        // point to.
        var row = new ProgressionLevelConfigT { Uid = "level1", EligibleBoosts = ["shovel"] };
        ProgressionLevelConfig config = RowForm.Pack<ProgressionLevelConfig, ProgressionLevelConfigT>(row);
        HintSystem system = play.Get<HintSystem>();
        system.SetupForLevel(StandIn.For<ILevel>(config, "level1"));
        return system;
    }

    /// <summary>
    /// Looks for an active child, because an overlay may keep its glass while it is switched off.
    /// </summary>
    private static bool IsDimmed(PlayStage play) =>
        play.Get<RendererContainers>().TilesOverlay!.Children.Any(static glass => glass.SceneObject.ActiveSelf);
}
