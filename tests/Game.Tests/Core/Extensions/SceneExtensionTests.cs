/*
 * Checks extension methods for rectangles, scene objects, buttons, animators and reflection. Tests
 * that need scene objects open a TestStage first and build everything on it; the rectangle and
 * reflection tests work on plain values. Where an effect may wait for the next frame, the test
 * steps the stage before it looks. The UI tests get their rectangles from NewRect, which hangs a
 * new object under the stage's canvas.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Values;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Tests.Core.Extensions;

public class SceneExtensionTests
{
    /// <summary>
    /// The shift is signed: a rectangle at 8 with width 4 ends at 12, 2 past the edge at 10, and
    /// gives -2, while one at -2 gives 2. The inside case still gives -2, so only the returned bool
    /// tells whether anything sticks out. Y is compared just for the outside cases, and as a lower
    /// bound.
    /// </summary>
    [Theory]
    [InlineData(2, 2, true, -2, -2)]
    [InlineData(8, 0, false, -2, 0)]
    [InlineData(-2, 0, false, 2, 0)]
    public void A_rectangle_tells_how_far_another_sticks_out(float x, float y, bool isInside, float shiftX, float shiftY)
    {
        bool contains = new Rect(0, 0, 10, 10).Contains(new Rect(x, y, 4, 4), out Vector2 overstepping);

        Assert.Equal(isInside, contains);
        Assert.Equal(shiftX, overstepping.X);
        Assert.True(isInside || overstepping.Y >= shiftY);
    }

    [Theory]
    [InlineData(0.5f, 0.5f)]
    [InlineData(0, 1)]
    public void A_pivot_moves_inside_its_rectangle(float anchorMin, float anchorMax)
    {
        using TestStage stage = new();
        // Runs once with both anchors in one point and once with them apart. The world rectangle
        // is taken before the pivot moves, because keeping it unchanged is the rule under test.
        UiRect rect = NewRect(stage, "Panel");
        rect.AnchorMin = new Vector2(anchorMin);
        rect.AnchorMax = new Vector2(anchorMax);
        rect.SizeDelta = new Vector2(100, 50);
        Rect before = rect.GetWorldRect();

        rect.SetPivot(Vector2.Zero);

        Assert.Equal(before, rect.GetWorldRect());
        Assert.Equal(before.Center, rect.GetWorldCenterPos());
    }

    [Fact]
    public void An_object_is_as_large_in_the_world_as_asked()
    {
        using TestStage stage = new();
        Transform parent = new SceneObject("A").Transform;
        Transform child = new SceneObject("B", parent).Transform;
        parent.LocalScale = new Vector3(2, 4, 0);

        // The local scale is the asked one divided by the parent's: 1/2 and 1/4. The parent's z is
        // 0, where a plain division would give infinity; the result has to be 0 there.
        child.SetGlobalScale(Vector3.One);

        Assert.Equal(new Vector3(0.5f, 0.25f, 0), child.LocalScale);
        Assert.Equal("/A/B", child.GetTransformPath());
    }

    [Fact]
    public void Only_children_that_are_switched_on_are_removed()
    {
        using TestStage stage = new();
        SceneObject parent = new("Parent");
        SceneObject shown = new("Shown", parent.Transform);
        SceneObject hidden = new("Hidden", parent.Transform);
        hidden.SetActive(false);
        // With the parent off, neither child is active in the scene, yet Shown is still removed.
        // What counts is therefore the child's own switch.
        parent.SetActive(false);

        parent.Transform.RemoveAllActiveChilden();
        stage.Step();

        Assert.Equal((true, false), (shown.Destroyed, hidden.Destroyed));
    }

    [Fact]
    public void A_click_runs_an_action_once()
    {
        using TestStage stage = new();
        UiButton button = NewRect(stage, "Button").SceneObject.Add<UiButton>();
        int others = 0;
        int clicks = 0;
        void Count() => clicks++;

        // First click: the lambda and Count run once each, although Count was added twice.
        // ReplaceOnClick then skips the null entry and drops the lambda, so the second click
        // raises only clicks, to 2.
        button.Clicked.Add(() => others++);
        button.AddOnClick(Count);
        button.AddOnClick(Count);
        button.Click();
        new UiButton?[] { null, button }.ReplaceOnClick(Count);
        button.Click();

        Assert.Equal((1, 2), (others, clicks));
    }

    [Fact]
    public void An_animator_that_is_off_hears_nothing()
    {
        using TestStage stage = new();
        Animator animator = new SceneObject("Figure").Add<Animator>();
        animator.SafeSetTrigger("Idle");
        Assert.Equal("Idle", animator.State);

        // The trigger has to be ignored in two conditions, switched off and destroyed. State stays
        // at Idle and no error is logged in either.
        animator.SceneObject.SetActive(false);
        animator.SafeSetTrigger("Destroy");
        animator.SceneObject.DestroyNow();
        animator.SafeSetTrigger("Destroy");
        animator.SafeRebind();

        Assert.Equal("Idle", animator.State);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Members_are_reached_by_name()
    {
        ArgumentException target = new("text");
        Assert.Equal("text", target.Get<string>("Message"));
        target.Set("here", "Source");
        Assert.Equal("here", target.Source);

        // Assert.Throws wants the exact type, so a missing method and a missing member must stay
        // two different exceptions. GetType exists, but as a method, and Get doesn't accept it.
        // The depth of 3 counts the steps from ArgumentException over SystemException and
        // Exception to Object.
        Exception failure = Assert.Throws<MissingMethodException>(() => target.Invoke("Fly"));
        Assert.Equal("Can't find method with name Fly is type ArgumentException", failure.Message);
        failure = Assert.Throws<MissingMemberException>(() => target.Get<int>("GetType"));
        Assert.Equal("Can't find member with name GetType is type ArgumentException", failure.Message);
        Assert.Equal(3, typeof(ArgumentException).GetInheritanceDepth());
    }

    /// <summary>
    /// The cast throws unless an object made under the canvas gets a UiRect as its transform.
    /// </summary>
    private static UiRect NewRect(TestStage stage, string name) =>
        (UiRect)new SceneObject(name, stage.Canvas.Transform).Transform;
}
