/*
 * Checks when the player manager saves, what the saved file then holds, and how lives and skill
 * counters change over time. Each test makes a PlayerRun on a TestStage and moves time by hand,
 * because saves that aren't urgent wait and are joined. Saved reads the file back and checks its
 * hash. The level tests instead look at the streaks and modifiers kept in the player's record,
 * using the limits that PlayerRun configures.
 */
using Engine.Storage;
using Engine.Testing;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Player.Saving;

namespace Tilewind.Tests.Player;

public class PlayerManagerTests
{
    private static string SavedHash => Preferences.GetString(LocalGameSave.SaveHmacKey);

    [Fact]
    public void Many_changes_make_one_save_with_the_last_of_them()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        for (int stars = 1; stars <= 10; stars++)
        {
            run.Players.AddStar(1);
            run.Players.MarkDirty(force: false);
            // Steps one frame for odd numbers and none for even ones, so changes fall both within
            // one frame and across frames.
            stage.Step(frames: stars % 2);
        }

        // Ten requests have been made and none has been written yet; they wait for the run below.
        Assert.Equal("", SavedHash);
        stage.Run(0.2);
        Assert.Equal(10, Saved().Inventory!.PlayerItems!["star"]);
        run.Update();
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_forced_save_never_holds_half_of_what_a_frame_changes()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        run.Players.AddStar(1);
        run.Players.MarkDirty(force: true);
        // Comes after the forced request but in the same frame. The file must hold 2; a save taken
        // inside MarkDirty would hold 1.
        run.Players.AddStar(1);

