namespace Engine.Drawing;

/// <summary>How a picture meets what is already drawn below it.</summary>
public enum DrawStyle
{
    Normal,

    /// <summary>Adds light: glows, sparks and beams.</summary>
    Additive,

    /// <summary>Shows the picture without its colours.</summary>
    Grey,
}
