/*
 * Checks the order in which the draw list paints, how scopes nest around their content, and which
 * graphic a touch finds. Each test builds a small tree on a TestStage and asks the stage's
 * DrawList, either for its drawables, by painting into a RecordingPainter, or with HitTest. Small
 * private drawables and scopes supply only the values a test needs.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public class DrawListTests
{
    [Fact]
    public void Layer_comes_before_order_and_order_before_the_tree()
    {
        using var stage = new TestStage();
        Picture("first", OrderLayer.Default, 0);
        Picture("above", OrderLayer.Overlay, -5);
        Picture("high", OrderLayer.Default, 3);
        Picture("second", OrderLayer.Default, 0);

        // The overlay comes last in spite of its order of -5, and the two pictures of equal order
        // keep the sequence in which they were made.
        Assert.Equal(["first", "second", "high", "above"], Names(stage));
    }

    [Fact]
    public void A_canvas_moves_all_its_parts_in_the_order()
    {
        using var stage = new TestStage();
        SceneObject popup = Panel(stage.Canvas.Transform, "popup");
        Panel(stage.Canvas.Transform, "button");
        Assert.Equal(["popup", "button"], Names(stage));

        // The names were read once before this change, so the list has to notice the new order and
        // sort the popup behind the button.
        popup.Add<Canvas>(canvas => canvas.OverridesOrder = true).Order = 10;

        Assert.Equal(["button", "popup"], Names(stage));
    }

    [Fact]
    public void Groups_and_masks_open_once_around_what_lies_in_them()
    {
        using var stage = new TestStage();
        SceneObject faded = Panel(stage.Canvas.Transform, "faded");
        faded.Add<Fade>();
        Panel(faded.Transform, "inner").Add<Fade>();
        Panel(stage.Canvas.Transform, "free");
        var painter = new RecordingPainter();

        stage.Loop.DrawList.Paint(painter);

        // Alphas multiply down the tree: 0.5 for the outer panel, 0.5 × 0.5 = 0.25 for the inner
        // one, and 1 for the panel outside.
        Assert.Equal([0.5f, 0.25f, 1f], painter.Calls.Select(call => call.Look.Tint.A));
        // A scope also covers the graphic on its own object, so the outer panel is painted under
        // one mask and the inner under two.
        Assert.Equal([1, 2, 0], painter.Calls.Select(call => call.Masks));
    }

    [Fact]
    public void A_touch_finds_the_topmost_graphic_that_catches_it()
    {
        using var stage = new TestStage(1000, 1000);
        SceneObject below = Panel(stage.Canvas.Transform, "below");
        SceneObject above = Panel(stage.Canvas.Transform, "above");
        ((UiRect)above.Transform).AnchoredPosition = new Vector2(60, 0);
        above.Transform.LocalAngle = 45;
        DrawList list = stage.Loop.DrawList;

        // The numbers fit panels 100 wide. Turned by 45 degrees around (560, 500), the upper one
        // reaches about 70.7 along each axis, so this point, 60 to the left, hits it. Unturned,
        // its edge would be at 510.
        Assert.Equal("above", list.HitTest(new Vector2(500, 500))?.Name);
        Assert.Equal("below", list.HitTest(new Vector2(455, 455))?.Name);
        // Inside the unturned square but outside the turned one, since 45 + 45 is more than 70.7.
        // The lower panel ends at 550.
        Assert.Null(list.HitTest(new Vector2(605, 545)));

        // A scope that lets no touch through hides its graphic from the hit test, and the search
        // goes on below.
        above.Add<Fade>().IsOpen = false;
        Assert.Equal("below", list.HitTest(new Vector2(500, 500))?.Name);
        below.SetActive(false);
        Assert.Null(list.HitTest(new Vector2(500, 500)));
    }

    private static void Picture(string name, OrderLayer layer, int order) =>
        new SceneObject(name).Add<WorldDot>(dot => (dot.Layer, dot.Order) = (layer, order));

    private static SceneObject Panel(Transform parent, string name)
    {
        var panel = new SceneObject(name, parent);
        panel.Add<UiImage>();
        return panel;
    }

    private static IEnumerable<string> Names(TestStage stage) => stage.Loop.DrawList.Drawables.Select(drawable => drawable.Name);

    private sealed class WorldDot : Drawable;

    private sealed class Canvas : DrawRoot;

    private sealed class Fade : DrawScope
    {
        public bool IsOpen { get; set; } = true;

        public override float ContentAlpha => 0.5f;

        protected internal override void Begin(IPainter painter) => painter.PushMask(default);

        protected internal override void End(IPainter painter) => painter.PopMask();

        protected internal override bool LetsThrough(Vector2 screenPoint) => IsOpen;
    }
}
