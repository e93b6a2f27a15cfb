namespace Engine.Input;

/// <summary>The kinds of input events.</summary>
public enum InputKind
{
    PointerPressed,
    PointerMoved,
    PointerReleased,

    /// <summary>The device took the touch away, or the window lost the mouse.</summary>
    PointerCancelled,
    Wheel,
    KeyPressed,
    KeyReleased,
    Text,
}
