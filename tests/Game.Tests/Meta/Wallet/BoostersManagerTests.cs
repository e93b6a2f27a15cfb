/*
 * Checks boosters that are free for a time: how they end, how they act during a level and how
 * their period is changed. Time passes in two ways: advancing the clock jumps without frames, as
 * when the game sleeps, while running the stage steps through them.
 */
using Engine.Testing;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Meta.Wallet;

public class BoostersManagerTests
{
    [Fact]
    public void Each_free_booster_is_seen_to_end_also_when_several_run()
    {
        using var stage = new TestStage { FrameSeconds = 0.25 };
        using var run = new PlayerRun(stage);
        List<string> ended = [];
        run.Boosters.InfiniteBoosterStateChangeEvent += ended.Add;
        run.Inventory.AddItem("bomb_inf", 1);
        run.Inventory.AddItem("linecrush_inf", 1);
        run.Inventory.AddItem("lightningstrike_inf", 1);
        run.Inventory.AddItem("lightningstrike_inf", 1);
        // The item turns into free time when added and is never stocked; the second
        // lightningstrike adds its minute to the first.
        Assert.Equal(0, run.Inventory.GetItemCount("bomb_inf"));
        Assert.Equal((1, 2), (run.Boosters.GetMinutesLeft("bomb_inf"), run.Boosters.GetMinutesLeft("lightningstrike_inf")));

        stage.Clock.Advance(TimeSpan.FromSeconds(65));
        run.Update();
        // Both one-minute boosters ran out within the same jump, and each is reported once,
        // without the "_inf" of its item.
        Assert.Equal(["linecrush", "bomb"], ended);
        Assert.False(run.Boosters.IsInfiniteBoosterActive("bomb"));
        Assert.True(run.Boosters.IsInfiniteBoosterActive("lightningstrike"));
        stage.Clock.Advance(TimeSpan.FromSeconds(60));
        run.Update();
        Assert.Equal(["linecrush", "bomb", "lightningstrike"], ended);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(65)]
    public void A_booster_that_was_free_at_the_start_of_a_level_stays_free_until_its_end(double secondsAsleep)
    {
        using var stage = new TestStage { FrameSeconds = 0.25 };
        using var run = new PlayerRun(stage);
        // One ordinary bomb is in stock, so a wrongful charge during the level would show as 0.
        run.Inventory.AddBooster("bomb", 1);
        run.Boosters.SetInfiniteBoosterTimePeriod("bomb", 1, allowNegative: false);
        run.Boosters.EquipInfiniteBooster("bomb");
        // The booster must be equipped before this, as the level start works from the equipped
        // ones.
        run.Boosters.GameStarted = run.Boosters.StartedLevelWithBoosters(run.Inventory.EquippedAutoBoosters);

        stage.Clock.Advance(TimeSpan.FromSeconds(secondsAsleep));
        // Together with the jump this makes 65 seconds in either case, past the booster's one
        // minute, yet spending it is still free.
        stage.Run(65 - secondsAsleep);
        run.Boosters.SpendEquippedAutoBoosters("bomb");
        Assert.Equal(1, run.Inventory.GetBoosterAmount("bomb"));
        stage.Run(secondsAsleep);
        Assert.Empty(run.Inventory.EquippedAutoBoosters);
        // Ends the protection of the level, so the next spending takes the bomb from stock.
        run.Boosters.OnLevelEndCleanup();
        run.Boosters.SpendEquippedAutoBoosters("bomb");
        Assert.Equal(0, run.Inventory.GetBoosterAmount("bomb"));
    }

    /// <summary>
    /// The period is capped at 1440 minutes, or 86400 seconds. A cut of 10 from 30 leaves 20
    /// minutes, but a cut of 40 would fall below zero and leaves the 30 unchanged.
    /// </summary>
    [Theory]
    [InlineData(0, 1440, 86400)]
    [InlineData(0, 1441, 86400)]
    [InlineData(30, 60, 5400)]
    [InlineData(30, -10, 1200)]
    [InlineData(30, -40, 1800)]
    public void A_period_grows_and_shrinks_within_a_day(int minutesBefore, int minutes, int expectedSeconds)
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        run.Boosters.SetInfiniteBoosterTimePeriod("bomb", minutesBefore, allowNegative: false);
        run.Boosters.SetInfiniteBoosterTimePeriod("bomb", minutes, allowNegative: true);
        Assert.Equal(expectedSeconds, run.Boosters.RemainingTimeForInfiniteBooster("bomb"));
    }
}
