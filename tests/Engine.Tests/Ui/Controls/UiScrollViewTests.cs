/*
 * Moves scroll lists by finger, wheel, bar and code, and checks their position after the stage has
 * stepped. VerticalPosition is 1 at the top and 0 at the bottom. List makes a view 500 high with
 * rows of 100, so 15 rows leave 1000 units out of sight and 100 units of movement change the
 * position by 0.1. Pages puts such a list into a view that scrolls sideways, to test which of the
 * two takes a drag.
 */
using System.Numerics;

namespace Engine.Tests.Ui.Controls;

public class UiScrollViewTests
{
    private static readonly Vector2 s_middle = new(540, 960);

    /// <summary>
    /// Pulling the list 200 units past its top gives 1 + 200 / 1000 = 1.2. Only the unrestricted
    /// list stays there.
    /// </summary>
    [Theory]
    [InlineData(ScrollMovement.Elastic, 1, "the top, after springing back")]
    [InlineData(ScrollMovement.Clamped, 1, "the top")]
    [InlineData(ScrollMovement.Unrestricted, 1.2f, "wherever it was left")]
    public void A_pulled_list_ends_at(ScrollMovement movement, float position, string what)
    {
        using var stage = new TestStage();
        // Inertia is switched off below, so that after the release nothing but the springing back
        // can move the list.
        UiScrollView list = List(stage, rows: 15);
        (list.Movement, list.Inertia) = (movement, false);
        Assert.Equal(1, list.VerticalPosition, 3);

        stage.Drag(s_middle, s_middle - new Vector2(0, 200));
        float atRelease = list.VerticalPosition;
        stage.Run(1);

        // The description stands on both sides so that a failure names its case.
        Assert.Equal((position, what), (MathF.Round(list.VerticalPosition, 3), what));
        Assert.Equal(movement != ScrollMovement.Clamped, atRelease > 1.01f);
    }

    [Fact]
    public void A_flung_list_glides_and_a_finger_stops_it()
    {
        using var stage = new TestStage();
        // 100 rows leave 9500 units to scroll, enough that the end of the list does not stop the
        // glide.
        UiScrollView list = List(stage, rows: 100);

        stage.Drag(s_middle, s_middle + new Vector2(0, 300), frames: 5);
        float atRelease = list.VerticalPosition;
        stage.Step(10);
        float later = list.VerticalPosition;
        Assert.True(later < atRelease);

        // The finger is pressed and not moved. The position was read before the press, so the list
        // has to stop without gliding on.
        stage.Send(InputEvent.Press(s_middle));
        stage.Step(10);
        Assert.Equal(later, list.VerticalPosition, 3);
    }

    [Fact]
    public void Code_wheel_and_bar_move_a_list()
    {
        using var stage = new TestStage();
        UiScrollView list = List(stage, rows: 15);
        UiScrollBar bar = new SceneObject("Bar", stage.Canvas.Transform).Add<UiScrollBar>();
        // With this direction the bar's 0 is at the bottom, as it is for the list's position.
        bar.Direction = TrackDirection.BottomToTop;
        list.VerticalBar = bar;
        var heard = new List<float>();
        list.Changed.Add(position => heard.Add(position.Y));

        list.VerticalPosition = 0.5f;
        stage.Step();
        Assert.Equal(0.5f, bar.Value, 3);
        // 500 of 1500 units are visible, a third.
        Assert.Equal(1 / 3f, bar.Size, 3);

        stage.Wheel(list, 1);
        stage.Step();
        // One notch moves the list by 120 of its 1000 hidden units, 0.5 + 0.12.
        Assert.Equal(0.62f, bar.Value, 3);

        bar.Value = 0;
        stage.Step();
        Assert.Equal(0, list.VerticalPosition, 3);
        // One change each for code, wheel and bar: list and bar set each other without telling a
        // change twice.
        Assert.Equal(3, heard.Count);

        stage.Step(5);
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void A_finger_that_goes_the_other_way_moves_the_pages_around_the_list()
    {
        using var stage = new TestStage();
        UiScrollView list = List(stage, rows: 15);
        UiScrollView pages = Pages(stage, list);

        // The finger goes mainly sideways, where the list cannot scroll, so the drag passes to the
        // pages around it.
        stage.Drag(s_middle, s_middle - new Vector2(100, 10));
        Assert.Equal(1, list.VerticalPosition, 3);
        Assert.True(pages.HorizontalPosition > 0.05f);

        // A second finger on the list takes nothing away from the first one.
        stage.Send(InputEvent.Press(s_middle), InputEvent.Move(s_middle + new Vector2(50, 0)));
        stage.Send(InputEvent.Press(s_middle, 1), InputEvent.Move(s_middle + new Vector2(0, 50), 1));
        stage.Send(InputEvent.Release(s_middle, 1), InputEvent.Release(s_middle));
        Assert.False(pages.IsDragging || list.IsDragging);

        float before = pages.HorizontalPosition;
        // Ends any glide left from the first drag, which would otherwise shift the pages during
        // the second.
        pages.StopMovement();
        stage.Drag(s_middle, s_middle + new Vector2(10, 100));
        Assert.True(list.VerticalPosition < 0.95f);
        Assert.Equal(before, pages.HorizontalPosition, 3);
    }

    private static UiScrollView Pages(TestStage stage, UiScrollView list)
    {
        var ui = new UiBuilder();
        SceneObject frame = ui.Object(stage.Canvas, "Pages", new Vector2(500, 500));
        // The content is three frames wide, and its middle lies 500 to the right, so that its left
        // end fills the frame.
        SceneObject content = ui.Object(frame, "Content", new Vector2(1500, 500), new Vector2(500, 0));
        list.Transform.SetParent(content.Transform);
        return frame.Add<UiScrollView>(view => (view.Content, view.Vertical) = ((UiRect)content.Transform, false));
    }

    private static UiScrollView List(TestStage stage, int rows)
    {
        var ui = new UiBuilder();
        UiScrollView list = ui.ScrollList(stage.Canvas, "List", new Vector2(500, 500));
        for (int i = 0; i < rows; i++)
        {
            SceneObject row = ui.Object(list.Content!.SceneObject, "Row", new Vector2(500, 100));
            row.Add<UiLayoutItem>(item => item.PreferredHeight = 100);
        }

        // The layout has to run once before the content has its height and positions mean
        // anything.
        stage.Step();
        return list;
    }
}
