/*
 * Follows fingers and the wheel and raises gesture events from them. Handle takes each input event
 * and updates the list of touches; EndFrame, called after a frame's input, reports what is held,
 * moved or pinched. A touch starts as Still and becomes a swipe, a long tap or part of a pinch,
 * which decides the event raised when it is lifted. The wheel imitates a pinch through its own two
 * fields and adds no touch.
 */
using System.Numerics;
using Engine.Loop;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Turns touches into gestures.</summary>
internal sealed class GestureTracker
{
    private const double LongTapSeconds = 0.5;
    private const float PixelsPerNotch = 60;
    private const double WheelRestSeconds = 0.2;

    private readonly List<GestureTouch> _touches = [];
    /// <summary>
    /// Distance at the last measurement. It goes stale when fewer than two touches remain, so a new
    /// pair must be measured before changes are told.
    /// </summary>
    private float _pinchDistance;
    /// <summary>
    /// Null while no wheel pinch is running.
    /// </summary>
    private double? _wheelEnds;
    private Vector2 _wheelPosition;

    public void Handle(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.PointerPressed:
                // Ends a touch that was never released, so a pointer has at most one entry in the
                // list.
                Lift(input.Pointer, isCancelled: true);
                Press(input);
                break;
            case InputKind.PointerMoved when Find(input.Pointer) is { } touch:
                // Only stored here; Tell later reports all moves of a frame as one.
                touch.Position = input.Position;
                break;
            case InputKind.PointerReleased when Find(input.Pointer) is { } touch:
                touch.Position = input.Position;
                Lift(input.Pointer);
                break;
            case InputKind.PointerCancelled:
                Lift(input.Pointer, isCancelled: true);
                break;
            case InputKind.Wheel:
                Roll(input);
                break;
        }
    }

    /// <summary>Raises the gesture events of this frame.</summary>
    public void EndFrame()
    {
        for (int i = 0; i < _touches.Count; i++)
            Tell(_touches[i]);

        TellPinch();
        if (_wheelEnds is { } end && GameLoop.Current.UnscaledNow >= end)
            EndWheel();
    }

    private static bool IsOverUi(Vector2 position) => UiPointer.HitsAt(position).Count > 0;

    private GestureTouch? Find(int pointer) => _touches.Find(touch => touch.Pointer == pointer);

    private void Press(InputEvent input)
    {
        bool isOverUi = IsOverUi(input.Position);
        // No touch is stored, so this pointer's later moves and its release find nothing and are
        // ignored.
        if (!Gestures.Enabled || (isOverUi && Gestures.YieldsToUi))
            return;

        var touch = new GestureTouch
        {
            Pointer = input.Pointer,
            StartPosition = input.Position,
            StartTime = GameLoop.Current.UnscaledNow,
            IsOverUi = isOverUi,
            Position = input.Position,
            ToldPosition = input.Position,
        };
        _touches.Add(touch);
        Gestures.TouchStarted.Raise(Describe(touch));
        // The second finger turns both touches into a pinch; further ones join without changing
        // the pair that is measured.
        if (_touches.Count == 2)
            StartPinch();
        else if (_touches.Count > 2)
            touch.State = GestureTouchState.Pinch;
    }

    private void Lift(int pointer, bool isCancelled = false)
    {
        if (Find(pointer) is not { } touch)
            return;

        // A quick swipe may begin and end between two frames.
        if (touch.Position != touch.ToldPosition)
            Tell(touch);

        // Told while the finger is still in the list, as its last movement may have changed the
        // distance. The description below is also made before removal, so its count includes this
        // finger.
        TellPinch();
        GestureEvent last = Describe(touch);
        _touches.Remove(touch);
        // The first two touches may now be another pair. Without a new baseline, going from a pair
        // 100 apart to one 300 apart would be told as a spread of 200.
        if (_touches.Count >= 2)
            MeasurePinch();

        // A cancelled touch is no tap, but a gesture that has begun gets its end event even when
        // cancelled.
        if (!isCancelled || touch.State != GestureTouchState.Still)
            EndState(touch, last);

        Gestures.TouchEnded.Raise(last);
    }

    private void EndState(GestureTouch touch, GestureEvent last)
    {
        switch (touch.State)
        {
            case GestureTouchState.Still:
                Gestures.Tapped.Raise(last);
                break;
            case GestureTouchState.LongTap:
                Gestures.LongTapEnded.Raise(last);
                break;
            case GestureTouchState.Swipe:
                Gestures.SwipeEnded.Raise(last);
                break;
            // The lifted touch is already removed, so 1 means that the pair has just broken up.
            // Going from three fingers to two, or from one to none, raises nothing.
            case GestureTouchState.Pinch when _touches.Count == 1:
                Gestures.PinchEnded.Raise(last);
                break;
        }
    }

    private void Tell(GestureTouch touch)
    {
        // Described before ToldPosition moves on, since Delta is the difference between the two.
        GestureEvent now = Describe(touch);
        touch.ToldPosition = touch.Position;
        Gestures.TouchHeld.Raise(now);

        bool isStill = touch.State == GestureTouchState.Still;
        // Distance is tested before time, so a finger that has moved far enough swipes however
        // long it was down. A long tap is no longer still and cannot become a swipe.
        if (isStill && Vector2.Distance(touch.Position, touch.StartPosition) >= UiPointer.DragThreshold)
        {
            touch.State = GestureTouchState.Swipe;
            Gestures.SwipeStarted.Raise(now);
        }
        else if (isStill && now.Seconds >= LongTapSeconds)
        {
            touch.State = GestureTouchState.LongTap;
            Gestures.LongTapStarted.Raise(now);
        }

        if (touch.State == GestureTouchState.Swipe && now.Delta != Vector2.Zero)
            Gestures.Swiped.Raise(now);
    }

    private void StartPinch()
    {
        foreach (GestureTouch touch in _touches)
        {
            GestureTouchState before = touch.State;
            // Set before the end events are raised, so listeners run when the touch is already
            // part of the pinch.
            touch.State = GestureTouchState.Pinch;
            if (before == GestureTouchState.Swipe)
                Gestures.SwipeEnded.Raise(Describe(touch));
            else if (before == GestureTouchState.LongTap)
                Gestures.LongTapEnded.Raise(Describe(touch));
        }

        // Only sets the baseline; the result would compare with an earlier pinch.
        MeasurePinch();
    }

    /// <summary>Returns by how much the first two fingers have moved apart.</summary>
    private float MeasurePinch()
    {
        // Needs at least two touches. Each call moves the baseline, so a change is returned once:
        // 100 to 130 gives 30, then 0.
        float before = _pinchDistance;
        _pinchDistance = Vector2.Distance(_touches[0].Position, _touches[1].Position);
        return _pinchDistance - before;
    }

    private void TellPinch()
    {
        if (_touches.Count < 2)
            return;

        float change = MeasurePinch();
        if (change == 0)
            return;

        Vector2 centre = (_touches[0].Position + _touches[1].Position) / 2;
        Gestures.Pinched.Raise(Describe(_touches[0]) with { Position = centre, PinchDelta = change });
    }

    /// <summary>Outside lists the wheel pinches like two fingers; after a short rest they are lifted.</summary>
    private void Roll(InputEvent input)
    {
        IReadOnlyList<UiGraphic> hits = UiPointer.HitsAt(input.Position);
        bool isOverUi = hits.Count > 0;
        // A wheel that has a target under the pointer, such as a list, is left to it.
        if (!Gestures.Enabled || (isOverUi && Gestures.YieldsToUi) || Wheel.FindTarget(hits) is not null)
            return;

        // Each turn of the wheel moves the end on, so a series of notches is one pinch.
        _wheelEnds = GameLoop.Current.UnscaledNow + WheelRestSeconds;
        _wheelPosition = input.Position;
        // Two notches up count as fingers spreading by 120 pixels; a negative turn brings them
        // together.
        Gestures.Pinched.Raise(DescribeWheel() with { PinchDelta = input.Wheel.Y * PixelsPerNotch, IsOverUi = isOverUi });
    }

    private void EndWheel()
    {
        // Cleared first, so the end is raised once.
        _wheelEnds = null;
        Gestures.PinchEnded.Raise(DescribeWheel());
    }

    private GestureEvent DescribeWheel() => new()
    {
        TouchCount = 2,
        StartPosition = _wheelPosition,
        Position = _wheelPosition,
    };

    private GestureEvent Describe(GestureTouch touch) => new()
    {
        Pointer = touch.Pointer,
        TouchCount = _touches.Count,
        StartPosition = touch.StartPosition,
        Position = touch.Position,
        Delta = touch.Position - touch.ToldPosition,
        Seconds = (float)(GameLoop.Current.UnscaledNow - touch.StartTime),
        IsOverUi = touch.IsOverUi,
    };
}
