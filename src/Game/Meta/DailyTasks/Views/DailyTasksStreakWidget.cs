/*
 * Creates one item for each day of the configured streak, spreads them over the row and ticks the
 * finished ones. InitializeByContext has to run before Setup, which only goes through the items
 * that exist. The chest button toggles a speech bubble with the reward for the whole streak.
 */
using System.Numerics;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.DailyTasks.Views;

/// <summary>The row of streak days, and the chest that tells what the whole streak pays.</summary>
public sealed class DailyTasksStreakWidget : QzvComponent
{
    private const float RowWidth = 714;

    [Authored]
    internal Transform _streakHolder = null!;

    [Authored]
    internal DailyTasksStreakItem _dailyTasksStreakItemTemplate = null!;

    [Authored]
    internal UiButton _streakRewardButton = null!;

    private readonly List<DailyTasksStreakItem> _streakItems = [];

    public void InitializeByContext(IContext context)
    {
        var settings = context.Resolve<IConfig>().TryGetDefaultFromDictionary<DailyTaskSettingsConfig>();
        var preview = new OverlayDialogConfig
        {
            TargetTransform = _streakRewardButton.Transform,
            DisplayType = DisplayType.RewardSpeechBubble,
            RewardToDisplay = FlatBufferHelper.ToDict(settings.CompleteStreakReward, settings.CompleteStreakRewardLength),
        };
        _streakRewardButton.ReplaceOnClick(() => context.Resolve<IOverlayDialogManager>().ToggleOverlayDialog(preview));

        var localization = context.Resolve<ILocalizationManager>();
        // Starts after the days that already exist, so a repeated call adds only missing ones.
        for (int day = _streakItems.Count + 1; day <= settings.Streak; day++)
        {
            DailyTasksStreakItem item = Templates.Copy(_dailyTasksStreakItemTemplate, _streakHolder, active: true);
            // Centres each day in an equal share of the row. With 7 days a share is 102 wide, so
            // day 1 stands at -306, day 4 at 0 and day 7 at 306.
            item.Transform.LocalPosition = new Vector3(RowWidth * ((day - 0.5f) / settings.Streak - 0.5f), 0, 0);
            item.Init(localization.getLocalizedTextWithArgs("DAILY_TASK_DAY", day));
            _streakItems.Add(item);
        }
    }

    public void Setup(int currentStreak, int lastStreak)
    {
        // The current day is not finished yet, hence the strict comparison. Going from 2 to 4
        // ticks days 1 to 3 and animates 2 and 3. With equal values nothing is animated, and a
        // streak that fell back to 1 shows no ticks.
        for (int day = 1; day <= _streakItems.Count; day++)
            _streakItems[day - 1].SetState(day < currentStreak, playAnimation: day < currentStreak && day >= lastStreak);
    }
}
