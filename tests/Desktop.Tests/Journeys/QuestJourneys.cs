using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.LootBoxes;
using Tilewind.Meta.Passport;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Desktop.Tests.Journeys;

public sealed class QuestJourneys
{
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
        journey.Tap(journey.WaitFor<DailyTasksHudButton>());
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
        Assert.Equal("0/1 Cities", journey.Read("Cities"));
    }

    [Fact]
    public void A_rank_is_paid_once_and_stays_claimed()
    {
        using var journey = new Journey(new JourneyStart { LevelsWon = 15, Save = JourneyScenes.Built(("airport", 8)) });
        journey.ClosePopups();
        long coins = journey.Coins;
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
        using var journey = new Journey(new JourneyStart { LevelsWon = 18 });
        journey.ClosePopups();
        long before = CountGoods();
        journey.Resolve<AdLootboxManager>().ShowAnnouncement();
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
