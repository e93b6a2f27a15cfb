using System.Numerics;

namespace Engine.Input;

/// <summary>One finger as the gestures see it.</summary>
internal sealed class GestureTouch
{
    public required int Pointer { get; init; }

    public required Vector2 StartPosition { get; init; }

    public required double StartTime { get; init; }

    public required bool IsOverUi { get; init; }

    public GestureTouchState State { get; set; }

    public Vector2 Position { get; set; }

    /// <summary>The finger's position at the last event that was sent to the listeners.</summary>
    public Vector2 ToldPosition { get; set; }
}
