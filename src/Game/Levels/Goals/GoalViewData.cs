using Tilewind.Match3.Model.Goals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Goals;

/// <summary>One goal as the player sees it.</summary>
public sealed class GoalViewData
{
    public GoalType Type { get; init; }

    public Sprite? Sprite { get; init; }

    public Tint Color { get; init; } = Tint.White;

    /// <summary>The count that its item starts from.</summary>
    public int TotalCount { get; set; }

    public int LeftCount { get; init; }

    public ItemListPanelViewData ToItemListViewData() =>
        new() { Sprite = Sprite, TotalCount = TotalCount, LeftCount = LeftCount };
}
