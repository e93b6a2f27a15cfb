/*
 * Gives each gesture a listener list of its own, so that raising one kind does not involve those
 * who wait for another. The lists are created with this object and the properties have no setter,
 * so a reference to one stays valid.
 */
using Engine.Ui;

namespace Engine.Input;

/// <summary>Holds the listeners of each gesture.</summary>
internal sealed class GestureListeners
{
    public Listeners<GestureEvent> TouchStarted { get; } = new();

    public Listeners<GestureEvent> TouchHeld { get; } = new();

    public Listeners<GestureEvent> TouchEnded { get; } = new();

    public Listeners<GestureEvent> Tapped { get; } = new();

    public Listeners<GestureEvent> LongTapStarted { get; } = new();

    public Listeners<GestureEvent> LongTapEnded { get; } = new();

    public Listeners<GestureEvent> SwipeStarted { get; } = new();

    public Listeners<GestureEvent> Swiped { get; } = new();

    public Listeners<GestureEvent> SwipeEnded { get; } = new();

    public Listeners<GestureEvent> Pinched { get; } = new();

    public Listeners<GestureEvent> PinchEnded { get; } = new();
}
