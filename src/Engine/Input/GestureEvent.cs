using System.Numerics;

namespace Engine.Input;

/// <summary>A touch gesture on the screen, independent of what lies under it.</summary>
public readonly record struct GestureEvent
{
    public int Pointer { get; init; }

    /// <summary>How many fingers are down.</summary>
    public int TouchCount { get; init; }

    public Vector2 StartPosition { get; init; }

    /// <summary>The touch position in screen pixels.</summary>
    public Vector2 Position { get; init; }

    /// <summary>The movement since the previous event, in screen pixels.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>How many pixels two fingers moved apart since the event before this one.</summary>
    public float PinchDelta { get; init; }

    /// <summary>How long the finger has been down.</summary>
    public float Seconds { get; init; }

    /// <summary>The finger went down on a part of the interface.</summary>
    public bool IsOverUi { get; init; }
}
