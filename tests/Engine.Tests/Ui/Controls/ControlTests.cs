/*
 * Checks buttons, toggles, sliders and drop-downs by sending taps and drags through a test stage,
 * as a player's finger would. The controls come from a shared UiBuilder and mostly sit directly on
 * the stage's canvas. Listeners collect what they hear in counters or lists, so the tests can
 * compare both the state of a control and the exact notifications. Where a control reacts over
 * time or rebuilds its parts, the stage has to run or step before the result is read.
 */
using System.Numerics;

namespace Engine.Tests.Ui.Controls;

public class ControlTests
{
    private static readonly UiBuilder s_ui = new();

    [Fact]
    public void A_copy_of_a_button_calls_its_own_part()
    {
        using var stage = new TestStage();
        SceneObject root = s_ui.Root();
        Counter pattern = root.Add<Counter>();
        // The handler receives its component as an argument and captures nothing. That lets a
        // copied button call the Counter of its own tree instead of the pattern's.
        s_ui.PlainButton(root, "Go", "Go", new Vector2(200, 100)).Calling(pattern, static counter => counter.Count++);
        Counter copy = Templates.Copy(root, stage.Canvas.Transform).Get<Counter>()!;
        UiButton button = copy.SceneObject.GetInChildren<UiButton>()!;

        stage.Tap(button);
        Assert.Equal((1, 0), (copy.Count, pattern.Count));

        UiGroup group = copy.SceneObject.Add<UiGroup>(made => made.Interactable = false);
        stage.Tap(button);
        Assert.Equal(1, copy.Count);

        group.Interactable = true;
        button.Interactable = false;
        stage.Tap(button);
        button.Click();
        // Of the last two actions only Click counted: the tap is refused by a button that is not
        // interactable, whereas a call from code goes through.
        Assert.Equal(2, copy.Count);
        // This lambda captures stage, and a captured variable cannot be redirected to a copy, so
        // Calling refuses it.
        Assert.Throws<ArgumentException>(() => button.Calling(copy, _ => stage.Step()));
    }

    [Fact]
    public void One_failing_listener_leaves_the_others_alone()
    {
        using var stage = new TestStage();
        int heard = 0;
        UiButton button = s_ui.PlainButton(stage.Canvas, "Go", "Go");
        // The throwing listener is added first, so the second is heard only if the failure is
        // caught for each listener separately.
        button.Clicked.Add(() => throw new InvalidOperationException("listener"));
        button.Clicked.Add(() => heard++);

        stage.Tap(button);

        Assert.Equal(1, heard);
        Assert.Single(stage.Errors);
    }

    [Fact]
    public void A_pressed_button_gives_way_and_comes_back()
    {
        using var stage = new TestStage();
        UiButton button = s_ui.PlainButton(stage.Canvas, "Go", "Go");

        stage.Send(InputEvent.Press(TestStage.MiddleOf(button.Transform)));
        stage.Run(0.1);
        Assert.Equal(0.95f, button.Transform.LocalScale.X, 3);

        stage.Send(InputEvent.Release(TestStage.MiddleOf(button.Transform)));
        // This tap begins while the button is still growing back. It must return to 1, not to the
        // smaller scale it had when pressed again.
        stage.Tap(button);
        stage.Run(0.3);
        Assert.Equal(1, button.Transform.LocalScale.X, 3);
        Assert.Equal(Tint.White, button.Face!.Color);
    }

