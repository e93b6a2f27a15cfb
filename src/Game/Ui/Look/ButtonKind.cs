namespace Tilewind.Ui.Look;

public enum ButtonKind
{
    /// <summary>Green, for continuing, buying and confirming. A screen has only one, apart from price buttons.</summary>
    Primary,

    /// <summary>Blue: a second choice, a video.</summary>
    Secondary,

    /// <summary>Red, for leaving or losing something.</summary>
    Danger,
}
