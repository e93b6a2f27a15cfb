/*
 * Plays the royale, an event on set weekdays in which players who win level after level share a
 * prize pool. Start opens the game on a Friday; the tests then join a round, climb by WinSteps or
 * by real levels, move the clock, kill or restart the game, and check the round's state, the coins
 * and the panels. WinSteps changes the round without playing a level, so a test that needs the
 * panel afterwards brings it up with WaitForPopup or the royale button.
 */
using Engine.Scene;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Boosters;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Royale;
using Tilewind.Meta.Royale.Buttons;
using Tilewind.Meta.Royale.Pages;
using Tilewind.Meta.Royale.Round.Balloon;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public class RoyaleJourneys
{
    /// <summary>
    /// The Friday case fails on the levels and not on the day: 46 is one short of the 47 that are
    /// enough on Saturday. Thursday and Sunday have the levels but not the day.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Thursday, 47, false)]
    [InlineData(DayOfWeek.Friday, 46, false)]
    [InlineData(DayOfWeek.Saturday, 47, true)]
    [InlineData(DayOfWeek.Sunday, 47, false)]
    public void The_royale_runs_on_Friday_and_Saturday(DayOfWeek day, int levelsWon, bool isOffered)
    {
        using var journey = new Journey(JourneyRaces.StartOn(day, levelsWon));
        journey.ClosePopups();

        Assert.Equal(isOffered, Sight.Find<RoyaleEventHud>() is not null);
    }

    /// <summary>
    /// Follows the first visit from the invitation to the start of a level. The later taps depend
    /// on the guide being finished, because its overlay asks for Next at each of its steps.
    /// </summary>
    [Fact]
    public void The_first_round_is_introduced_and_explained()
    {
        using Journey journey = Start();
        WaitForPopup<RoyaleEventIntroContent>(journey);
        Keep(journey, "intro", after: 0.5);
        journey.Tap("ActionButton");
        journey.WaitFor<RoyaleEventStartContent>();
        Keep(journey, "start", after: 2);
        journey.Tap("ContinueButton");

        journey.WaitForModal(ModalsType.RoyaleEventMainModal);
        // The names stand in the order in which the guide lifts these parts out. Each has to be
        // answered before the next one appears.
        foreach (string lifted in new[] { "Players", "StepColumn", "Prize" })
        {
            journey.WaitFor($"Step/{lifted}");
            Keep(journey, $"guide-{lifted}", after: 0.8);
            journey.Tap("Overlay/Next");
        }

        Keep(journey, "joined", after: 0.5);
        journey.Tap("Panel/Info");
        journey.WaitFor<RoyaleEventTutorialContent>();
        Keep(journey, "rules", after: 0.5);
        journey.Tap("ContinueButton");
        journey.Tap("Panel/Continue");

        journey.WaitForModal(ModalsType.LevelStart);
        // Having gone through the guide must clear the flag, or it would come up again in the next
        // round.
        Assert.False(journey.Royale.ShouldShowTutorial);
    }

    /// <summary>
    /// One long journey on purpose: a loss, a cooldown, a win, a killed game and a round on the
    /// next day follow each other, so anything one round leaves behind would show in the next.
    /// </summary>
    [Fact]
    public void A_player_loses_at_step_three_waits_wins_seven_in_a_row_and_is_paid_once()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, 2);
        // The third step is a real level, so that the panel opens by itself afterwards. Two
        // counted steps and this one make the 3/7 read below.
        journey.WinLevels();
        WaitForPopup<RoyaleEventBalloonPanel>(journey);
        Keep(journey, "climb", after: 1.9);
        Assert.Equal("3/7", journey.Read("Steps/Value"));

        journey.OpenLevel();
        journey.Lose();
        journey.WaitForRoyaleRound();
        Keep(journey, "loss", after: 1.6);
        journey.Tap("Panel/Continue");
        journey.WaitForModal(ModalsType.LevelStart);
        journey.LeaveLevel();
        journey.TapRoyaleButton();
        journey.WaitFor<RoyaleEventIntroContent>();
        Keep(journey, "cooldown", after: 0.5);
        // During the cooldown the invitation still opens, but without the button to join.
        Assert.False(journey.Sees("ActionButton"));

        // Moves the clock by just what is left of the cooldown. The new round must start from step
        // 0 with 100 players and keep nothing of the lost one.
        journey.MoveClock(journey.Royale.GetCooldownTimeLeft());
        journey.JoinRoyale();
        journey.KeepPicture("royale-button");
        Assert.Equal((0, 100), (journey.Royale.CurrentStep, journey.Royale.CurrentPlayersLeftInRound));
        // Stops one step short, so that the last step is won in a real level.
        WinSteps(journey, RoyaleEvent.MaxStep - 1);
        journey.WinLevels();
        journey.WaitForRoyaleRound();
        Keep(journey, "won", after: 2.8);
        // Read before the tap that leads to the payment, so that the share can be told from the
        // coins already there.
        long before = journey.Coins;
        journey.Tap("Panel/Continue");
        RoyaleEventWinContent content = journey.WaitFor<RoyaleEventWinContent>();
        Keep(journey, "share", after: 0.6);
        long paid = before + journey.Royale.LastRoundShare;
        Assert.Equal(paid, journey.Coins);
        // More text follows the amount, so only the beginning is compared, including the blank
        // that ends the number.
        Assert.StartsWith($"{journey.Royale.LastRoundShare.ToCurrency()} ", content._winSize.Text, StringComparison.Ordinal);

        // The payment and the result must already be stored when the game is killed, and the new
        // start must not pay a second time.
        journey.Kill();
        journey.Start();
        journey.ClosePopups();
        Assert.Equal((paid, LastRoundResult.Won), (journey.Coins, journey.Royale.LastRoundResult));
        Assert.True(journey.Royale.IsInCooldown);
        Assert.Null(Sight.Find<RoyaleEventHud>());

        // One day after Friday is Saturday, when the royale still runs, so a second round can be
        // joined.
        journey.Restart(away: TimeSpan.FromDays(1));
        journey.ClosePopups();
        journey.JoinRoyale();
        Assert.True(journey.Royale.Joined);
        Assert.Equal((0, 100), (journey.Royale.CurrentStep, journey.Royale.CurrentPlayersLeftInRound));

        WinSteps(journey, RoyaleEvent.MaxStep);
        // Whole-number division drops the remainder: with 12 players left, 5000 would give 416
        // each. It is worked out before the panel opens, while the round can still be read.
        int share = 5000 / journey.Royale.CurrentPlayersLeftInRound;
        journey.TapRoyaleButton();
        journey.WaitForRoyaleRound();
        journey.ClosePopups();
        Assert.Equal(paid + share, journey.Coins);
    }

    /// <summary>
    /// With three steps the open level costs the round. With all steps done the round is already
    /// won, and a level killed after that must not take it away.
    /// </summary>
    [Theory]
    [InlineData(3, LastRoundResult.Lost)]
    [InlineData(RoyaleEvent.MaxStep, LastRoundResult.Won)]
    public void A_game_killed_in_a_level_loses_the_round_unless_that_is_already_won(int steps, LastRoundResult result)
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, steps);
        journey.OpenLevel();
        // A move is made first, so that the kill meets a level that is under way.
        journey.Swap();
        journey.Run(2);
        // A config update in the middle of a round must not reset the steps. This is checked
        // before the kill, so that a wrong result later cannot come from here.
        Config.Config.RaiseConfigUpdated(journey.Resolve<IConfig>(), new HashSet<Type> { typeof(RoyaleGameEventConfig) });
        Assert.Equal(steps, journey.Royale.CurrentStep);

        journey.Kill();
        journey.Start();
        journey.ClosePopups();

        Assert.Equal(result, journey.Royale.LastRoundResult);
    }

    /// <param name="daysAway">The royale is over after two days.</param>
    /// <param name="isLostToo">Whether a level that was open at the end of the day is lost afterwards, which costs nothing.</param>
    /// <param name="daysToNext">How long the next round is away then.</param>
    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(1, true, 0)]
    [InlineData(2, false, 5)]
    public void A_round_that_outlasts_its_day_says_so_and_does_not_spoil_the_next(int daysAway, bool isLostToo, int daysToNext)
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, 2);
        // From Friday, one day leads to Saturday, when a new round can be joined at once. Two days
        // lead to Sunday, which leaves five to the next Friday.
        journey.Sleep(TimeSpan.FromDays(daysAway));
        if (isLostToo)
            journey.Royale.ResetStep();

        WaitForPopup<RoyaleEventBalloonPanel>(journey);
        journey.WaitFor("FinalState");
        Keep(journey, isLostToo ? "late-loss" : "time-out", after: 0.5);
        journey.ClosePopups();
        // A round that ran out is neither kept nor punished: a cooldown here would hold up the
        // next one.
        Assert.Equal((false, false), (journey.Royale.Joined, journey.Royale.IsInCooldown));

        journey.Sleep(TimeSpan.FromDays(daysToNext) + journey.Royale.GetCooldownTimeLeft());
        journey.JoinRoyale();
        Assert.True(journey.Royale.Joined);
    }

    [Fact]
    public void Each_day_invites_on_an_open_map_and_the_invitation_ends_when_no_more_rounds_begin()
    {
        using Journey journey = Start();
        WaitForPopup<RoyaleEventIntroContent>(journey);
        journey.ClosePopups();
        journey.Sleep(TimeSpan.FromDays(1));
        WaitForPopup<RoyaleEventIntroContent>(journey);
        journey.WaitUntil(() => journey.CanTap("ActionButton"), "a round can be joined");

        // Sleeps up to the moment when joining closes; both times are taken in UTC. The invitation
        // is still open then, and the tap on its button must not join a round.
        journey.Sleep(journey.Royale.GetClosingTime() - journey.Now.UtcDateTime);
        journey.Tap("ActionButton");
        journey.Run(2);

        Keep(journey, "closed", after: 0);
        Assert.False(journey.CanTap("ActionButton") || journey.Royale.Joined);
    }

    /// <summary>
    /// The clock passes the end while the round's modal is open. The round stays joined until the
    /// player has answered the final state, and only then ends.
    /// </summary>
    [Fact]
    public void A_round_whose_time_runs_out_behind_its_modal_says_so_before_it_ends()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, 3);
        journey.TapRoyaleButton();
        journey.WaitForRoyaleRound();
        journey.MoveClock(TimeSpan.FromDays(1));
        journey.WaitFor("FinalState");
        Assert.True(journey.Royale.Joined);
        journey.Tap("Panel/Continue");
        journey.ClosePopups();

        Assert.False(journey.Royale.Joined);
    }

    /// <summary>
    /// The last step comes after the time is up, so the round ends with neither a win nor a loss on
    /// record, which is what Unknown stands for here.
    /// </summary>
    [Fact]
    public void The_seventh_level_wins_nothing_if_the_time_has_run_out_while_it_was_open()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, RoyaleEvent.MaxStep - 1);
        journey.OpenLevel();
        journey.Swap();
        journey.Run(2);
        journey.MoveClock(TimeSpan.FromHours(20));
        journey.Win();
        journey.LeaveLevel();

        WaitForPopup<RoyaleEventBalloonPanel>(journey);
        journey.WaitFor("FinalState");
        journey.ClosePopups();

        Assert.Equal((false, LastRoundResult.Unknown), (journey.Royale.Joined, journey.Royale.LastRoundResult));
    }

    [Fact]
    public void A_prize_that_is_collected_a_day_late_makes_way_for_the_next_round()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, RoyaleEvent.MaxStep);
        // Worked out before the restart, because closing the popups afterwards collects the prize
        // and the old round can no longer be read.
        long paid = journey.Coins + (5000 / journey.Royale.CurrentPlayersLeftInRound);
        journey.Restart(away: TimeSpan.FromDays(1));
        journey.ClosePopups();

        journey.JoinRoyale();

        Assert.Equal((true, paid), (journey.Royale.Joined, journey.Coins));
    }

    [Fact]
    public void A_won_round_is_paid_offline_and_after_the_event()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, RoyaleEvent.MaxStep);
        journey.MoveClock(TimeSpan.FromDays(2));
        // Only the clock was moved, so the event states are processed by hand to let the royale
        // end before the connection goes.
        journey.Royales.ProcessEventStates();
        journey.GoOffline();

        WaitForPopup<RoyaleEventBalloonPanel>(journey);
        // The panel is open but nothing is paid yet, so these coins are still the old sum. The
        // payment comes with the popups that are dismissed next.
        long paid = journey.Coins + (journey.Royale.PrizePoolSize / journey.Royale.CurrentPlayersLeftInRound);
        journey.DismissUntil(ModalsType.CurrenciesRewardModal);
        journey.ClosePopups();

        Assert.Equal(paid, journey.Coins);
        Assert.Null(Sight.Find<RoyaleEventHud>());
    }

    [Fact]
    public void Every_booster_has_a_price_and_spending_adds_up_by_step()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        WinSteps(journey, 1);
        var dispatcher = journey.Resolve<IEventDispatcher>();
        var spent = new InventoryBoosterSpentEvent();
        spent.Set("shovel");

        dispatcher.TriggerEvent(spent);
        dispatcher.TriggerEvent(spent);

        // One step is won, so the spending falls under step 2, the one being played. Two shovels
        // add up to 600, which is 300 each.
        Assert.Equal(600, journey.Player.RoyaleEventStateProxy.GetEventState(journey.Royale.Uid)!.SpentByStep![2]!["shovel"]);
        // The difference leaves the boosters of the config that have no price. A price without a
        // booster would not fail here.
        Assert.Empty(journey.Resolve<IConfig>().Get<BoosterConfig>()!.Keys.Except(journey.Royale.BoostersPrizes.Keys));
    }

    [Fact]
    public void Spending_after_a_lost_round_is_not_counted()
    {
        using Journey journey = Start();
        journey.JoinRoyale();
        journey.Royale.ResetStep();
        var spent = new InventoryBoosterSpentEvent();
        spent.Set("linecrush");

        journey.Resolve<IEventDispatcher>().TriggerEvent(spent);

        // The round was reset before the booster was spent. Empty also demands that the dictionary
        // exists, since the check fails on null.
        Assert.Empty(journey.Player.RoyaleEventStateProxy.GetEventState(journey.Royale.Uid)!.SpentByStep!);
    }

    /// <summary>
    /// Friday is the first of the two royale days, so a test can move on by one day and still find
    /// the event running.
    /// </summary>
    private static Journey Start() => new(JourneyRaces.StartOn(DayOfWeek.Friday, JourneyRoyale.LevelsForRoyale));

    /// <summary>Runs the map's popups repeatedly, because another feature's may end a run before the royale's.</summary>
    private static void WaitForPopup<T>(Journey journey)
        where T : Component => journey.WaitUntil(
        () =>
        {
            // The condition acts as well as looks. Each poll runs the game on, looks for the
            // popup, and only then makes one move, so the popup that is wanted is never hidden by
            // the step below.
            journey.Run(0.5);
            if (Sight.Find<T>() is not null)
                return true;

            if (journey.Modals.CurrentActiveModal is { } other)
            {
                other.Hide();
            }
            else if (journey.Game.IsFlowOver && !journey.Modals.IsShowingAModal(includingQueue: true))
            {
                // Reached only when the flow is over and no modal is shown or queued, so a new run
                // of popups does not cut into something still going on.
                var popups = journey.Resolve<AutoPopupManager>();
                popups.RefreshLimits(journey.Screen);
                journey.Resolve<ICoroutineExecutor>().StartCoroutine(popups.ShowForCurrentScreen(highPriorityOnly: false, null));
            }

            return false;
        },
        $"{typeof(T).Name} opens by itself");

    /// <summary>Counts levels as won without playing them.</summary>
    private static void WinSteps(Journey journey, int count)
    {
        for (int i = 0; i < count; i++)
            journey.Royale.WinStep();
    }

    private static void Keep(Journey journey, string name, double after)
    {
        // Lets an animation get as far as the picture should show; the value is chosen for each
        // picture, and zero takes it at once.
        journey.Run(after);
        journey.KeepPicture($"royale-{name}");
    }
}
