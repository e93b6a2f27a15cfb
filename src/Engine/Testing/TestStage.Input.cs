using System.Numerics;
using Engine.Input;
using Engine.Scene;
using Engine.Ui;
using Engine.Ui.Layout;

namespace Engine.Testing;

public sealed partial class TestStage
{
    private static InputQueue Input => InputQueue.Current;

    /// <summary>The middle of a part of the interface, in pixels of the screen.</summary>
    public static Vector2 MiddleOf(Transform part)
    {
        var rect = (UiRect)part;
        return rect.ToScreen(rect.Rect.Center);
    }

    /// <summary>Puts a finger on the middle of the part and lifts it, as a player would: what lies above gets the tap.</summary>
    public void Tap(Component part) => Tap(MiddleOf(part.Transform));

    public void Tap(SceneObject part) => Tap(MiddleOf(part.Transform));

    public void Tap(Vector2 position) => Send(InputEvent.Press(position), InputEvent.Release(position));

    /// <summary>Moves a finger over the screen, one frame for each step, and lifts it.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 4)
    {
        Send(InputEvent.Press(from));
        for (int i = 1; i <= frames; i++)
        {
            Send(InputEvent.Move(Vector2.Lerp(from, to, i / (float)frames)));
            Step();
        }

        Send(InputEvent.Release(to));
    }

    public void Drag(Component part, Vector2 way, int frames = 4)
    {
        Vector2 from = MiddleOf(part.Transform);
        Drag(from, from + way, frames);
    }

    /// <summary>Turns the mouse wheel above a part; up is positive.</summary>
    public void Wheel(Component part, float notches) =>
        Send(InputEvent.Roll(MiddleOf(part.Transform), new Vector2(0, notches)));

    /// <summary>Types into whatever has the focus.</summary>
    public void Type(string text) => Send(InputEvent.Type(text));

    /// <summary>Presses and lifts a key, and runs the frame that sees it.</summary>
    public void Press(Key key)
    {
        InputQueue.Push(InputEvent.KeyDown(key));
        InputQueue.Push(InputEvent.KeyUp(key));
        Step();
    }

    /// <summary>Hands over events of any kind and lets the game answer them at once.</summary>
    public void Send(params InputEvent[] events)
    {
        LayoutRunner.Current.Run();
        foreach (InputEvent input in events)
            InputQueue.Push(input);

        Input.HandleAll();
    }
}