        Assert.True(stage.StepUntil(static () => File.Exists(LocalGameSave.GetFilename())));
        Assert.Equal(2, Saved().Inventory!.PlayerItems!["star"]);
    }

    [Fact]
    public void A_pause_saves_at_once_even_while_an_older_save_runs()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        run.Players.AddStar(1);
        run.Players.SendAppToBackground();
        // Read without stepping the stage: going to the background has to finish its save before
        // it returns, as the system may stop the app afterwards.
        Assert.Equal(1, Saved().Inventory!.PlayerItems!["star"]);

        run.Players.AddStar(1);
        run.Players.MarkDirty(force: true);
        // Gives the forced save of two stars a frame to start, so that it can still be running
        // when the pause below saves three.
        stage.Step();
        run.Players.AddStar(1);
        run.Players.SendAppToBackground();
        stage.Run(0.2);
        // Had the older save finished last and overwritten the file, this would be 2.
        Assert.Equal(3, Saved().Inventory!.PlayerItems!["star"]);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_save_that_was_forbidden_while_it_waited_does_not_hold_back_later_ones()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        run.Players.MarkDirty(force: false);
        // Set while the request waits, so the save is dropped when its time comes. If it still
        // counted as waiting, the request further down would start nothing.
        run.Players.DisableSave = true;
        stage.Run(0.2);

        run.Players.DisableSave = false;
        run.Players.AddStar(1);
        run.Players.MarkDirty(force: false);
        stage.Run(0.2);
        Assert.Equal(1, Saved().Inventory!.PlayerItems!["star"]);
    }

    [Fact]
    public void After_a_reset_nothing_is_saved()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        run.Players.MarkDirty(force: true);
        // The forced save has been asked for but no frame has passed, so both it and the save of
        // the pause must see the flag and write nothing.
        ResetPlayer.IsPlayerResetInThisSession = true;
        run.Players.SendAppToBackground();
        stage.Run(0.2);
        Assert.False(File.Exists(LocalGameSave.GetFilename()));
    }

    [Fact]
    public void A_spent_life_comes_back_after_its_time_also_over_a_restart()
    {
        using var stage = new TestStage();
        // The inner block disposes the first run before the second starts, so that only what was
        // stored passes between them.
        using (var first = new PlayerRun(stage))
        {
            first.Lives.Init();
            Assert.Equal((5, 1000), (first.Lives.NumberOfLives, first.Wallet.Balance.GetCurrencyDelta("regular")));
            first.Lives.SpendLife(hidden: true);
            first.Wallet.TransactionController.MakeTransaction(
                new Transaction().Spend("regular", 100).Earn("bomb", 2).SetIsHidden(true));
            first.Update();
            // Time for the save to be written; without it the second run could load a record from
            // before the spending.
            stage.Run(0.2);
        }

        stage.Clock.Advance(TimeSpan.FromSeconds(1000));
        using var second = new PlayerRun(stage);
        second.Lives.Init();
        // 5 - 1 lives and 1000 - 100 coins.
        Assert.Equal((4, 900), (second.Lives.NumberOfLives, second.Wallet.Balance.GetCurrencyDelta("regular")));
        Assert.Equal(2, second.Inventory.GetBoosterAmount("bomb"));
        // A life takes 1800 seconds and 1000 went by between the runs: 800 are left, less up to
        // two for the time the stage itself used.
        Assert.InRange(second.Lives.TimeTillLifeRefill, 798, 800);

        // 1000 + 800 completes the 1800 seconds, and the next update gives the life back.
        stage.Clock.Advance(TimeSpan.FromSeconds(800));
        second.Update();
        Assert.Equal(5, second.Lives.NumberOfLives);
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(true, LevelOutcome.Win, 4, 0, "0 2 1 1")]
    [InlineData(true, LevelOutcome.Win, 3, 0, "0 0 1 1")]
    [InlineData(true, LevelOutcome.Win, 9, 1, "2 1 1 1")]
    [InlineData(true, LevelOutcome.ShuffleFailed, 9, 0, "1 1 1 1")]
    [InlineData(false, LevelOutcome.Win, 0, 0, "1 1 2 1")]
    [InlineData(false, LevelOutcome.Win, 0, 1, "1 1 0 0")]
    [InlineData(false, LevelOutcome.Win, 0, 2, "1 1 0 2")]
    [InlineData(false, LevelOutcome.Lose, 0, 0, "1 1 0 0")]
    [InlineData(false, LevelOutcome.Lose, 0, 1, "1 1 0 2")]
    public void Ends_of_levels_against_the_aim_of_the_game_are_counted(
        bool isAimingToWin, LevelOutcome outcome, int movesLeft, int purchases, string expected)
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        // Starting each streak at 1 lets the result tell apart a reset (0), no change (1) and a
        // count (2).
        PBLevelOutcomeStreaks streaks = run.Players.Player!.PlayerDO.LevelOutcomeStreaks = new PBLevelOutcomeStreaks
        {
            LoseWhenAimingToWin = 1,
            NotNearWin = 1,
            WinWhenAimingToLose = 1,
            NotNearLoss = 1,
        };
        AssistParams.OriginalAimAtWinningLevel = isAimingToWin;
        AssistParams assist = new AssistParams.Builder().SetWinLossValue(winValue: 0.5f, lossValue: 1).GetResult();

        // The configured win rate threshold is 90. A level made with 90 must change nothing, one
        // made with 89 counts.
        run.Players.OnLevelEnded(StandIn.For<ILevel>(90), outcome, movesLeft, purchases, assist);
        Assert.Equal((1, 1), (streaks.LoseWhenAimingToWin, streaks.WinWhenAimingToLose));
        run.Players.OnLevelEnded(StandIn.For<ILevel>(89), outcome, movesLeft, purchases, assist);
        // Aiming to win, a win with 4 moves left is not near and gives 0 2, while 3 left is near
        // and gives 0 0. A win with a purchase counts as a loss, and a failed shuffle changes
        // nothing. Aiming to lose, a win that took one purchase is a near loss (0 0) and one that
        // took two is not (0 2); without a purchase it raises the third streak to 2.
        Assert.Equal(
            expected,
            $"{streaks.LoseWhenAimingToWin} {streaks.NotNearWin} {streaks.WinWhenAimingToLose} {streaks.NotNearLoss}");
    }

    [Theory]
    [InlineData(true, LevelOutcome.Win, 0.5f, 0)]
    [InlineData(true, LevelOutcome.Lose, -0.25f, 0)]
    [InlineData(false, LevelOutcome.Win, 0, 0.25f)]
    [InlineData(false, LevelOutcome.Lose, 0, -0.5f)]
    public void Three_such_ends_in_a_row_move_the_skill_within_its_bounds(
        bool isAimingToWin, LevelOutcome outcome, float expectedWin, float expectedLose)
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        AssistParams.OriginalAimAtWinningLevel = isAimingToWin;
        // Six ends at a threshold of 3 make two steps of 0.25. That gives 0.5 or -0.5 where the
        // cap allows it, and stops at -0.25 or 0.25 where it does not.
        for (int i = 0; i < 6; i++)
            run.Players.OnLevelEnded(StandIn.For<ILevel>(), outcome, 9, 0, new AssistParams.Builder().GetResult());

        Assert.Equal(expectedWin, run.Players.GetOnAimToWinSkillModifier());
        Assert.Equal(expectedLose, run.Players.GetOnAimToLoseSkillModifier());
    }

    private static PBPlayer Saved()
    {
        byte[] bytes = File.ReadAllBytes(LocalGameSave.GetFilename());
        // Checked on each read, so a file written without its matching hash fails the test before
        // its content is looked at.
        Assert.Equal(SavedHash, LocalGameSave.GetSaveHmac(bytes));
        return new GameSerializer().Decode<PBPlayer>(bytes);
    }
}
