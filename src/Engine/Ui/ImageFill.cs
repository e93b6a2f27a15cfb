namespace Engine.Ui;

/// <summary>Where a partly shown picture starts and which way it grows.</summary>
public enum ImageFill
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Around the middle, from the top, with the clock.</summary>
    Clockwise,

    /// <summary>Around the middle, from the top, against the clock.</summary>
    CounterClockwise,
}
