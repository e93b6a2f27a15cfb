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
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        journey.ClosePopups();
        journey.Tap("ProfileButton");

        Swipe(new Vector2(400, 0));
        Assert.False(journey.Sees("Cities"));
        Swipe(new Vector2(0, 400));
        Assert.True(journey.CanTap("PreviousPage"));
        Swipe(new Vector2(0, -400));
        journey.Tap("EditName");
        journey.WaitForModal(ModalsType.ChangeName);
        journey.DismissUntil(ModalsType.Passport);
        journey.Tap("Stamps");
        journey.WaitFor("Cities");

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
        foreach (QuestObjectiveConfig rank in passport.RanksQuest!.GetObjectives())
            journey.Resolve<QuestManager>().ForceClaimObjective(rank);

        journey.ClosePopups();
        passport.ShowPassportModal(PassportTab.Achievements, hideCallback: null, ShowMode.Immediate);

        Assert.Equal("4/4 places", journey.Read("Cities"));
    }

    [Fact]
    public void A_quest_whose_time_is_up_expires_although_its_goal_is_met_and_the_next_one_starts()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 5 });
        var quests = journey.Resolve<QuestManager>();
        var goal = new QuestObjectiveConfigT
        {
            Uid = "win",
            QuestId = "timed",
            Duration = 3600,
            CompleteCondition = "levels:GetNumberOfPassedLevelsInSession() >= 1",
        };
        ScriptingJourneys.SetRows<QuestConfig, QuestConfigT>(
            journey,
            quests.GetQuestConfig(PassportManager.RanksQuestUid).UnPack(),
            new QuestConfigT { Uid = "timed", ObjectivesFb = [goal] },
            new QuestConfigT { Uid = "later", Requirements = ["timed"] });
        quests.QuestsConditionsRefresh();
        Assert.False(quests.IsQuestInProgress(quests.GetQuestConfig("later")));

        journey.OpenLevel();
        journey.MoveClock(TimeSpan.FromHours(2));
        journey.WinLevels();

        Assert.True(quests.IsQuestExpired("timed"));
        Assert.True(quests.IsQuestInProgress(quests.GetQuestConfig("later")));
    }

    [Fact]
    public void Seven_finished_days_pay_the_week_once_and_start_over()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 19 });
        journey.ClosePopups();
        var tasks = journey.Resolve<IDailyTasksManager>();
        for (int day = 1; day <= 7; day++)
        {
            tasks.RefreshCycle();
            Assert.Equal(day, tasks.CurrentStreakDay);
            foreach (var task in tasks.GetCurrentTasks().Take(tasks.VisibleTasks))
            {
                task.Progress = tasks.GetTaskConfig(task.TaskUid).Amount;
                Assert.True(tasks.TryClaimTask(task.TaskUid!));
            }

            journey.MoveClock(TimeSpan.FromDays(1));
        }

        long coins = journey.Coins;
        Assert.True(tasks.TryClaimStreakReward());
        Assert.False(tasks.TryClaimStreakReward());
        journey.Restart();

        Assert.Equal(coins + 500, journey.Coins);
        Assert.Equal(1, journey.Resolve<IDailyTasksManager>().CurrentStreakDay);
    }

    [Fact]
    public void A_task_is_swapped_and_the_passport_turns_its_page()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 19 });
        journey.ClosePopups();
        var tasks = journey.Resolve<IDailyTasksManager>();
        string? partner = tasks.GetCurrentTasks()[tasks.VisibleTasks].TaskUid;
        journey.Tap(journey.WaitFor<DailyTaskHud>());
        journey.Tap("ActionButton");
        journey.WaitForModal(ModalsType.DailyTasksModal);
        journey.Run(1);
        journey.Tap("Task0/SwapButton");
        journey.KeepPicture("daily-tasks");
        Assert.Equal(partner, tasks.GetCurrentTasks()[0].TaskUid);

        journey.ClosePopups();
        journey.Resolve<PassportManager>().ShowInfo(ShowMode.Immediate);
        journey.KeepPicture("passport");
        journey.Tap("NextPage");
        journey.KeepPicture("passport-ranks");
        Assert.Equal("0/1 places", journey.Read("Cities"));
    }

    [Fact]
    public void A_rank_is_paid_once_and_stays_claimed()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 15, Save = JourneyScenes.Built(("airport", 8)) });
        journey.ClosePopups();
        long coins = journey.Coins;
        Assert.Equal(1, journey.Resolve<GameNotificationManager>().GetBadgeQuestNotifier().GetRewardStatus());
        journey.Tap("ProfileButton");
        journey.Tap("NextPage");
        journey.KeepPicture("passport-rank-reached");
        Assert.True(journey.Sees("rank_1/Ready"));
        journey.Tap("rank_1", times: 2);
        Assert.Equal(coins + 100, journey.Coins);
        journey.Restart();

        Assert.Equal(coins + 100, journey.Coins);
        Assert.Equal(ObjectiveState.Claimed, journey.Resolve<PassportManager>().RanksQuest!.GetObjectiveState("rank_1"));
    }

    [Fact]
    public void The_loot_is_kept_when_the_player_quits_before_the_tap()
    {
        using var journey = new Journey(new JourneyStart
        {
            LevelsWon = 18,
            Save = static save => save.DailyTaskState = new DailyTaskState { IntroductionAlreadyShown = true },
        });
        journey.ClosePopups();
        for (int win = 0; win < 4; win++)
            journey.Resolve<IEventDispatcher>().Send<LevelWonEvent, int>(2);

        Assert.False(journey.Resolve<AdLootboxManager>().ShouldShowAnnouncement());
        journey.WinLevels();
        journey.DismissUntil(ModalsType.AdLootbox);
        long before = CountGoods();
        journey.Tap("WatchButton");
        journey.WaitFor<GenericRewardScreen>();
        journey.KeepPicture("loot");
        long paid = CountGoods();
        journey.Restart();

        Assert.True(paid > before);
        Assert.Equal(paid, CountGoods());

        // The loot is drawn at random.
        long CountGoods() => journey.Coins + journey.Player.Inventory.Boosters.Values.Sum();
    }
}
