namespace Engine.Ui;

/// <summary>Where a partly shown picture starts and which way it grows.</summary>
public enum ImageFill
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Around the middle with the clock, from the top unless the picture says otherwise.</summary>
    Clockwise,

    CounterClockwise,
}
