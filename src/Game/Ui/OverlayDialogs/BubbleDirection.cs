namespace Tilewind.Ui.OverlayDialogs;

/// <summary>
/// Where a bubble appears if it fits there: above or below its target, or beside it with the tip on the named side of its body.
/// </summary>
public enum BubbleDirection
{
    Top = 0,
    Bottom = 1,
    Left = 2,
    Right = 3,
}
