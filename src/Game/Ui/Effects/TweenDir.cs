namespace Tilewind.Ui.Effects;

/// <summary>The direction from which a panel moves to its place.</summary>
public enum TweenDir
{
    Down = 0,
    Up = 1,
    Right = 2,
    Left = 3,
}
