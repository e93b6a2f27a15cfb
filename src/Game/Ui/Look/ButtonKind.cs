namespace Tilewind.Ui.Look;

public enum ButtonKind
{
    /// <summary>Green: leads on, buys, confirms. One on a screen, prices apart.</summary>
    Primary,

    /// <summary>Blue: a second choice, a video.</summary>
    Secondary,

    /// <summary>Red: leaves or loses something.</summary>
    Danger,
}
