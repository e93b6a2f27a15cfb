namespace Engine.Drawing;

/// <summary>The coarse drawing order; everything in a later layer lies above all earlier ones.</summary>
public enum OrderLayer
{
    Default,
    Overlay,
}
