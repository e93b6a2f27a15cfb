namespace Engine.Text;

/// <summary>A horizontal and a vertical alignment in one value. Stored presets rely on the numbers.</summary>
[Flags]
public enum TextAlignment
{
    Left = 1,
    Center = 2,
    Right = 4,

    /// <summary>Lines that were broken fill the whole width.</summary>
    Justified = 8,
    Top = 256,
    Middle = 512,
    Bottom = 1024,

    TopLeft = Top | Left,
    TopCenter = Top | Center,
    TopRight = Top | Right,
    MiddleLeft = Middle | Left,
    MiddleCenter = Middle | Center,
    MiddleRight = Middle | Right,
    BottomLeft = Bottom | Left,
    BottomCenter = Bottom | Center,
    BottomRight = Bottom | Right,
}
