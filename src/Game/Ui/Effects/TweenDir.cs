namespace Tilewind.Ui.Effects;

/// <summary>The way that a panel takes to its place.</summary>
public enum TweenDir
{
    Down = 0,
    Up = 1,
    Right = 2,
    Left = 3,
}
