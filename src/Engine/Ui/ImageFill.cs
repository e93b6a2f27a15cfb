namespace Engine.Ui;

/// <summary>Where a partly shown picture starts and which way it grows.</summary>
public enum ImageFill
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Fills clockwise around the middle, from the top unless the image sets another start.</summary>
    Clockwise,

    CounterClockwise,
}
