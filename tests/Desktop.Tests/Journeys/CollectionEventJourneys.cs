/*
 * Plays the collecting event from start to end and checks what its milestones pay, which points
 * count, and what happens when a level, a restart or new tables cross the event's end. The tests
 * begin with StartOnMonday, which fixes the clock and skips the collection intro, and take
 * milestone goals from GoalOf. Points come from won levels, wallet gifts or direct calls on the
 * event. Payments listens to the wallet and keeps its list over restarts, but must be subscribed
 * again after a restart for later payments to be seen.
 */
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.Backend;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Notifications.Reminders;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class CollectionEventJourneys
{
    /// <summary>
    /// 6 May 2024 is a Monday, at noon UTC. Seven days later is the next Monday, when a new event
    /// runs; three days later is Thursday, when this event is over.
    /// </summary>
    private static readonly DateTimeOffset s_monday = new(2024, 5, 6, 12, 0, 0, TimeSpan.Zero);

    [Fact]
    public void Every_milestone_is_paid_once_and_the_next_Monday_starts_anew()
    {
        using Journey journey = StartOnMonday();
        journey.ClosePopups();
        journey.RestartUntilPopup(ModalsType.DailyCollectInfo);
        journey.KeepPicture("collection-widget");
        journey.Tap("CollectionButton");
        journey.KeepPicture("collection-modal-boosters");
        // Subscribes before the first win, so that the payment of milestone_0 is not missed.
        var payments = new Payments(journey);

        journey.WinCollecting(GoalOf(journey, 0));
        journey.LeaveLevel();
        journey.WaitUntil(
            () => journey.Sees("GE_DAILYCOLLECT_TAP_TO_COLLECT") && journey.CanTap("CollectButton"), "the reward waits");
        journey.KeepPicture("collection-reward");
        journey.ClosePopups();
        Assert.Equal(journey.CollectionEvent.CountReachedMilestones(), payments.Items.Count);

        // The indexes are 1, 2 and 3. With the goal at index 0 already won, four milestones are
        // reached, which is what the wait below asks for.
        journey.WinCollecting(Enumerable.Range(1, 3).Sum(index => GoalOf(journey, index)));
        journey.WaitUntil(() => journey.CollectionEvent.CountReachedMilestones() >= 4, "the win is booked");
        // Restarts straight from the level, so the rewards of this win are still waiting to be
        // shown when the map opens again.
        journey.Restart();
        // The subscription went to the wallet manager of the previous start. Items stays in the
        // test and keeps its entries, so only the listening is renewed.
        payments.Follow(journey);
        journey.ClosePopups();
        journey.WaitFor("30 min");
        journey.KeepPicture("collection-widget-lives");
        journey.Tap("CollectionButton");
        journey.WaitForModal(ModalsType.DailyCollectInfo);
        journey.KeepPicture("collection-modal-tiles");

        // The sum of all goals comes on top of the earlier wins, so the final milestone is reached
        // whatever is still missing.
        journey.WinCollecting(journey.CollectionEvent.TotalMilestoneScores);
        journey.LeaveLevel();

        // Seven rewards in a row take longer to show than one wait for a free map lasts.
        journey.WaitUntil(
            () =>
            {
                // The condition has a side effect: each check closes a popup, which lets the next
                // reward come up and be paid.
                JourneyLevels.Dismiss(journey, prefersPrimary: false);
                return payments.Items.Count >= 7;
            },
            "most milestones are paid");
        journey.ClosePopups();
        journey.Restart();
        payments.Follow(journey);
        journey.ClosePopups();

        // Ten entries in order, milestone_0 to milestone_8 and then the final one. Comparing the
        // whole list makes a missing, doubled or misplaced payment fail.
        Assert.Equal([.. Enumerable.Range(0, 9).Select(static index => $"milestone_{index}"), "milestone_final"], payments.Items);
        Assert.Equal(GameEventStatus.AccomplishedAndAllMiletonesCollected, journey.CollectionEvent.Status);
        Assert.False(journey.Sees("CollectionButton"));
        // A finished event must not be announced as ending soon.
        Assert.DoesNotContain(
            journey.CollectionEvent, journey.Resolve<IEventReminderSource>().GetFutureEnds().Select(static end => end.Event));

        journey.Restart(TimeSpan.FromDays(7));
        journey.ClosePopups();
        Assert.Equal((GameEventStatus.Active, 0), (journey.CollectionEvent.Status, journey.CollectionEvent.CurrentScore));
        Assert.True(journey.Sees("CollectionButton"));

        // The list still holds the ten payments of the last event, and the restart needs a new
        // subscription. After both steps one win must list milestone_0 alone.
        payments.Items.Clear();
        payments.Follow(journey);
        journey.WinCollecting(GoalOf(journey, 0));
        journey.LeaveLevel();
        journey.ClosePopups();
        Assert.Equal(["milestone_0"], payments.Items);
    }

    [Fact]
    public void The_points_of_each_gift_count_once_and_as_a_gain_of_their_own()
    {
        using Journey journey = StartOnMonday();
        journey.ClosePopups();
        // The total grows from 3 to 7, while the last delta is the newest gift alone: 3, then 4.
        foreach ((int points, int sum) in new[] { (3, 3), (4, 7) })
        {
            Dictionary<string, int> gift = new() { [InventoryItems.CollectionGameEventScore] = points };
            // Goes through the wallet instead of AddScore, so the way from a booking to the
            // event's score is tested too.
            journey.Resolve<IWalletManager>().TransactionController.MakeTransaction(
                new Transaction().AddTag(TransactionTag.GameEvent).Earn(gift));

            Assert.Equal((sum, points), (journey.CollectionEvent.CurrentScore, journey.CollectionEvent.LastAddedScoreDelta));
        }

        // A gift applied again while loading would raise the total above 7.
        journey.Restart();
        Assert.Equal(7, journey.CollectionEvent.CurrentScore);
    }

    /// <summary>
    /// With 0 days the event still runs at the restart; with 3 it has ended.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void A_milestone_that_was_never_shown_is_paid_after_a_restart_even_if_the_event_is_over(int daysAway)
    {
        using Journey journey = StartOnMonday();
        journey.ClosePopups();
        IGameEventMilestone first = journey.CollectionEvent.GetMilestoneByIndex(0)!;
        int before = journey.Player.Inventory.GetBoosterAmount(first.RewardUid!);
        // Reaches the goal without a level, so nothing shows the milestone. The forced MarkDirty
        // comes before the restart so that the score is in the save.
        journey.CollectionEvent.AddScore(first.Goal, append: false);
        journey.Resolve<IPlayerManager>().MarkDirty(force: true);

        journey.Restart(TimeSpan.FromDays(daysAway));
        journey.ClosePopups();
        // The second restart would expose a double payment, as the booster count may rise by
        // RewardNumber just once.
        journey.Restart();
        journey.ClosePopups();

        Assert.Equal(before + first.RewardNumber, journey.Player.Inventory.GetBoosterAmount(first.RewardUid!));
    }

    [Fact]
    public void Cards_of_an_event_that_ended_during_a_level_show_on_the_map()
    {
        using Journey journey = StartOnMonday();
        journey.WinCollecting(Enumerable.Range(0, 3).Sum(index => GoalOf(journey, index)));
        // Read after the win but before leaving, so the difference is what the map hands out. The
        // goals at indexes 0 to 2 bring one card.
        int before = journey.OwnedCards;

        journey.MoveClock(TimeSpan.FromDays(3));
        journey.LeaveLevel();

        journey.DismissUntil(ModalsType.CardsRewardModal);
        Assert.Equal(before + 1, journey.OwnedCards);
    }

    [Fact]
    public void What_a_level_collects_counts_although_a_sign_in_and_new_tables_follow_the_end_of_the_event()
    {
        using Journey journey = StartOnMonday();
        journey.OpenLevel();
        // The level is already open when the clock passes the event's end. The renewed session and
        // the new tables then come before the win, and the score must still reach the event.
        journey.MoveClock(TimeSpan.FromDays(3));
        journey.Resolve<IEventDispatcher>().TriggerEvent(new SessionRenewEvent());
        journey.Run(5);
        Config.Config.RaiseConfigUpdated(journey.Resolve<IConfig>(), new HashSet<Type> { typeof(GameEventConfig) });

        journey.WinCollecting(GoalOf(journey, 0));
        journey.Run(1);

        Assert.Equal(1, journey.CollectionEvent.CountReachedMilestones());
    }

    [Fact]
    public void A_doubled_score_is_animated_from_where_the_level_began()
    {
        using Journey journey = StartOnMonday();
        journey.OpenLevel();
        IGameEventMatch3Manager manager = journey.Game.Find<LevelController>().Companions.GameEventM3ManagerCollection
            .GetFirstManager(static found => found is DailyCollectGameEventMatch3Manager)!;

        // The second call appends to the same gain, so the previous total stays 0 and the score is
        // 9 + 9 = 18. Counted as a gain of its own, it would move the previous total to 9.
        manager.SubmitScore(9, append: false);
        manager.SubmitScore(9, append: true);

        Assert.Equal((0, 18), (journey.CollectionEvent.PreviousTotalScore, journey.CollectionEvent.CurrentScore));
    }

    [Fact]
    public void A_lost_level_brings_nothing()
    {
        using Journey journey = StartOnMonday();
        journey.ClosePopups();
        journey.Tap("LevelButton");
        journey.KeepPicture("collection-start-level");
        journey.OpenLevel();
        // Gives the managers points to lose; without them a score of 0 would prove nothing.
        journey.Game.Find<LevelController>().Companions.GameEventM3ManagerCollection.ForEveryManager(
            static manager => manager.AddGameEventScore(40));

        journey.LoseLevel();

        Assert.Equal(0, journey.CollectionEvent.CurrentScore);
    }

    private static Journey StartOnMonday()
    {
        var journey = new Journey(new JourneyStart { LevelsWon = 27, Date = s_monday });
        journey.SkipCollectionIntro();
        return journey;
    }

    /// <summary>
    /// The index must belong to an existing milestone, as a null result is not handled.
    /// </summary>
    private static int GoalOf(Journey journey, int index) => journey.CollectionEvent.GetMilestoneByIndex(index)!.Goal;

    /// <summary>Lists the milestones that the wallet books, through any number of starts.</summary>
    private sealed class Payments : IWalletTransactionObserver
    {
        public Payments(Journey journey) => Follow(journey);

        public List<string> Items { get; } = [];

        /// <summary>
        /// Asks the wallet to leave out visual transactions, so that a payment's display is not
        /// listed beside its booking.
        /// </summary>
        public bool IgnoreVisualTransactions => true;

        public void Follow(Journey journey) => journey.Resolve<IWalletManager>().SubscribeToTransactions(this);

        public void TransactionMade(Transaction transaction)
        {
            // The transaction's Item carries the milestone's name, such as milestone_0. Other
            // tags, such as those of gifts, are passed over.
            if (transaction.Tag == TransactionTag.CollectionGameEventReward)
                Items.Add(transaction.Item);
        }
    }
}
