namespace Engine.Ui;

/// <summary>The origin and direction of a partly filled image.</summary>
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
