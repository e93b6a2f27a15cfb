/*
 * Builds the daily tasks modal in code and fills the authored fields that the view, the streak
 * widget and the rows rely on. Build lays out the panel, AddStreak makes the streak with a single
 * hidden day to copy, and AddItem makes one task row. Texts that depend on a task or a day stay
 * empty here and are set at run time.
 */
using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.DailyTasks.Views;

[Template("DailyTasksModal")]
internal static class DailyTasksTemplate
{
    /// <summary>
    /// The upper limit of tasks on screen, since the view fills only the rows built here, whatever
    /// the manager's VisibleTasks says.
    /// </summary>
    private const int Rows = 3;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<DailyTasksModalViewPresenter>(
        DailyTasksModalViewPresenter.DailyTasksDefaultModalTitleLocKey, new(1000, 1320), (view, panel) =>
        {
            view._modalHeaderText = LookModals.TitleOf(panel);
            view._timer = ui.Countdown(panel, "Timer", 260, new(0, 520));
            view._streakWidget = AddStreak(ui, panel);
            view._dailyTaskItems = [.. Enumerable.Range(0, Rows).Select(row => AddItem(ui, panel, row))];
        });

    private static DailyTasksStreakWidget AddStreak(UiBuilder ui, SceneObject panel)
    {
        SceneObject recess = ui.Recess(panel, "Streak", new(890, 190), new(0, 365)).SceneObject;
        var widget = recess.Add<DailyTasksStreakWidget>();
        // The width of 714 equals RowWidth in DailyTasksStreakWidget, which places the days by it,
        // so the two have to change together. The shift to the left leaves room for the chest.
        SceneObject holder = ui.Object(recess, "Days", new(714, 170), new(-72, 0));
        widget._streakHolder = holder.Transform;
        widget._streakRewardButton = ui.IconButton(recess, "StreakReward", "chest", 140, new(362, 4));

        SceneObject day = ui.Object(holder, "Day", new(100, 170), Vector2.Zero);
        var item = widget._dailyTasksStreakItemTemplate = day.Add<DailyTasksStreakItem>();
        ui.Icon(day, "Leaf", "streak-day", 92, new(0, 22));
        item._completed = ui.Icon(day, "Completed", "check", 76, new(0, 16)).SceneObject;
        item._streakText = ui.Value(day, "Text", "", TextStyle.Small with { Size = 26 }, new(98, 40), new(0, -50));
        // The day is only a template. It stays inactive, and the widget activates the copies it
        // makes.
        day.SetActive(false);
        return widget;
    }

    private static DailyTaskItem AddItem(UiBuilder ui, SceneObject panel, int index)
    {
        // Not a row of the modal's entrance, since the item unfolds by itself.
        SceneObject row = ui.Piece(panel, $"Task{index}", "row", new(890, 260), new(0, 110 - index * 282)).SceneObject;
        var item = row.Add<DailyTaskItem>();
        item._asyncIcon = ui.LoadedIcon(row, "Icon", 150, new(-340, 4));
        item._description =
            ui.Paragraph(row, "Description", "", TextStyle.Lead, new(420, 110), new(-35, 52), TextAlignment.MiddleLeft);
        item._progress = ui.CountBar(row, "Progress", 420, new(-35, -56));
        item._rewardInfo = ui.Rewards(row, "Reward", new(130, 110), new(270, 62), iconSize: 84);

        var buttonSize = new Vector2(220, 96);
        // Shared by the go button, the claim button and the claimed tick. They can overlap because
        // DailyTaskItem shows only one of their holders at a time.
        var buttonPlace = new Vector2(312, -58);
        item._normalHolder = ui.Object(row, "InProgress");
        item._goButton =
            ui.Button(item._normalHolder, "GoButton", "LEVEL_START_GO_BTN", buttonSize, buttonPlace, ButtonKind.Secondary);
        // Sits in the same holder as the go button, so a completed task can no longer be swapped.
        item._swapButton = ui.RoundButton(item._normalHolder, "SwapButton", "swap-task", 84, new(388, 70));
        item._claimHolder = ui.Object(row, "Ready");
        item._claimButton = ui.Button(item._claimHolder, "ClaimButton", "START_LEVEL_CLAIM", buttonSize, buttonPlace);
        item._claimedHolder = ui.Icon(row, "Claimed", "check", 100, buttonPlace).SceneObject;
        return item;
    }
}
