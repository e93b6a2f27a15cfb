/*
 * Checks which parts of the interface hear of a finger, and in what order. Build nests a small
 * button in a larger list, and both write to one shared list of words. The button has no drag or
 * leave handlers, so those calls go to the list around it. Tests send presses, moves and releases
 * and compare the words, and some lock the interface, destroy the button or close a window on the
 * way.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class PointerTests
{
    private static readonly Vector2 s_middle = new(540, 960);
    /// <summary>
    /// Lies 240 left of the middle and 260 below it: inside the list, which reaches 300 each way,
    /// but off the button, which reaches 50.
    /// </summary>
    private static readonly Vector2 s_edge = new(300, 700);

    private readonly List<string> _heard = [];

    /// <summary>
    /// A way of 5 is still a click, while 40 is a drag. A drag that began on the button releases it
    /// without a click, since the list takes the finger over. The list itself is clicked even after
    /// a drag, as long as the finger ends on it, and the click comes before the end of the drag.
    /// </summary>
    public static TheoryData<string, Vector2, Vector2, string> Ways => new()
    {
        { "a tap on the button", s_middle, Vector2.Zero, "button pressed, button released, button clicked, list left" },
        { "a finger that trembles", s_middle, new Vector2(0, 5), "button pressed, button released, button clicked, list left" },
        {
            "the list is dragged by the button", s_middle, new Vector2(0, 40),
            "button pressed, button released, list starts, list drags, list ends, list left"
        },
        { "the list itself", s_edge, new Vector2(0, 40), "list starts, list drags, list clicked, list ends, list left" },
        { "off the list", s_edge, new Vector2(-200, 0), "list left, list starts, list drags, list ends" },
        { "nothing there", new Vector2(5, 5), Vector2.Zero, "" },
    };

    [Theory]
    [MemberData(nameof(Ways))]
    public void Everybody_hears_of_a_finger_in_the_same_order(string what, Vector2 from, Vector2 way, string expected)
    {
        using var stage = new TestStage();
        Build(stage);

        stage.Send(InputEvent.Press(from), InputEvent.Move(from + way), InputEvent.Release(from + way));

        // The name of the row is compared along with the result only so that a failure shows which
        // way went wrong.
        Assert.Equal((what, expected), (what, string.Join(", ", _heard)));
    }

    [Fact]
    public void The_lock_lets_fingers_go_without_a_click_and_holds_the_interface_only()
    {
        using var stage = new TestStage();
        Build(stage);
        // Gestures would otherwise skip touches that land on the interface.
        Gestures.YieldsToUi = false;
        Gestures.Tapped.Add(_ => _heard.Add("tapped"));

        stage.Send(InputEvent.Press(s_middle));
        UiPointer.Enabled = false;
        stage.Send(InputEvent.Release(s_middle));
        stage.Tap(s_middle);
        // The lock costs the button its click but not its release, so it can't stay pressed. Both
        // taps still arrive as gestures.
        Assert.Equal("button pressed, button released, list left, tapped, tapped", string.Join(", ", _heard));

        _heard.Clear();
        UiPointer.Enabled = true;
        stage.Tap(s_middle);
        Assert.Contains("button clicked", _heard);
    }

    [Fact]
    public void A_press_that_locks_the_interface_is_let_go()
    {
        using var stage = new TestStage();
        // The lock falls inside the button's own OnPressed, while the press is still being handed
        // out.
        Build(stage).Answer = () => UiPointer.Enabled = false;

        stage.Tap(s_middle);

        Assert.Equal("button pressed, button released, list left", string.Join(", ", _heard));
    }

    [Fact]
    public void Two_fingers_press_two_things()
    {
        using var stage = new TestStage();
        Build(stage);

        // The second argument tells the fingers apart; each keeps its own pressed object.
        stage.Send(InputEvent.Press(s_middle), InputEvent.Press(s_edge, 1));
        stage.Send(InputEvent.Release(s_middle), InputEvent.Release(s_edge, 1));

        Assert.Equal(["button clicked", "list clicked"], _heard.Where(heard => heard.EndsWith("clicked")));
    }

    [Fact]
    public void A_button_that_goes_away_under_the_finger_hears_nothing_more()
    {
        using var stage = new TestStage();
        Hand button = Build(stage);

        stage.Send(InputEvent.Press(s_middle));
        button.SceneObject.DestroyNow();
        stage.Send(InputEvent.Release(s_middle));

        // The destroyed button gets neither release nor click, and the list is not clicked in its
        // place. It only hears that the finger left.
        Assert.Equal("button pressed, list left", string.Join(", ", _heard));
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// With a window, the second tap is swallowed and the third reaches the button. Without one,
    /// the button itself is closed; the list it lies in takes both later taps, so nothing is
    /// swallowed there.
    /// </summary>
    [Theory]
    [InlineData(true, "window clicked, button clicked")]
    [InlineData(false, "button clicked, list clicked, list clicked")]
    public void The_second_click_of_a_double_click_does_not_go_through_a_closed_window(bool isWindow, string expected)
    {
        using var stage = new TestStage();
        SceneObject closed = Build(stage).SceneObject;
        if (isWindow)
            closed = Part(stage.Canvas, "window", 100).Add<Hand>(hand => hand.Heard = _heard).SceneObject;

        stage.Tap(s_middle);
        closed.SetActive(false);
        stage.Tap(s_middle);
        stage.Tap(s_middle);

        Assert.Equal(expected, string.Join(", ", _heard.Where(static heard => heard.EndsWith("clicked"))));
    }

    private Hand Build(TestStage stage)
    {
        SceneObject list = Part(stage.Canvas, "list", 600);
        list.Add<ListHand>(hand => hand.Heard = _heard);
        return Part(list, "button", 100).Add<Hand>(hand => hand.Heard = _heard);
    }

    private static SceneObject Part(SceneObject parent, string name, float size)
    {
        var part = new SceneObject(name, parent.Transform);
        ((UiRect)part.Transform).SizeDelta = new Vector2(size);
        // The handlers are not graphics, so without a face a touch would find nothing here.
        part.Add<Face>();
        return part;
    }

    private sealed class Face : UiGraphic;

    private sealed class Hand : Component, IPressed, IReleased, IClicked
    {
        public List<string> Heard { get; set; } = null!;

        /// <summary>
        /// Runs inside OnPressed, after the note, and lets a test act in the middle of a press.
        /// </summary>
        public Action? Answer { get; set; }

        public void OnPressed(PointerEvent e)
        {
            Heard.Add(Name + " pressed");
            Answer?.Invoke();
        }

        public void OnReleased(PointerEvent e) => Heard.Add(Name + " released");

        public void OnClicked(PointerEvent e) => Heard.Add(Name + " clicked");
    }

    private sealed class ListHand : Component, IDragged, IClicked, IPointerLeft
    {
        public List<string> Heard { get; set; } = null!;

        public void OnDragStarted(PointerEvent e) => Heard.Add(Name + " starts");

        public void OnDragged(PointerEvent e) => Heard.Add(Name + " drags");

        public void OnDragEnded(PointerEvent e) => Heard.Add(Name + " ends");

        public void OnClicked(PointerEvent e) => Heard.Add(Name + " clicked");

        public void OnPointerLeft(PointerEvent e) => Heard.Add(Name + " left");
    }
}
