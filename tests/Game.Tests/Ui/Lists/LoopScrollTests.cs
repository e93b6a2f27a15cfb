/*
 * Checks the list that creates rows only for the entries in view, together with its animations and
 * its pinned row. The constructor builds a list 1000 high with rows of 100 and fills it with 1000
 * entries whose model is their own number. Tests scroll, drag or animate it, let the stage run and
 * compare the models shown. AssertRowsAreInPlace then checks that entries, rows and positions
 * still agree.
 */
using System.Numerics;
using Engine.Input;
using Engine.Motion;
using Engine.Templating;
using Engine.Testing;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;

namespace Tilewind.Tests.Ui.Lists;

public sealed class LoopScrollTests : IDisposable
{
    private const float RowHeight = 100;

    private readonly TestStage _stage = new();
    private readonly LoopScroll _list;
    private readonly Row _template;
    private readonly LoopScrollAnimaionController _animations;

    public LoopScrollTests()
    {
        var ui = new UiBuilder();
        _list = ui.LoopList(_stage.Canvas, "List", new Vector2(800, 1000));
        _template = ui.ListRow<Row>(_list, "Row", RowHeight, static (_, _) => { });
        _animations = _list.SceneObject.Get<LoopScrollAnimaionController>()!;
        Fill(1000);
    }

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_jump_to_the_end_binds_only_the_rows_there()
    {
        int bindings = 0;
        // Subscribed after the constructor has filled the list, so only the rows bound by the jump
        // are counted.
        _list.onItemSpawnedEvent += (_, _, _) => bindings++;
        _list.SetContentNormalizedPosition(_list.CalcNormalizedItemPosition(999));
        _stage.Step();

        // Ten rows of 100 fill the height of 1000; an eleventh may be bound at the edge. Binding
        // every row passed on the way would give hundreds.
        Assert.InRange(bindings, 10, 11);
        Assert.Equal(999, ShownModels()[^1]);
        AssertRowsAreInPlace();
    }

    [Fact]
    public void A_notch_of_the_wheel_scrolls_one_row_and_pinches_nothing()
    {
        int pinches = 0;
        // Gestures are told not to yield to the interface, so the zero pinches below cannot be put
        // down to that setting.
        Gestures.YieldsToUi = false;
        Gestures.Pinched.Add(_ => pinches++);
        _stage.Wheel(_list, -3);
        Assert.Equal(3 * RowHeight, _list.contentPosition, tolerance: 0.1f);

        _list.Interactable = false;
        _stage.Wheel(_list, -3);
        // The position stays at the 300 from the first turn, because a list that is not
        // interactable ignores the wheel.
        Assert.Equal(3 * RowHeight, _list.contentPosition, tolerance: 0.1f);
        Assert.Equal(0, pinches);
    }

    [Fact]
    public void A_short_list_resists_a_drag_and_springs_back()
    {
        Fill(3);
        _stage.Drag(_list, new Vector2(0, 400), frames: 20);
        // Three rows fill 300 of 1000, so there is nothing to scroll. The drag of 400 still moves
        // the list, but by less than the pointer.
        Assert.InRange(_list.contentPosition, 1, 300);

        _stage.Run(3);
        Assert.Equal(0, _list.contentPosition, tolerance: 0.5f);
        Assert.Equal([0, 1, 2], ShownModels());
    }

    [Fact]
    public void A_removed_row_flies_out_and_the_others_close_the_gap()
    {
        _animations.AnimatedRemoveItem(2);
        _stage.Run(1.5);

        Assert.Equal([0, 1, 3, 4], ShownModels()[..4]);
        AssertRowsAreInPlace();
    }

    /// <summary>
    /// Index 40 lies outside the ten rows in view, so the cases cover moves within the view as well
    /// as out of it and into it.
    /// </summary>
    [Theory]
    [InlineData(1, 5)]
    [InlineData(5, 0)]
    [InlineData(2, 40)]
    [InlineData(40, 2)]
    public void A_moved_entry_has_its_row_at_the_target(int from, int to)
    {
        _animations.AnimatedMoveItemToPosition(from, to);
        _stage.Run(2);
        // The target may be out of view and then has no row; the jump makes sure that it has one.
        _list.SetContentNormalizedPosition(_list.CalcNormalizedItemPosition(to));
        _stage.Step();

        // An entry's model is the index it was created with, so the row at the target must show
        // from.
        Assert.Equal(from, ((Row)_list.listInstances[to].listItem!).Model);
        AssertRowsAreInPlace();
    }

