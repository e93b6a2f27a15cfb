using System.Numerics;

namespace Engine.Input;

/// <summary>One event of an input device, as the window or a test reports it.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>0 for the mouse and the first finger.</summary>
    public int Pointer { get; init; }

    /// <summary>The pointer position in pixels of the game's screen, from its lower left corner.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Notches of the mouse wheel; up and right count as positive.</summary>
    public Vector2 Wheel { get; init; }

    public Key Key { get; init; }

    public string? Text { get; init; }

    public static InputEvent Press(Vector2 position, int pointer = 0) =>
        new(InputKind.PointerPressed) { Position = position, Pointer = pointer };

    public static InputEvent Move(Vector2 position, int pointer = 0) =>
        new(InputKind.PointerMoved) { Position = position, Pointer = pointer };

    public static InputEvent Release(Vector2 position, int pointer = 0) =>
        new(InputKind.PointerReleased) { Position = position, Pointer = pointer };

    public static InputEvent Cancel(int pointer = 0) => new(InputKind.PointerCancelled) { Pointer = pointer };

    public static InputEvent Roll(Vector2 position, Vector2 notches) =>
        new(InputKind.Wheel) { Position = position, Wheel = notches };

    public static InputEvent KeyDown(Key key) => new(InputKind.KeyPressed) { Key = key };

    public static InputEvent KeyUp(Key key) => new(InputKind.KeyReleased) { Key = key };

    public static InputEvent Type(string text) => new(InputKind.Text) { Text = text };
}
