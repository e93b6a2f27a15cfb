using Engine.Loop;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Touches as taps, swipes and pinches on the whole screen. The lock of the interface does not hold them.</summary>
public static class Gestures
{
    private static readonly ProcessValue<bool> s_enabled = new(true);
    private static readonly ProcessValue<bool> s_yieldsToUi = new(true);
    private static readonly ProcessValue<GestureListeners> s_listeners =
        ProcessValue<GestureListeners>.MadeBy(static () => new GestureListeners(), endsWithScene: true);

    public static bool Enabled
    {
        get => s_enabled.Value;
        set => s_enabled.Value = value;
    }

    /// <summary>While true, a touch that begins on a UI element does not start a gesture.</summary>
    public static bool YieldsToUi
    {
        get => s_yieldsToUi.Value;
        set => s_yieldsToUi.Value = value;
    }

    public static Listeners<GestureEvent> TouchStarted => s_listeners.Value.TouchStarted;

    /// <summary>Every frame while the finger is down.</summary>
    public static Listeners<GestureEvent> TouchHeld => s_listeners.Value.TouchHeld;

    public static Listeners<GestureEvent> TouchEnded => s_listeners.Value.TouchEnded;

    /// <summary>A short touch that stayed where it began.</summary>
    public static Listeners<GestureEvent> Tapped => s_listeners.Value.Tapped;

    public static Listeners<GestureEvent> LongTapStarted => s_listeners.Value.LongTapStarted;

    public static Listeners<GestureEvent> LongTapEnded => s_listeners.Value.LongTapEnded;

    public static Listeners<GestureEvent> SwipeStarted => s_listeners.Value.SwipeStarted;

    public static Listeners<GestureEvent> Swiped => s_listeners.Value.Swiped;

    public static Listeners<GestureEvent> SwipeEnded => s_listeners.Value.SwipeEnded;

    /// <summary>Two fingers, or the mouse wheel.</summary>
    public static Listeners<GestureEvent> Pinched => s_listeners.Value.Pinched;

    public static Listeners<GestureEvent> PinchEnded => s_listeners.Value.PinchEnded;
}
