/*
 * Checks what survives when the game stops, once by a kill within a Journey and once by an ordered
 * restart within a GameRun. Both change the player, stop the game, and read the values from
 * services resolved after the new start.
 */
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Desktop.Tests;

public class SavedGameTests
{
    [Fact]
    public void A_change_that_nobody_has_marked_outlasts_a_kill_some_seconds_later_and_without_one_nothing_is_saved()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 11 });
        journey.WaitForSignIn();
        journey.ClosePopups();
        // Two rounds show that saving falls silent again after a save and still notices the next
        // change. The values 1 and 2 differ, so each round is a real change.
        for (int change = 1; change <= 2; change++)
        {
            journey.Run(30);
            // The first 30 let earlier changes be saved. SaveTime must then stand still over the
            // next 30, in which nothing is changed.
            double savedAt = journey.Player.PlayerDO.SaveTime;
            journey.Run(30);
            Assert.Equal(savedAt, journey.Player.PlayerDO.SaveTime);
            journey.Player.PlayerDO.LastSeenIceBreakerAnswersTimestamp = change;
            // The only time the change gets to be saved, as the kill follows straight after the
            // last round.
            journey.Run(6);
        }

        journey.Kill();
        journey.Start();

        Assert.Equal(2, journey.Player.PlayerDO.LastSeenIceBreakerAnswersTimestamp);
    }

    [Fact]
    public void The_player_is_the_same_after_a_restart()
    {
        using GameRun game = new();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IPlayerManager before = game.Resolve<IPlayerManager>();
        before.AddStar(3);
        ILivesManager lives = game.Resolve<ILivesManager>();
        // Pins the starting values, so that the 4 lives after the restart are known to come from
        // spending one of 5.
        Assert.Equal((5, 1000), (lives.NumberOfLives, game.Resolve<IWalletManager>().Balance.GetCurrencyDelta("regular")));
        lives.SpendLife(hidden: true);
        game.Stage.Step();

        game.Root.Restart(logout: false);
        game.Stage.Step();
        Assert.True(game.WaitForScreen(ScreenType.EpisodeScreen));
        IPlayerManager after = game.Resolve<IPlayerManager>();
        // A new object proves that the values below were loaded and not merely left in memory.
        Assert.NotSame(before, after);
        Assert.Equal((3, 2), (after.StarCount, after.Player!.GetNumberOfSessions()));
        Assert.Equal(4, game.Resolve<ILivesManager>().NumberOfLives);
        // Half an hour brings back one life, from 4 to 5, so the refill still runs after the
        // restart.
        game.Stage.Clock.Advance(TimeSpan.FromMinutes(30));
        game.Stage.Step();
        Assert.Equal(5, game.Resolve<ILivesManager>().NumberOfLives);

        // The loader reports it when one of its ticks falls between the restart and the new scene.
        Assert.All(game.Stage.Errors, static error => Assert.Contains("Trying to Tick PriorityLoader", error));
    }
}
