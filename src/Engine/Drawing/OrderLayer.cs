namespace Engine.Drawing;

/// <summary>The sorting layers. Everything in a later layer is drawn above all earlier ones.</summary>
public enum OrderLayer
{
    Default,
    Overlay,
}
