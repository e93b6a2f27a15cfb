using System.Numerics;
using Engine.Ui;

namespace Engine.Input;

/// <summary>A finger or the mouse button from its press to its release.</summary>
public sealed class PointerEvent
{
    /// <summary>Identifies the finger; 0 for the mouse.</summary>
    public int Pointer { get; init; }

    public Vector2 PressPosition { get; init; }

    /// <summary>The pointer position in screen pixels.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the previous event, in screen pixels.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches of the mouse wheel.</summary>
    public Vector2 Wheel { get; init; }

    public bool IsDragging { get; internal set; }

    /// <summary>The touchable graphics under the pointer, topmost first.</summary>
    public IReadOnlyList<UiGraphic> Hits { get; internal set; } = [];
}
