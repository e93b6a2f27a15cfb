/*
 * Turns pointer events into calls on one PointerPress per pointer id, and passes wheel turns to
 * Wheel. A press is stored before it begins and removed before it ends. While UiPointer.Enabled is
 * false, events are dropped.
 */
namespace Engine.Input;

/// <summary>Keeps one press for each finger that is on the interface.</summary>
internal sealed class PointerTracker
{
    private readonly Dictionary<int, PointerPress> _presses = [];
    /// <summary>
    /// Kept after its release, so the next press can ask whether its click closed a window.
    /// </summary>
    private PointerPress? _lastPress;

    public int PressCount => _presses.Count;

    public void Handle(InputEvent input)
    {
        if (!UiPointer.Enabled)
            return;

        switch (input.Kind)
        {
            case InputKind.PointerPressed:
                // A repeated press with the same id ends the old one without a click.
                Take(input.Pointer)?.Cancel();

                // Register the press before notifying handlers: one of them may lock the UI, which ends all presses.
                var press = new PointerPress(Describe(input));
                _presses[input.Pointer] = press;
                PointerPress? before = _lastPress;
                _lastPress = press;
                press.Begin(before);
                break;
            case InputKind.PointerMoved:
                _presses.GetValueOrDefault(input.Pointer)?.Move(input.Position);
                break;
            case InputKind.PointerReleased:
                // Removed first, so a handler that locks the UI can't cancel this press again.
                Take(input.Pointer)?.Release(input.Position);
                break;
            case InputKind.PointerCancelled:
                Take(input.Pointer)?.Cancel();
                break;
            case InputKind.Wheel:
                Wheel.Roll(Describe(input), isPointerDown: _presses.Count > 0);
                break;
        }
    }

    public void CancelAll()
    {
        // Loops over a copy, because handlers run by Cancel may change the dictionary.
        foreach (int pointer in _presses.Keys.ToArray())
            Take(pointer)?.Cancel();
    }

    private static PointerEvent Describe(InputEvent input) => new()
    {
        Pointer = input.Pointer,
        PressPosition = input.Position,
        Position = input.Position,
        Wheel = input.Wheel,
    };

    private PointerPress? Take(int pointer) => _presses.Remove(pointer, out PointerPress? press) ? press : null;
}
