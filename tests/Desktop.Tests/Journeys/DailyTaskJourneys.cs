/*
 * Checks the daily tasks: how they count deeds, when a date brings new ones, how they are claimed,
 * and what keeps or ends the streak. The tests start from s_start, some with another date, zone or
 * trivia setting, and mostly swap the random tasks for known ones through SetTasks, which edits
 * the manager's current list in place. Progress then comes from play, from messages sent through
 * IEventDispatcher or from a value written directly. New dates are reached by moving the clock,
 * sleeping or restarting, after which the tests read the tasks, the badge, the coins and
 * CurrentStreakDay.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Levels.Starting;
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.DailyTasks;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class DailyTaskJourneys
{
    /// <summary>
    /// Shared by the tests, which vary it with a "with" expression instead of changing it. The
    /// introduction is marked as shown so that it does not come between the player and the tasks.
    /// </summary>
    private static readonly JourneyStart s_start = new()
    {
        LevelsWon = 19,
        Save = static save => save.DailyTaskState = new DailyTaskState { IntroductionAlreadyShown = true },
    };

    [Fact]
    public void A_task_leads_into_a_level_counts_there_and_comes_up_to_be_claimed()
    {
        using var journey = new Journey(s_start);
        journey.ClosePopups();
        List<TaskState> tasks = SetTasks(journey, "LevelFirstTry", "Bomb", "Hammer", "RedTile", "BlueTile", "YellowTile");
        // One first-try win is enough to finish the task at index 0, which is claimed at the end.
        // The colour tasks at index 3 and above start at 0 and show whether the level counts.
        tasks[0].Progress = 1;
        journey.Resolve<IDailyTasksManager>().Setup();

        journey.Tap(journey.WaitFor<DailyTaskHud>());
        journey.Tap("Task0/GoButton");
        journey.WaitForModal(ModalsType.LevelStart);
        // Picks the primary button that belongs to the level's start view, since other buttons of
        // that kind may be on screen.
        journey.Tap(Sight.FindAll<LookButton>().First(static button =>
            button.Kind == ButtonKind.Primary && button.SceneObject.GetInParents<StartLevelViewPresenter>() is not null));
        // A swap may clear only tiles of a colour without a task, so up to five are tried until a
        // colour task has moved. The slice copies the list but not the tasks in it, so the sum
        // sees their current progress.
        for (int move = 0; move < 5 && tasks[3..].Sum(static task => task.Progress) == 0; move++)
        {
            journey.Swap();
            journey.Run(1);
        }

        // A match takes at least three tiles, hence the lower bound; the upper one catches tiles
        // counted many times over.
        Assert.InRange(tasks[3..].Sum(static task => task.Progress), 3, 80);
        journey.WinLevels();
        journey.DismissUntil(ModalsType.DailyTasksModal);
        journey.Run(1);
        long coins = journey.Coins;
        // Tapped twice on purpose: the coins may rise by 30 only once. They are read after the
        // level is over, so what the level paid is not part of the difference.
        journey.Tap("Task0/ClaimButton", times: 2);

        Assert.Equal((coins + 30, true), (journey.Coins, tasks[0].IsClaimed));
    }

    [Fact]
    public void Tasks_of_a_session_with_the_clock_a_year_ahead_count_for_today_only()
    {
        using var journey = new Journey(s_start with { HasDailyTrivia = true });
        journey.AllowError("Next life");
        TimeSpan year = TimeSpan.FromDays(365);
        journey.Restart(year);
        journey.ClosePopups();
        SetTasks(journey, "LevelFirstTry", "Rocket", "RedTile", "Hammer", "Biplane", "Trivia")
            .ForEach(static task => task.Progress = 999);

        journey.Restart(-year);
        journey.ClosePopups();
        // Coming back from the year ahead does not renew the tasks, so their progress is still
        // 999. Only the next day, after the sleep, sets it to 0.
        Assert.All(journey.Player.DailyTaskState.Tasks!, static task => Assert.Equal(999, task.Progress));
        Assert.Equal(0, journey.DailyTrivia.GetTotalDaysSinceTriviaStart());

        journey.Sleep(TimeSpan.FromDays(1));
        journey.Run(2);
        Assert.All(journey.Player.DailyTaskState.Tasks!, static task => Assert.Equal(0, task.Progress));
        Assert.Equal(1, journey.DailyTrivia.GetTotalDaysSinceTriviaStart());

        // The totals begin anew too, and a level that was lost before its win does not count.
        TaskState task = SetTasks(journey, "LevelFirstTry")[0];
        // Progress goes 1, 1, 2: the wins at the first attempt count, and the win at the second
        // attempt adds nothing.
        foreach (int attempts in (int[])[1, 2, 1])
            journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(attempts);

        Assert.Equal(2, task.Progress);
    }

    [Fact]
    public void A_day_is_paid_once_although_the_player_quits_on_its_reward_and_a_missed_day_ends_the_streak()
    {
        using var journey = new Journey(s_start);
        journey.ClosePopups();
        SetTasks(journey, "Bomb", "Rocket", "RedTile", "Hammer", "Biplane", "Trivia").ForEach(static task => task.Progress = 999);
        int before = CountLineBreakers(journey);
        INotifierStatus badge = journey.Resolve<GameNotificationManager>().GetDailyTaskNotifier();

        journey.Tap(journey.WaitFor<DailyTaskHud>());
        for (int row = 0; row < 3; row++)
        {
            // Six tasks are finished, yet the badge starts at 3, because only the three rows of
            // the day can be claimed. It then falls by one with each claim: 3, 2, 1.
            Assert.Equal(3 - row, badge.GetRewardStatus());
            journey.Tap($"Task{row}/ClaimButton");
        }

        Assert.Equal((0, 0), (badge.GetStatus(), badge.GetRewardStatus()));
        journey.WaitForModal(ModalsType.CurrenciesRewardModal);
        // The game is restarted while the reward is still on screen. The reward must have been
        // booked by then: a second claim is turned down, exactly one line breaker has been added,
        // and the streak stands at day 2.
        journey.Restart();
        Assert.False(journey.Resolve<IDailyTasksManager>().TryClaimStreakReward());
        Assert.Equal((before + 1, 2), (CountLineBreakers(journey), journey.Resolve<IDailyTasksManager>().CurrentStreakDay));

        // Two days on, a whole day has gone by without a claim, so the refresh puts the streak
        // back to day 1.
        journey.MoveClock(TimeSpan.FromDays(2));
        journey.Resolve<IDailyTasksManager>().RefreshCycle();
        Assert.Equal(1, journey.Resolve<IDailyTasksManager>().CurrentStreakDay);
    }

    [Fact]
    public void What_is_open_at_midnight_can_be_claimed_and_keeps_the_streak_until_closing_brings_new_tasks()
    {
        using var journey = new Journey(s_start with { Zone = TimeZoneInfo.Utc });
        journey.ClosePopups();
        var manager = journey.Resolve<IDailyTasksManager>();
        INotifierStatus badge = journey.Resolve<GameNotificationManager>().GetDailyTaskNotifier();
        SetTasks(journey, "Bomb", "Rocket", "RedTile", "Hammer", "Biplane", "Trivia").ForEach(static task => task.Progress = 999);
        OpenPastMidnight();
        Assert.Equal("Finished", journey.Read("DailyTasksModal/Timer"));
        long coins = journey.Coins;
        for (int row = 0; row < 3; row++)
            journey.Tap($"Task{row}/ClaimButton");

        // Three claims at 30 coins each make 90, although the date has changed. The new tasks
        // appear only after the modal is closed, and the streak has then grown to day 2.
        Assert.Equal((coins + 90, 0), (journey.Coins, badge.GetStatus()));
        journey.ClosePopups();
        Assert.Equal((2, 1), (manager.CurrentStreakDay, badge.GetStatus()));
        Assert.All(manager.GetCurrentTasks(), static task => Assert.False(task.IsClaimed));

        SetTasks(journey, "LevelFirstTry", "Bomb", "Hammer", "RedTile", "BlueTile", "YellowTile");
        OpenPastMidnight();
        journey.Tap("Task0/GoButton");
        journey.WaitForModal(ModalsType.LevelStart);
        // These tasks were left unfinished, so leaving the modal for a level brings the new date's
        // tasks and ends the streak.
        Assert.Equal(1, manager.CurrentStreakDay);

        void OpenPastMidnight()
        {
            // The modal must be open before the clock moves, because the rule under test concerns
            // tasks that are on screen when the date changes.
            journey.Tap(journey.WaitFor<DailyTaskHud>());
            journey.WaitForModal(ModalsType.DailyTasksModal);
            journey.MoveClock(TimeSpan.FromDays(1));
            journey.Run(2);
        }
    }

    [Fact]
    public void No_task_asks_for_cards_while_the_collection_is_locked()
    {
        using var journey = new Journey(s_start);
        var manager = journey.Resolve<IDailyTasksManager>();
        var types = new HashSet<string?>();
        for (int day = 0; day < 20; day++)
        {
            manager.SkipToNextDay();
            types.UnionWith(manager.GetCurrentTasks().Select(task => manager.GetTaskConfig(task.TaskUid).Type));
        }

        // Guards the next check: that a purchase task turned up shows that the 20 days covered a
        // varied set, so the absence of card tasks means something.
        Assert.Contains("IapPurchased", types);
        Assert.DoesNotContain("CollectionCard", types);
    }

    [Fact]
    public void Each_kind_of_task_counts_its_own_deeds()
    {
        using var journey = new Journey(s_start);
        journey.ClosePopups();
        var messages = journey.Resolve<IEventDispatcher>();
        (string Type, Action Deed)[] deeds =
        [
            ("BlueTile", () => Collect(TileKinds.Blue)),
            ("RedTile", () => Collect(TileKinds.Red)),
            ("YellowTile", () => Collect(TileKinds.Yellow)),
            ("Bomb", () => MakeSpecialTile(TileAsset.Bomb)),
            ("Rocket", () => MakeSpecialTile(TileAsset.RowBreaker)),
            ("Rocket", () => MakeSpecialTile(TileAsset.ColumnBreaker)),
            ("ColorBomb", () => MakeSpecialTile(TileAsset.ColorBomb)),
            ("Propeller", () => MakeSpecialTile(TileAsset.Propeller)),
            ("Hammer", () => messages.Send<BoosterUsedEvent, BoosterItem>(BoosterItem.Shovel)),
            ("Biplane", () => messages.Send<BoosterUsedEvent, BoosterItem>(BoosterItem.Horizontal)),
            ("Spaceship", () => messages.Send<BoosterUsedEvent, BoosterItem>(BoosterItem.Vertical)),
            ("CollectionCard", () => journey.Earn(new() { ["cardpack"] = 3 })),
        ];
        // Rocket stands twice in the table, for row and column breakers, but must become a single
        // task. Without Distinct the dictionaries below would meet the same key twice and throw.
        // The card task is put in directly, so it does not matter whether the random choice would
        // offer it.
        List<TaskState> tasks = SetTasks(journey, [.. deeds.Select(static entry => entry.Type).Distinct()]);
        var manager = journey.Resolve<IDailyTasksManager>();

        foreach ((string type, Action deed) in deeds)
        {
            Dictionary<string, int> before = tasks.ToDictionary(TypeOf, static task => task.Progress);
            deed();
            // Only the deed's own type is raised in the snapshot, then the whole dictionary is
            // compared, so a deed that also moved another task fails. Rocket goes from 0 to 1 and
            // later from 1 to 2. Nothing runs in between, so the count must be done when the deed
            // returns.
            before[type] += type == "CollectionCard" ? 3 : 1;
            Assert.Equal(before, tasks.ToDictionary(TypeOf, static task => task.Progress));
        }

        string TypeOf(TaskState task) => manager.GetTaskConfig(task.TaskUid).Type!;

        void Collect(TileKinds kind) => messages.Send<TileCollectedEvent, Tile>(MakeTile(TileAsset.Simple, kind));

        void MakeSpecialTile(TileAsset asset) => messages.Send<PowerupCreatedEvent, Tile>(MakeTile(asset, TileKinds.None));

        static Tile MakeTile(TileAsset asset, TileKinds kind) =>
            TileFactory.CreateTile(id: 1, asset, TileOrigin.Default, kind, parameters: null);
    }

    /// <param name="made">When the tasks are made, in UTC.</param>
    /// <param name="later">When the player, who has finished them, looks again.</param>
    [Theory]
    [InlineData("2024-05-01 22:05", "2024-05-02 21:50", true)]
    [InlineData("2024-05-01 22:05", "2024-05-02 22:10", false)]
    [InlineData("2024-10-26 22:30", "2024-10-27 22:45", true)] // The clocks are set back, and the day has 25 hours.
    [InlineData("2024-03-30 22:30", "2024-03-31 21:00", false)] // They are set forward in the night.
    public void Each_date_in_Berlin_has_its_own_tasks(string made, string later, bool isSameDate)
    {
        // In the first row 22:05 UTC is 00:05 on 2 May in Berlin and 21:50 UTC is 23:50 that same
        // day; 22:10 UTC is already 3 May. In October 00:30 to 23:45 is one date although 24 hours
        // and 15 minutes pass. In March 23:30 to 23:00 is only 21.5 hours plus the skipped hour,
        // yet the date changes.
        DateTimeOffset start = Utc(made);
        using var journey = new Journey(s_start with
        {
            Date = start,
            Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin"),
        });
        journey.ClosePopups();
        var manager = journey.Resolve<IDailyTasksManager>();
        List<TaskState> tasks = manager.GetCurrentTasks();
        tasks.ForEach(static task => task.IsClaimed = true);
        journey.Player.DailyTaskState.CurrentStreak++;

        // Measured from the journey's present time, because closing the pop-ups may already have
        // used some of it; the clock then lands exactly on the later moment.
        journey.MoveClock(Utc(later) - journey.Now);
        journey.Run(2);
        manager.RefreshCycle(); // As opening their modal does.

        // On the same date the claimed tasks remain; on the next one the list obtained earlier
        // shows unclaimed tasks. The streak reads day 2 either way, since one finished day was
        // recorded and none was missed.
        Assert.Equal((isSameDate, 2), (tasks.TrueForAll(static task => task.IsClaimed), manager.CurrentStreakDay));

        // The strings carry no offset, so they are declared to be UTC; otherwise they would be
        // read in the zone of the machine that runs the test.
        static DateTimeOffset Utc(string time) => DateTimeOffset.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
    }

    private static int CountLineBreakers(Journey journey) => journey.Player.Inventory.GetBoosterAmount("linecrush");

    /// <summary>Replaces the random tasks by the first day's rows of these types.</summary>
    private static List<TaskState> SetTasks(Journey journey, params string[] types)
    {
        ICollection<DailyTasksConfig> rows = journey.Resolve<IConfig>().Get<DailyTasksConfig>()!.Values;
        // Relies on the manager handing out its live list: clearing and refilling it is what
        // changes the tasks in the game. The order of the types becomes the order of the tasks, so
        // the first is Task0 on screen. First throws for a type that has no row for day 1.
        List<TaskState> tasks = journey.Resolve<IDailyTasksManager>().GetCurrentTasks();
        tasks.Clear();
        tasks.AddRange(types.Select(type => new TaskState { TaskUid = rows.First(row => row.Day == 1 && row.Type == type).Uid }));
        return tasks;
    }
}
