/*
 * Checks the older list, which recycles its rows while scrolling and has its own animations for
 * removing, swapping and lifting a row. Make builds a list 1000 high with rows of 100, sets the
 * count, fills the cells and lets the layout settle. The rows write their index into a label, and
 * Shown reads those labels from top to bottom, so most tests compare what a player would read.
 */
using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.Templated;
using Tilewind.Ui.Look;

namespace Tilewind.Tests.Ui.Lists;

public sealed class TemplatedListTests : IDisposable
{
    private const float RowHeight = 100;

    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void The_wheel_reaches_both_ends_with_few_rows(int columns)
    {
        RecyclingScrollListAdvanced list = Make(100, columns);
        for (int i = 0; i < 40; i++)
            _stage.Wheel(list, -3);

        // The labels must be the unbroken run of indexes that the list claims to have spawned.
        Assert.Equal(Enumerable.Range(list.SpawnedItemStartIndex, list.TotalSpawnedItemsCount), Shown(list));
        // The end index is exclusive: the last of 100 items has index 99.
        Assert.Equal(100, list.SpawnedItemEndIndex);
        // Ten rows fill the view, and the range allows a few spare ones around it. With three
        // columns each row holds three items, hence the factor.
        Assert.InRange(list.TotalSpawnedItemsCount, 9 * columns, 13 * columns);
        Assert.Equal(1, list.VerticalPosition, tolerance: 0.001f);

        for (int i = 0; i < 40; i++)
            _stage.Wheel(list, 3);

        Assert.Equal(0, Shown(list)[0]);
        Assert.Equal(0, list.VerticalPosition, tolerance: 0.001f);
    }

    [Fact]
    public void The_rows_follow_a_drag_while_they_are_recycled()
    {
        RecyclingScrollListAdvanced list = Make(100);
        // Without this the list would glide on after the drag and the position would not match the
        // pointer's way.
        list.Inertia = false;
        _stage.Drag(list, new Vector2(0, 900));

        // 100 rows of 100 less the view of 1000 leave 9000 to scroll, so a drag of 900 is a tenth
        // of the way.
        Assert.Equal(900f / 9000, list.VerticalPosition, tolerance: 0.001f);
    }

    [Fact]
    public void Focus_puts_the_top_of_a_row_in_the_middle()
    {
        RecyclingScrollListAdvanced list = Make(1000);
        list.InstantFocusOnListItem(500);
        _stage.Step(5);

        // Only part of the 1000 items have a row, so the list index has to be turned into a child
        // index first.
        var row = (UiRect)list.Content!.Children[list.ConvertListIndexToChildIndex(500)];
        Assert.Equal(0, row.BoundsIn(list.View).YMax, tolerance: 0.1f);
    }

    [Fact]
    public void A_refresh_with_fewer_items_gives_the_other_rows_back()
    {
        RecyclingScrollListAdvanced list = Make(100);
        list.totalCount = 2;
        list.RefreshCells();

        Assert.Equal([0, 1], Shown(list));
    }

    [Fact]
    public void A_removal_locks_the_list_until_the_gap_is_closed()
    {
        RecyclingScrollListAdvanced list = Make(5);
        SceneObject removed = list.Content!.Children[1].SceneObject;
        list.AnimatedRemoveItem(1);
        // The count drops at once, while the row is still on its way out. Code that reads
        // totalCount during the animation already sees the new value.
        Assert.Equal((4, true), (list.totalCount, list.IsPlayingAnimation));

        _stage.Run(1);
        Assert.False(list.IsPlayingAnimation);
        Assert.True(removed.Get<PooledItem>()!.isPooled);
        // The remaining rows keep the labels they were bound with, so the missing 1 shows which
        // row has gone.
        Assert.Equal([0, 2, 3, 4], Shown(list));
    }

    [Fact]
    public void Both_rows_of_a_swap_move()
    {
        RecyclingScrollListAdvanced list = Make(5);
        list.AnimatedSwapTwoListItems(0, 3);
        _stage.Run(1.1);

        Assert.Equal([3, 1, 2, 0, 4], Shown(list));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lift_ends_once_and_leaves_no_copy_behind(bool isHiddenMeanwhile)
    {
        RecyclingScrollListAdvanced list = Make(100);
        int ends = 0;
        list.AnimatedMoveItemUpBy(50, 20, onDone: () => ends++);
        _stage.Run(1);
        // In the hidden case the list is switched off one second into the lift, which must still
        // end, and only once.
        list.SceneObject.SetActive(!isHiddenMeanwhile);
        _stage.Run(3);

        Assert.Equal(1, ends);
        // Only the content may be left in the view; a lifted copy would be a second child.
        Assert.Single(list.View.Children);
        Assert.Empty(list.SceneObject.GetAllInChildren<UiGroup>(includeInactive: true));
        // Moving 50 up by 20 puts it at position 30, right after 29. The order is checked only
        // when the list stayed visible.
        Assert.True(isHiddenMeanwhile || Shown(list).SkipWhile(static index => index != 29).ElementAt(1) == 50);
    }

    [Fact]
    public void The_shared_settings_carry_over_to_the_other_list_as_json()
    {
        var old = new ScrolListItemAnimationManager.ScrollListAnimationSettings { animatedScaleUpEasingType = Ease.OutBack };

        // The easing is written as its enum number, so both settings types must agree on the field
        // name and on the numbers of Ease.
        Assert.Contains("\"animatedScaleUpEasingType\":27", old.Serialize());
        Assert.Equal(Ease.OutBack, ScrollListAnimationSettings.DeserializeIntoNew(old.Serialize()).animatedScaleUpEasingType);
    }

    /// <summary>The indexes that the rows show, in reading order.</summary>
    private static int[] Shown(RecyclingScrollListAdvanced list) =>
    [
        .. list.Content!.SceneObject.GetAllInChildren<UiText>()
            .OrderByDescending(static label => label.Transform.Position.Y)
            .Select(static label => int.Parse(label.Text, CultureInfo.InvariantCulture)),
    ];

    private RecyclingScrollListAdvanced Make(int count, int columns = 1)
    {
        var ui = new UiBuilder();
        RecyclingScrollListAdvanced list = ui.TemplatedList<ScrollableItem>(
            _stage.Canvas, "List", new(900, 1000), RowHeight, (_, card) => ui.Text(card, "Index", "", 30), columns: columns);
        // The count has to be set before the refill, which creates the rows from it.
        list.totalCount = count;
        list.RefillCells();
        _stage.Step(2);
        return list;
    }
}
