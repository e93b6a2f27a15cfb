/*
 * Checks the geometry of single rectangles below a test canvas: filling a parent, changing the
 * parent and telling components of a new size. Watcher counts the calls of OnRectChanged for the
 * last of these.
 */
using System.Numerics;

namespace Engine.Tests.Ui;

public class UiRectTests
{
    [Fact]
    public void A_filled_rectangle_follows_its_parent()
    {
        using var stage = new TestStage(1000, 2000);
        UiRect inner = Rect("inner", stage.Canvas.Transform);
        inner.Fill(left: 10, bottom: 20, right: 30, top: 40);

        Span<Vector3> corners = stackalloc Vector3[4];
        inner.GetWorldCorners(corners);

        Assert.Equal(new Vector3(10, 20, 0), corners[0]);
        // Fill takes distances from the edges: 1000 - 30 = 970 and 2000 - 40 = 1960. Corner 0 is
        // the lower left, corner 2 the upper right.
        Assert.Equal(new Vector3(970, 1960, 0), corners[2]);
    }

    [Fact]
    public void Moving_below_another_parent_keeps_the_place_on_the_screen()
    {
        using var stage = new TestStage(1000, 1000);
        UiRect view = Rect("view", stage.Canvas.Transform);
        view.SizeDelta = new Vector2(400, 600);
        // With a scaled and turned parent, keeping the place means working out new local values.
        view.LocalScale = new Vector3(2);
        view.LocalAngle = 90;
        UiRect thing = Rect("thing", stage.Canvas.Transform);
        thing.AnchoredPosition = new Vector2(120, -30);
        // A point away from the rectangle's own origin also shows a wrong scale or angle.
        Vector3 before = thing.ToWorld(new Vector3(50, 50, 0));

        thing.SetParent(view);

        Assert.True(Vector3.Distance(before, thing.ToWorld(new Vector3(50, 50, 0))) < 0.01f);
    }

    [Fact]
    public void A_component_hears_that_the_size_changed_once()
    {
        using var stage = new TestStage();
        UiRect rect = Rect("watched", stage.Canvas.Transform);
        Watcher watcher = rect.SceneObject.Add<Watcher>();
        stage.Step();

        rect.AnchoredPosition += Vector2.One;
        stage.Step();
        // The count is never reset, so neither the first step nor the move may have raised it.
        Assert.Equal(0, watcher.Changes);

        rect.SizeDelta = new Vector2(300, 200);
        // Further steps must not tell the same change again.
        stage.Step(3);
        Assert.Equal(1, watcher.Changes);
    }

    private static UiRect Rect(string name, Transform parent) => (UiRect)new SceneObject(name, parent).Transform;

    private sealed class Watcher : Component
    {
        public int Changes { get; private set; }

        protected override void OnRectChanged() => Changes++;
    }
}
