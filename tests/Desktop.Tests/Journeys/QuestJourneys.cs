/*
 * Plays the meta features around the levels (feature locks, the passport, quests, daily tasks,
 * rank rewards and loot offers) and checks what the player sees and owns afterwards. Each test
 * builds and disposes its own Journey, so no state passes from one to another. Steps either go
 * through the screen with taps and swipes, or resolve a manager and write straight into the
 * player's state where the long way would add nothing. Popups are mostly closed before the first
 * tap, as they could cover the button. Where a result has to outlive the session, the journey is
 * restarted and the managers are resolved again.
 */
using System.Numerics;
using Engine.Drawing;
using FBConfig;
using Tilewind.App.Messages;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels.Play;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.Locks;
using Tilewind.Meta.LootBoxes;
using Tilewind.Meta.Passport;
using Tilewind.Meta.Quests;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class QuestJourneys
{
    /// <summary>
    /// The table has to stay sorted by level, because its last row sets the upper bound of the
    /// loop. Both sides of the comparison filter the same table, so a feature that opens too early
    /// fails as surely as one that opens too late. With 24 wins the first 15 rows are open, and
    /// with 25 wins the three rows of level 25 join them, which makes 18.
    /// </summary>
    [Fact]
    public void Each_feature_opens_when_its_level_is_won()
    {
        (int Level, string Uid, LockItemType Type)[] features =
        [
            (3, "carrots", LockItemType.Other), (4, "level_flow", LockItemType.Other), (5, "linecrush", LockItemType.Booster),
            (7, "bomb", LockItemType.Booster), (9, "lightningstrike", LockItemType.Booster), (10, "shovel", LockItemType.Booster),
            (11, "super_disco_ball", LockItemType.Social), (13, "horizontal", LockItemType.Booster),
            (16, "vertical", LockItemType.Booster), (17, "dailytrivia", LockItemType.Other),
            (19, "daily_tasks", LockItemType.Other), (20, "superboost", LockItemType.Booster),
            (21, "weeklystories", LockItemType.DailyTour), (22, "reshuffle", LockItemType.Booster),
            (24, "social", LockItemType.Social), (25, "trophies", LockItemType.Quests),
            (25, "level_leaderboard", LockItemType.Other), (25, "strangers", LockItemType.Social),
            (26, "collection", LockItemType.Collection), (30, "butlergift", LockItemType.Other),
            (39, "challenge_trivia", LockItemType.Social), (39, "wiggles_on_social", LockItemType.Social),
            (43, "weekly_tournament", LockItemType.Quests),
        ];
        using var journey = new Journey(new JourneyStart { LevelsWon = 1 });
        var locks = journey.Resolve<ILockManager>();
        // This is the player's own list and not a copy made here; it is refilled in place on each
        // round so that the lock manager judges the new number of wins without a restart.
        List<LevelState?> levels = journey.Player.PlayerDO.LevelStates!;

        for (int won = 1; won <= features[^1].Level; won++)
        {
            levels.Clear();
            levels.AddRange(Enumerable.Range(0, won).Select(static _ => new LevelState { Stage = 1 }));
            Assert.Equal(
                features.Where(feature => feature.Level <= won),
                features.Where(feature => !locks.IsLocked(feature.Uid, feature.Type)));
        }
    }

    [Fact]
    public void The_passport_turns_by_vertical_swipes_and_comes_back_after_a_change_of_name()
    {
        // The six statistics get different values (11, 12, 13, 3, 1, 14), so a label that shows
        // its neighbour's number is noticed.
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        PBStats stats = journey.Player.PlayerDO.Stats!;
        (stats.FirstTryWinsCount, stats.TotalHelpsMadeCount, stats.TotalHelpsReceivedCount, stats.LeaguesWon) = (11, 12, 13, 14);
        // Three opened scenes give the expected 3 of SCENES_COMPLETED.
        journey.Player.OpenedEpisodeScenes.AddRange(["paris", "oasis", "aurora"]);
        const string set = "collection_set_1";
        // Holding all cards that the collection lists for this set is what makes SETS_COMPLETED
        // read 1.
        journey.Player.CollectionCards[set] =
            [.. journey.Collection.GetCardsForSet(set).Select(static uid => new PBCollectionCard { Id = uid, SetId = set })];
        journey.Tap("ProfileButton");
        Assert.Equal(
            ["11", "12", "13", "3", "1", "14"],
            new[] { "FIRST_TRY_WINS", "HELPS_MADE", "HELPS_RECEIVED", "SCENES_COMPLETED", "SETS_COMPLETED", "LEAGUES_WON" }
                .Select(statistic => journey.Read($"PASSPORT_{statistic}/Value")));

        // A sideways swipe must leave the page alone, so the second page's "Cities" stays out of
        // sight. A swipe of +400 in y then turns forward, which the usable PreviousPage button
        // proves, and one of -400 turns back to the page with EditName.
        Swipe(new Vector2(400, 0));
        Assert.False(journey.Sees("Cities"));
        Swipe(new Vector2(0, 400));
        Assert.True(journey.CanTap("PreviousPage"));
        Swipe(new Vector2(0, -400));
        journey.Tap("EditName");
        journey.WaitForModal(ModalsType.ChangeName);
        // Changing the name covers the passport with another modal. The passport has to come back
        // able to react, hence the tap on Stamps and the wait for the second page.
        journey.DismissUntil(ModalsType.Passport);
        journey.Tap("Stamps");
        journey.WaitFor("Cities");

        // Drags from the centre of the screen by the given offset over 8 frames. The game runs
        // before and after, so a page that is still turning neither swallows the drag nor spoils
        // the next check.
        void Swipe(Vector2 way)
        {
            journey.Run(1);
            journey.Stage.Drag(GameScreen.Size / 2, (GameScreen.Size / 2) + way, frames: 8);
            journey.Run(1);
        }
    }

    [Fact]
    public void The_bar_is_full_once_the_last_rank_is_claimed()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        var passport = journey.Resolve<PassportManager>();
        // Claims the ranks without meeting their conditions, so that no rank is left as the next
        // goal. The bar must then stay at the last rank's 4/4 instead of looking for a fifth.
        foreach (QuestObjectiveConfig rank in passport.RanksQuest!.GetObjectives())
            journey.Resolve<QuestManager>().ForceClaimObjective(rank);

        journey.ClosePopups();
        // Opens the achievements tab directly, which is why "Cities" can be read without turning a
        // page.
        passport.ShowPassportModal(PassportTab.Achievements, hideCallback: null, ShowMode.Immediate);

        Assert.Equal("4/4 places", journey.Read("Cities"));
    }

    [Fact]
    public void A_quest_whose_time_is_up_expires_although_its_goal_is_met_and_the_next_one_starts()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        var quests = journey.Resolve<QuestManager>();
        // The goal is met by one level passed in the session but lasts just 3600 seconds. Moving
        // the clock by two hours (7200 seconds) inside the level makes the win come too late.
        var goal = new QuestObjectiveConfigT
        {
            Uid = "win",
            QuestId = "timed",
            Duration = 3600,
            CompleteCondition = "levels:GetNumberOfPassedLevelsInSession() >= 1",
        };
        // The ranks quest is unpacked and handed over together with the two new rows. "later"
        // requires "timed", so it may not be in progress until "timed" has ended.
        ScriptingJourneys.SetRows<QuestConfig, QuestConfigT>(
            journey,
            quests.GetQuestConfig(PassportManager.RanksQuestUid).UnPack(),
            new QuestConfigT { Uid = "timed", ObjectivesFb = [goal] },
            new QuestConfigT { Uid = "later", Requirements = ["timed"] });
        // The quests have to be evaluated against the new rows before the first check means
        // anything.
        quests.QuestsConditionsRefresh();
        Assert.False(quests.IsQuestInProgress(quests.GetQuestConfig("later")));

        journey.OpenLevel();
        // The order matters: time runs out while the level is open, and the win that meets the
        // goal follows. Expiry must take precedence, and it must also satisfy the requirement of
        // "later".
        journey.MoveClock(TimeSpan.FromHours(2));
        journey.WinLevels();

        Assert.True(quests.IsQuestExpired("timed"));
        Assert.True(quests.IsQuestInProgress(quests.GetQuestConfig("later")));
    }

    [Fact]
    public void Each_finished_day_pays_once_the_seventh_pays_the_week_and_the_eighth_starts_over()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 19, Coins = 0 });
        journey.ClosePopups();
        var tasks = journey.Resolve<IDailyTasksManager>();
        List<string?> yesterday = [];
        int coins = 0;
        int packs = 0;
        // Nine days cover a whole week and the start of the next: day 7 is streak day 7, day 8 is
        // streak day 1 again and day 9 is streak day 2.
        for (int day = 1; day <= 9; day++)
        {
            bool isLastOfWeek = day == 7;
            tasks.RefreshCycle();
            Assert.Equal(day > 7 ? day - 7 : day, tasks.CurrentStreakDay);
            // The list of current tasks is longer than what is shown; those past VisibleTasks are
            // held back for swapping, so they are cut off here.
            DailyTasksConfig[] rows =
                [.. tasks.GetCurrentTasks().Take(tasks.VisibleTasks).Select(task => tasks.GetTaskConfig(task.TaskUid))];
            // No type of task may return on the following day. Streak day 1 is exempt, so day 8
            // may repeat types of day 7.
            Assert.Empty(yesterday.Intersect(tasks.CurrentStreakDay == 1 ? [] : rows.Select(static row => row.Type)));
            yesterday = [.. rows.Select(static row => row.Type)];
            // Zip ends with the shorter sequence, so the tasks beyond the visible rows are left
            // out.
            foreach ((DailyTasksConfig row, TaskState task) in rows.Zip(tasks.GetCurrentTasks()))
            {
                // A claim is refused before the goal is met, succeeds once the progress equals the
                // row's amount, and is refused the second time. The reward is therefore added
                // once.
                Assert.False(tasks.TryClaimTask(row.Uid!));
                task.Progress = row.Amount;
                Assert.True(tasks.TryClaimTask(row.Uid!));
                Assert.False(tasks.TryClaimTask(row.Uid!));
                coins += row.Reward(0)!.Value.Value;
            }

            // Tuple items are evaluated from left to right: the first claim has to succeed and the
            // second, made at once, has to fail.
            Assert.Equal((true, false), (tasks.TryClaimStreakReward(), tasks.TryClaimStreakReward()));
            // The seventh day pays 500 coins and no card packs, while each other day pays two
            // packs. That makes 12 packs after day 7 and 16 after day 9.
            coins += isLastOfWeek ? 500 : 0;
            packs += isLastOfWeek ? 0 : 2;
            // The day stands on both sides just to name the failing day in the message.
            Assert.Equal((day, coins, packs), (day, journey.Coins, journey.Player.Inventory.GetItemCount("cardpack")));
            journey.MoveClock(TimeSpan.FromDays(1));
        }

        journey.Restart();
        // The loop moved the clock once more after day 9, so the restarted game is on day 10,
        // which is streak day 3.
        Assert.Equal((coins, 3), (journey.Coins, journey.Resolve<IDailyTasksManager>().CurrentStreakDay));
        // Nine days hold one complete week, and one wildcard is owned at the end.
        Assert.Equal(1, journey.Player.Inventory.GetItemCount("wildcard"));
    }

    [Fact]
    public void A_task_is_swapped_and_the_passport_turns_its_page()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 19 });
        journey.ClosePopups();
        var tasks = journey.Resolve<IDailyTasksManager>();
        (string? first, string? partner) =
            (tasks.GetCurrentTasks()[0].TaskUid, tasks.GetCurrentTasks()[tasks.VisibleTasks].TaskUid);
        journey.Tap(journey.WaitFor<DailyTaskHud>());
        journey.Tap("ActionButton");
        journey.WaitForModal(ModalsType.DailyTasksModal);
        journey.Run(1);
        // The first visible task trades places with the first one held back, at index
        // VisibleTasks. A second tap has to bring the old task back, so the swap loses nothing.
        journey.Tap("Task0/SwapButton");
        journey.KeepPicture("daily-tasks");
        Assert.Equal(partner, tasks.GetCurrentTasks()[0].TaskUid);
        journey.Tap("Task0/SwapButton");
        Assert.Equal(first, tasks.GetCurrentTasks()[0].TaskUid);

        journey.ClosePopups();
        journey.Resolve<PassportManager>().ShowInfo(ShowMode.Immediate);
        journey.KeepPicture("passport");
        journey.Tap("NextPage");
        journey.KeepPicture("passport-ranks");
        Assert.Equal("0/1 places", journey.Read("Cities"));
    }

    [Fact]
    public void Each_rank_is_paid_once_and_stays_claimed()
    {
        // The airport is complete and paris lacks its eighth task, so one rank is ready at the
        // start.
        using var journey = new Journey(
            new JourneyStart { LevelsWon = 15, Coins = 0, Save = JourneyScenes.Built(("airport", 8), ("paris", 7)) });
        journey.ClosePopups();
        (int lineBreakers, int bombs) = CountBoosters();
        Assert.Equal(1, CountReady());
        journey.Tap("ProfileButton");
        journey.Tap("NextPage");
        journey.KeepPicture("passport-rank-reached");
        Assert.True(journey.Sees("rank_1/Ready"));
        // The second tap falls on a rank that is already claimed and must not add to the 100
        // coins.
        journey.Tap("rank_1", times: 2);
        Assert.Equal((100, 0), (journey.Coins, CountReady()));

        // The next scene opens at the start.
        journey.BuiltTasks("paris").Add("paris_task_8");
        // The save has to carry both the claim of rank_1 and the new building. After the restart
        // one reward is ready, that of rank_2.
        journey.Restart();
        journey.ClosePopups();
        Assert.Equal((100, 1), (journey.Coins, CountReady()));
        journey.Tap("ProfileButton");
        journey.Tap("NextPage");
        Assert.Equal("2/3 places", journey.Read("Cities"));
        // Tapping rank_1 again checks that the claim was kept. The whole gain of 150 coins, from
        // 100 to 250, comes from rank_2.
        journey.Tap("rank_1");
        journey.Tap("rank_2", times: 2);
        Assert.Equal((250, 0), (journey.Coins, CountReady()));
        journey.Restart();

        Assert.Equal((250, (lineBreakers + 1, bombs + 1)), (journey.Coins, CountBoosters()));
        Assert.Equal(
            [ObjectiveState.Claimed, ObjectiveState.Claimed, ObjectiveState.InProgress, ObjectiveState.InProgress],
            journey.Resolve<QuestManager>().GetObjectiveStates(PassportManager.RanksQuestUid));

        // The manager is resolved on each call, so a count taken after a restart comes from the
        // game that is running then.
        int CountReady() => journey.Resolve<GameNotificationManager>().GetBadgeQuestNotifier().GetRewardStatus();

        (int LineBreakers, int Bombs) CountBoosters() =>
            (journey.Player.Inventory.GetBoosterAmount("linecrush"), journey.Player.Inventory.GetBoosterAmount("bomb"));
    }

    [Fact]
    public void Every_fifth_win_offers_loot_which_is_kept_when_the_player_quits_before_the_tap()
    {
        // The wins pass level 19, where the daily tasks open, so their introduction is marked as
        // shown in the save.
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 18,
            Save = static save => save.DailyTaskState = new DailyTaskState { IntroductionAlreadyShown = true },
        });
        WinFourTimes();
        journey.WinLevels();
        journey.DismissUntil(ModalsType.AdLootbox);
        (long before, int boostersBefore) = CountGoods();
        // Turning the offer down must pay nothing, and it also starts the count of wins over for
        // the second round.
        journey.Tap("CloseButton");
        Assert.Equal((before, boostersBefore), CountGoods());

        WinFourTimes();
        journey.WinLevels();
        journey.DismissUntil(ModalsType.AdLootbox);
        (before, boostersBefore) = CountGoods();
        journey.Tap("WatchButton");
        var reveal = journey.WaitFor<GenericRewardScreen>();
        journey.KeepPicture("loot");
        // Keeps just the digits of the title, to be compared with what the player really gained.
        string shown = string.Concat(reveal._titleText.Text!.Text.Where(char.IsDigit));
        (long paid, int boostersPaid) = CountGoods();
        // The reveal has not been tapped away at this point. The goods were counted while it was
        // open, and they must be the same after the restart.
        WinFourTimes();
        journey.Restart();

        // The loot is drawn at random.
        Assert.Equal(shown, $"{paid - before + boostersPaid - boostersBefore}");
        // The prize may be coins or boosters, so the line above adds both gains; whichever was not
        // drawn contributes zero.
        Assert.Equal((paid, boostersPaid), CountGoods());

        (long Coins, int Boosters) CountGoods() => (journey.Coins, journey.Player.Inventory.Boosters.Values.Sum());

        // Sends four wins as events, without playing, and checks that no offer is due yet. The
        // next real win is thus the fifth.
        void WinFourTimes()
        {
            for (int win = 0; win < 4; win++)
                journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(2);

            Assert.False(journey.Resolve<AdLootboxManager>().ShouldShowAnnouncement());
        }
    }
}
