/*
 * Checks how raw presses, moves, releases and wheel turns become taps, long taps, swipes and
 * pinches. Listening makes the stage and hangs a note on each gesture event, and Heard returns the
 * notes and empties the list, so an assertion covers only what came since the last one. Starts and
 * ends are told as soon as Send hands over the input, while held touches and pinches are told by
 * the next Step.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class GestureTests
{
    private static readonly Vector2 s_start = new(500, 500);

    private readonly List<string> _heard = [];

    [Fact]
    public void A_swipe_between_two_frames_is_not_lost()
    {
        using var stage = Listening();

        stage.Send(
            InputEvent.Press(s_start),
            InputEvent.Move(s_start + new Vector2(90, 0)),
            InputEvent.Release(s_start + new Vector2(120, 0)));

        // No Step runs in between, so the release itself has to report the 120 units moved before
        // it ends the swipe and the touch.
        Assert.Equal("started, held 120, swipe starts, swipe 120, swipe ends, ended", Heard());
    }

    [Fact]
    public void Touches_are_told_once_a_frame_until_they_end()
    {
        using var stage = Listening();

        stage.Send(InputEvent.Press(s_start));
        stage.Step(2);
        // The press alone gives "started"; each of the two steps then adds one "held".
        Assert.Equal("started, held 0, held 0", Heard());

        stage.Send(InputEvent.Release(s_start));
        Assert.Equal("tap, ended", Heard());

        stage.Send(InputEvent.Press(s_start));
        stage.Run(0.6);
        stage.Send(InputEvent.Release(s_start));
        // After 0.6 seconds the touch is a long tap and no longer a tap. The "held 0" notes are
        // left out because their number depends on the frame rate.
        Assert.Equal(["started", "long tap", "long tap ends", "ended"], _heard.Where(heard => heard != "held 0"));
    }

    [Fact]
    public void Two_fingers_pinch_and_so_does_the_wheel()
    {
        using var stage = Listening();
        stage.Send(InputEvent.Press(s_start), InputEvent.Press(s_start + new Vector2(100, 0), 1));
        _heard.Clear();

        stage.Send(InputEvent.Move(s_start + new Vector2(250, 0), 1));
        stage.Step();
        stage.Send(InputEvent.Release(s_start + new Vector2(250, 0), 1), InputEvent.Release(s_start));
        // The distance grows from 100 to 250, hence a pinch of 150. The finger at rest is still
        // told as held, and the pinch ends before either touch does.
        Assert.Equal("held 0, held 150, pinch 150, pinch ends, ended, ended", Heard());

        stage.Send(InputEvent.Roll(s_start, new Vector2(0, -1)));
        // A wheel has no release, so its pinch ends after a short time without turning.
        stage.Run(0.3);
        Assert.Equal("pinch -60, pinch ends", Heard());
    }

    [Fact]
    public void A_pinch_goes_on_with_the_fingers_that_are_left()
    {
        using var stage = Listening();
        stage.Send(
            InputEvent.Press(s_start),
            InputEvent.Press(s_start + new Vector2(100, 0), 1),
            InputEvent.Press(s_start + new Vector2(300, 0), 2));
        stage.Send(InputEvent.Release(s_start + new Vector2(100, 0), 1));
        _heard.Clear();

        stage.Send(InputEvent.Move(s_start + new Vector2(310, 0), 2));
        stage.Step();

        // Fingers 0 and 2 are left, 300 apart, and then 310. The pinch is 10 because it is
        // measured between these two; kept from the old pair it would jump by 210.
        Assert.Equal("held 0, held 10, pinch 10", Heard());
    }

    [Fact]
    public void A_cancelled_touch_is_no_tap()
    {
        using var stage = Listening();

        // A cancelled touch still ends, so listeners can let go of what they hold.
        stage.Send(InputEvent.Press(s_start), InputEvent.Cancel());

        Assert.Equal("started, ended", Heard());
    }

    [Fact]
    public void Touches_on_the_interface_are_gestures_only_when_asked_for()
    {
        using var stage = Listening();
        // A graphic on the canvas catches the tap, and by default that keeps it from the gestures.
        stage.Canvas.Add<Face>();

        stage.Tap(s_start);
        Assert.Equal("", Heard());

        Gestures.YieldsToUi = false;
        stage.Tap(s_start);
        Assert.Equal("started, tap, ended", Heard());
    }

    private TestStage Listening()
    {
        var stage = new TestStage();
        Gestures.TouchStarted.Add(_ => _heard.Add("started"));
        Gestures.TouchHeld.Add(touch => _heard.Add($"held {touch.Delta.X}"));
        Gestures.TouchEnded.Add(_ => _heard.Add("ended"));
        Gestures.Tapped.Add(_ => _heard.Add("tap"));
        Gestures.LongTapStarted.Add(_ => _heard.Add("long tap"));
        Gestures.LongTapEnded.Add(_ => _heard.Add("long tap ends"));
        Gestures.SwipeStarted.Add(_ => _heard.Add("swipe starts"));
        Gestures.Swiped.Add(touch => _heard.Add($"swipe {touch.Delta.X}"));
        Gestures.SwipeEnded.Add(_ => _heard.Add("swipe ends"));
        Gestures.Pinched.Add(touch => _heard.Add($"pinch {touch.PinchDelta}"));
        Gestures.PinchEnded.Add(_ => _heard.Add("pinch ends"));
        return stage;
    }

    private string Heard()
    {
        string all = string.Join(", ", _heard);
        _heard.Clear();
        return all;
    }

    private sealed class Face : UiGraphic;
}
