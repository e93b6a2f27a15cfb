/*
 * Places each goal in one of two rows by its index, as a copy of the item template filled with the
 * goal's sprite and counts.
 */
using Tilewind.Levels.Goals;

namespace Tilewind.Ui.Widgets;

/// <summary>Goals with what is left of them.</summary>
public sealed class ItemsListPanelWithStatus : ItemsListPanel
{
    [Authored]
    internal int _itemsInARow = 2;

    /// <summary>
    /// With _itemsInARow at 2, indexes 0 and 1 go to the first row and every later index to the
    /// second, which has no limit of its own.
    /// </summary>
    protected override void Create(GoalViewData goal, int index, bool isZeroGoal) =>
        CopyItem(_item, index < _itemsInARow ? _row1 : _row2)
            .Get<GoalItemWithStatusComponent>()!
            .Setup(goal.Sprite, goal.LeftCount, goal.TotalCount, isZeroGoal);
}
