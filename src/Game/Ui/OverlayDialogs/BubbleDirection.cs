namespace Tilewind.Ui.OverlayDialogs;

/// <summary>The side of its target on which a bubble appears if it fits there.</summary>
public enum BubbleDirection
{
    Top = 0,
    Bottom = 1,
    Left = 2,
    Right = 3,
}
