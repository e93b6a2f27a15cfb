/*
 * Checks the count of lives over time, through gifts and during endless lives, on a PlayerRun with
 * a clock that the test controls. The tests bring the wallet to the wanted number with hidden
 * transactions, starting from the five lives of a new player. LivesManager then works from the
 * wallet, the stored time of the next life and the clock, and repairs are counted through the
 * errors of the stage.
 */
using Engine.Testing;
using Tilewind.Levels.Play;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Tests.Player;

namespace Tilewind.Tests.Meta;

public class LivesManagerTests
{
    /// <summary>A life takes 1800 seconds, and there are five.</summary>
    [Theory]
    [InlineData(3, -4000, 5, 0, 0)]
    [InlineData(0, -6600, 4, 600, 0)]
    [InlineData(3, 700, 3, 700, 0)]
    [InlineData(3, 2000, 3, 1800, 1)]
    [InlineData(3, 10000, 5, 0, 1)]
    [InlineData(-1, 700, 0, 700, 1)]
    [InlineData(-2, 700, 5, 0, 1)]
    public void Lives_come_back_with_time_and_whatever_is_wrong_is_mended(
        int lives, int nextIn, int expectedLives, int expectedNextIn, int errors)
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        long now = stage.Clock.GetUtcNow().ToUnixTimeSeconds();
        // Spending 5 - lives also reaches the broken counts: for -1 it spends 6 of the 5 lives.
        run.Wallet.TransactionController.MakeTransaction(new Transaction().Spend("life", 5 - lives).SetIsHidden(true));
        // The timestamp must be in place before Init, which is where missed lives are added and
        // wrong values mended.
        run.Players.Player!.NextLifeTimestamp = now + nextIn;

        run.Lives.Init();
        Assert.Equal(expectedLives, run.Lives.NumberOfLives);
        Assert.Equal(expectedNextIn, run.Lives.TimeTillLifeRefill);
        Assert.Equal(errors, stage.Errors.Count);
    }

    /// <summary>
    /// 4 + 3 stops at 5, or reaches 7 when the cap is ignored. Even then 15 is the limit, so 5 + 20
    /// gives 15. Someone already at 17 keeps 17 instead of being cut to 15.
    /// </summary>
    [Theory]
    [InlineData(4, 3, false, 5)]
    [InlineData(4, 3, true, 7)]
    [InlineData(5, 20, true, 15)]
    [InlineData(17, 1, true, 17)]
    public void Gifts_may_exceed_the_maximum_a_little_and_never_take_lives(int lives, int count, bool isIgnoringCap, int expected)
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        // For 4 lives the amount is -1, so this Earn takes one away.
        run.Wallet.TransactionController.MakeTransaction(new Transaction().Earn("life", lives - 5).SetIsHidden(true));
        run.Lives.AddLife(new LivesData { Count = count, IsIgnoreCap = isIgnoringCap });
        Assert.Equal(expected, run.Lives.NumberOfLives);
    }

    [Fact]
    public void Minutes_of_endless_lives_add_up_to_a_day()
    {
        using var stage = new TestStage();
        using var run = new PlayerRun(stage);
        run.Lives.Init();
        List<bool> changes = [];
        run.Lives.LifeCountChangeEvent += changes.Add;
        run.Wallet.TransactionController.MakeTransaction(new Transaction().Spend("life", 5).SetIsHidden(true));
        Assert.False(run.Lives.CanPlayLevel);

        run.Inventory.AddItem("life_inf", 30);
        run.Inventory.AddItem("life_inf", 90);
        // 30 and 90 minutes add up to 7200 seconds, and the player can play although the five
        // lives are spent.
        Assert.Equal((120 * 60, true), (run.Lives.TimeTillInfiniteLivesEnd, run.Lives.CanPlayLevel));
        run.Inventory.AddItem("life_inf", 2000);
        // Another 2000 minutes would make 127200 seconds, so the total stops at the 86400 of one
        // day. The items are used up on arrival and leave none in the inventory.
        Assert.Equal((86400, 0), (run.Lives.TimeTillInfiniteLivesEnd, run.Inventory.GetItemCount("life_inf")));

        run.Update();
        // Three additions lead to a single notification by the time of the update.
        Assert.Equal([true], changes);
        stage.Clock.Advance(TimeSpan.FromDays(1));
        Assert.False(run.Lives.IsInfiniteLivesActive);

        // The first move in a level that was opened before.
        Assert.False(new PlayAttempt(run.Lives).SpendLife());
        // A failed spend must leave the count at 0 and not push it below.
        Assert.Equal(0, run.Lives.NumberOfLives);
    }
}
