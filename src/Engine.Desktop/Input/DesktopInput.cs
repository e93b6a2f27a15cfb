/*
 * Turns window events into the game's input events. An EventWatch gathers the events as the window
 * library reports them, and Read empties its queue, sending each one by kind to FollowWindow,
 * FollowFinger, FollowMouse or ToInput. Whatever matters to the game ends up in InputQueue, with
 * positions converted by the Letterbox given to Read. The last mouse position, the left button's
 * state and the table of fingers outlive a call, because later events depend on them. Dispose ends
 * the watch.
 */
using System.Numerics;
using Engine.Desktop.Host;
using Engine.Input;

namespace Engine.Desktop.Input;

/// <summary>Hands the window's events to the game, in the game's own pixels.</summary>
internal sealed class DesktopInput : IDisposable
{
    private const int LeftButton = 1;
    private const long NoFinger = long.MinValue;

    private readonly EventWatch _watch = new();
    /// <summary>
    /// The index is the pointer number and the value is the device number of the finger that holds
    /// it, or NoFinger where the number is free.
    /// </summary>
    private readonly List<long> _fingers = [];
    private Vector2 _mouse;
    /// <summary>
    /// Follows the left button only, so that losing the focus cancels a press just when one is
    /// under way.
    /// </summary>
    private bool _isMouseDown;

    /// <summary>True while the window is hidden in the task bar.</summary>
    public bool IsMinimized { get; private set; }

    public void Dispose() => _watch.Dispose();

    /// <summary>Passes on what happened since the last frame.</summary>
    public void Read(in Letterbox box)
    {
        // Events are handled in the order they arrived, so a press and release within one frame
        // both reach the game.
        while (_watch.TryTake(out WindowEvent next))
        {
            if (next.Kind == WindowEventKind.Window)
                FollowWindow((WindowChange)next.Code);
            else if (next.Kind is WindowEventKind.FingerDown or WindowEventKind.FingerUp or WindowEventKind.FingerMotion)
                FollowFinger(next, box);
            else if (next.Kind is WindowEventKind.MouseDown or WindowEventKind.MouseUp or WindowEventKind.MouseMotion)
                FollowMouse(next, box);
            else if (ToInput(next) is { } input)
                InputQueue.Push(input);
        }
    }

    /// <summary>
    /// Read has already dealt with window, finger and other mouse events, so the default case sees
    /// only keys going down or up. A key without a counterpart in KeyCodes gives null, which Read
    /// drops.
    /// </summary>
    private InputEvent? ToInput(in WindowEvent next)
    {
        switch (next.Kind)
        {
            case WindowEventKind.TextInput:
                return InputEvent.Type(next.Text ?? "");
            case WindowEventKind.MouseWheel:
                // A wheel event's point holds the amount rolled, not a place, so the place is the
                // last known mouse position.
                return InputEvent.Roll(_mouse, next.Point);
            default:
                Key key = KeyCodes.Find(next.Code);
                if (key == Key.None)
                    return null;

                return next.Kind == WindowEventKind.KeyDown ? InputEvent.KeyDown(key) : InputEvent.KeyUp(key);
        }
    }

    private void FollowMouse(in WindowEvent next, in Letterbox box)
    {
        // Stored before the button is checked, so other buttons also update the position that the
        // wheel uses.
        _mouse = box.FromWindow(next.Point);
        if (next.Kind == WindowEventKind.MouseMotion)
        {
            InputQueue.Push(InputEvent.Move(_mouse));
            return;
        }

        if (next.Code != LeftButton)
            return;

        _isMouseDown = next.Kind == WindowEventKind.MouseDown;
        InputQueue.Push(_isMouseDown ? InputEvent.Press(_mouse) : InputEvent.Release(_mouse));
    }

    private void FollowFinger(in WindowEvent next, in Letterbox box)
    {
        // The first finger is pointer 0; a number is free again when its finger leaves.
        int pointer = _fingers.IndexOf(next.Device);
        if (pointer < 0)
        {
            // Takes the lowest free number before adding one. If fingers 7 and 9 hold 0 and 1 and
            // finger 7 leaves, a new finger 12 gets 0 while 9 keeps 1.
            pointer = _fingers.IndexOf(NoFinger);
            if (pointer < 0)
            {
                pointer = _fingers.Count;
                _fingers.Add(NoFinger);
            }

            _fingers[pointer] = next.Device;
        }

        // A finger's point is a fraction of the window, so it is scaled to window units first: 0.5
        // across a window 800 wide becomes 400.
        Vector2 position = box.FromWindow(next.Point * box.Window);
        if (next.Kind == WindowEventKind.FingerMotion)
            InputQueue.Push(InputEvent.Move(position, pointer));
        else if (next.Kind == WindowEventKind.FingerDown)
            InputQueue.Push(InputEvent.Press(position, pointer));
        else
            InputQueue.Push(InputEvent.Release(position, pointer));

        // The entry is emptied, not removed, since removal would shift the numbers of fingers
        // still down.
        if (next.Kind == WindowEventKind.FingerUp)
            _fingers[pointer] = NoFinger;
    }

    private void FollowWindow(WindowChange change)
    {
        switch (change)
        {
            case WindowChange.Minimized:
                IsMinimized = true;
                break;
            case WindowChange.Restored or WindowChange.Maximized or WindowChange.Shown:
                IsMinimized = false;
                break;
            case WindowChange.FocusLost when _isMouseDown:
                _isMouseDown = false;
                InputQueue.Push(InputEvent.Cancel());
                break;
        }
    }
}