    [Theory]
    [InlineData(8, 4)]
    [InlineData(60, 20)]
    [InlineData(20, 60)]
    public void A_highlighted_move_keeps_its_row_all_the_way(int from, int to)
    {
        var calls = new List<string>();
        ILoopScrollListItem? lifted = null;
        int passed = 0;
        _animations.AnimatedMoveItemHighlightedWithAutofocus(
            from, to, row => lifted = row, _ => calls.Add("back"), _ => passed++, () => calls.Add("done"));
        _stage.Run(2.5);

        Assert.Equal(["back", "done"], calls);
        // Each entry that the lifted row passes is reported once: 8 to 4 passes 4, and 60 to 20
        // passes 40.
        Assert.Equal(Math.Abs(to - from), passed);
        // The very same row object has to arrive. On a long way the list recycles the rows around
        // it, but the lifted one must be spared.
        Assert.Same(lifted, _list.listInstances[to].listItem);
        Assert.True(_list.IsInVisibleRange(to));
        AssertRowsAreInPlace();
    }

    [Fact]
    public void Hiding_the_list_ends_a_highlighted_move()
    {
        int ends = 0;
        _animations.AnimatedMoveItemHighlightedWithAutofocus(8, 4, onDone: () => ends++);
        // A few steps put the move in progress, so hiding the list interrupts it.
        _stage.Step(3);
        _list.SceneObject.SetActive(false);

        Assert.Equal(1, ends);
        // A record still marked as animating would outlive the move that marked it.
        Assert.DoesNotContain(_list.listInstances, static record => record.isAnimating);
    }

    [Fact]
    public void A_row_without_a_tween_does_not_block_its_queue()
    {
        var row = (Row)_list.listInstances[0].listItem!;
        // PlayAnimation now returns null. The queue must still call onDone for both entries, as
        // otherwise the second would wait for a tween that does not exist.
        row.HasNoTweens = true;
        int ends = 0;
        _animations.PlayAnimationForItemInQueue(row, ScrollAnimatedMotionType.ScaleUp, 0, 0, () => ends++);
        _animations.PlayAnimationForItemInQueue(row, ScrollAnimatedMotionType.MoveSmooth, 1, 0, () => ends++);
        _stage.Run(1);

        Assert.Equal(2, ends);
        Assert.Contains("Item didn't return tween", Assert.Single(_stage.Errors));
        _stage.ForgetErrors();
    }

    /// <summary>
    /// Entry 20 covers 2000 to 2100 in the list. At position 0 it lies below the view, so the
    /// bottom copy shows; at 1500 it is in view and neither does; at 2100 it has just left at the
    /// top. With 5 entries the last one is pinned and in view.
    /// </summary>
    [Theory]
    [InlineData(50, 0, false, true)]
    [InlineData(50, 1500, false, false)]
    [InlineData(50, 2100, true, false)]
    [InlineData(5, 0, false, false)]
    public void The_pinned_row_shows_on_the_side_where_its_entry_is_hidden(int entries, float position, bool top, bool bottom)
    {
        Fill(entries);
        LoopScrollSnappedItemVisibilitySwitcher pin = new UiBuilder().PinnedRow(_list, _template);
        pin.SetTargetListItemsIndex(Math.Min(20, entries - 1), snapToTop: true, snapToBottom: true);
        _list.contentPosition = position;
        _stage.Step(2);

        Assert.Equal((top, bottom), (pin.TopSnappedItemInstance!.ActiveSelf, pin.BottomSnappedItemInstance!.ActiveSelf));
    }

    private void Fill(int count)
    {
        // Each model equals its index at first, so a test can tell from a row's model where the
        // entry came from.
        _list.SetEntries(Enumerable.Range(0, count).Select(number => new ListItemData(number, _template)));
        _stage.Step();
    }

    /// <summary>
    /// Sorted by height, since the order of the children need not match the order on the screen. Y
    /// grows upwards, so the highest row comes first.
    /// </summary>
    private int[] ShownModels() =>
        [.. _list.content.SceneObject.GetAllInChildren<Row>().OrderByDescending(RowY).Select(static row => row.Model)];

    private static float RowY(Row row) => row.rectTransform.AnchoredPosition.Y;

    private void AssertRowsAreInPlace()
    {
        for (int i = _list.VisibleIndexStart; _list.IsInVisibleRange(i); i++)
        {
            var row = (Row)_list.listInstances[i].listItem!;
            Assert.Equal(_list.contentModel[i].model, row.Model);
            // Rows hang down from the top of the content, so entry 3 sits at Y = -300.
            Assert.Equal(new Vector2(0, -i * RowHeight), row.rectTransform.AnchoredPosition);
        }

        Assert.Empty(_stage.Errors);
    }

    private sealed class Row : LoopScrollListItem
    {
        public int Model { get; private set; }

        public bool HasNoTweens { get; set; }

        public override void OnInit(int index, object? model)
        {
            base.OnInit(index, model);
            Model = (int)model!;
        }

        /// <summary>
        /// Returning null imitates a row that has no animation to offer.
        /// </summary>
        public override Tween? PlayAnimation(
            LoopScrollListItemAnimationType animationType, ScrollListAnimationSettings settings, float delay, Action? onDone) =>
            HasNoTweens ? null : base.PlayAnimation(animationType, settings, delay, onDone);
    }
}