    [Theory]
    [InlineData(false, "0- 1+ 1- 0+")]
    [InlineData(true, "0- 1+ 1- 0+ 0-")]
    public void Toggles_of_a_group_put_each_other_off(bool allowsNone, string expected)
    {
        using var stage = new TestStage();
        var heard = new List<string>();
        UiToggleGroup group = stage.Canvas.Add<UiToggleGroup>(made => made.AllowsNone = allowsNone);
        UiToggle[] toggles = [Toggle(0), Toggle(1)];
        // Set quietly, so the expected text begins with the first tap and has no "0+" in front.
        toggles[0].SetQuietly(true);

        stage.Tap(toggles[1]);
        stage.Tap(toggles[0]);
        // Tapping the toggle that is already on switches it off only if the group allows none;
        // otherwise nothing changes and nothing is heard. In both cases the toggle going off is
        // reported before the one going on.
        stage.Tap(toggles[0]);

        Assert.Equal(!allowsNone, toggles[0].IsOn);
        Assert.Equal(!allowsNone, toggles[0].Mark!.ActiveSelf);
        Assert.False(toggles[1].IsOn);
        Assert.Equal(expected, string.Join(' ', heard));

        UiToggle Toggle(int number)
        {
            // Toggles 90 wide stand 100 apart, so a tap on one cannot hit the other.
            UiToggle toggle = s_ui.PlainToggle(stage.Canvas, "Toggle", new Vector2(90, 90), new Vector2(number * 100, 0));
            toggle.Group = group;
            toggle.Changed.Add(isOn => heard.Add(number + (isOn ? "+" : "-")));
            return toggle;
        }
    }

    [Theory]
    [InlineData(TrackDirection.LeftToRight, 100, 0, 7.5f)]
    [InlineData(TrackDirection.RightToLeft, 100, 0, 2.5f)]
    [InlineData(TrackDirection.BottomToTop, 0, -100, 2.5f)]
    [InlineData(TrackDirection.LeftToRight, 900, 0, 10)]
    public void A_slider_follows_the_finger(TrackDirection direction, float x, float y, float value)
    {
        using var stage = new TestStage();
        UiSlider slider = s_ui.PlainSlider(stage.Canvas, "Slider", new Vector2(400, 400));
        slider.Handle!.SizeDelta = new Vector2(40, 40);
        (slider.Max, slider.Value, slider.Direction) = (10, 5, direction);
        var heard = new List<float>();
        slider.Changed.Add(heard.Add);

        // Taken at its edge, the handle keeps its place under the finger.
        Vector2 grip = TestStage.MiddleOf(slider.Transform) + new Vector2(10, 10);
        // On 400 units for a range of 10, moving by 100 changes the value by 2.5 from 5. Were the
        // handle to jump to the finger, the grip's offset of 10 would give 7.75. The move by 900
        // shows that the value stops at Max.
        stage.Drag(grip, grip + new Vector2(x, y));

        Assert.Equal(value, slider.Value, 3);
        Assert.Equal(value, heard[^1], 3);
    }

    [Fact]
    public void A_drop_down_shows_its_options_until_one_is_picked_or_something_else_is_touched()
    {
        using var stage = new TestStage();
        UiDropDown drop = s_ui.PlainDropDown(stage.Canvas, "Languages", new Vector2(300, 80));
        var heard = new List<int>();
        drop.Changed.Add(heard.Add);
        drop.SetOptions(["English", "Français", "日本語"]);
        Assert.Equal("English", drop.Caption!.Text);

        stage.Tap(drop);
        stage.Step();
        Assert.True(drop.IsOpen);
        stage.Tap(new Vector2(20, 20));
        stage.Step();
        Assert.False(drop.IsOpen);

        stage.Tap(drop);
        stage.Step();
        // Single works because the caption still says "English"; with the third option already
        // chosen, two texts would match.
        UiText option = stage.Canvas.GetAllInChildren<UiText>().Single(text => text.Text == "日本語");
        stage.Tap(option);
        stage.Step();

        // Options count from 0. Hearing only the 2 shows that setting the options, opening the
        // list and closing it by a touch elsewhere are not reported as changes.
        Assert.Equal([2], heard);
        Assert.Equal("日本語", drop.Caption.Text);
        // Only the drop-down itself is left on the canvas, so whatever was opened there has been
        // removed.
        Assert.Single(stage.Canvas.Transform.Children);
        Assert.Empty(stage.Errors);
    }

    private sealed class Counter : Component
    {
        public int Count { get; set; }
    }
}
