namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>How much the batch form of a <see cref="BuildButton"/> builds at once.</summary>
public enum BatchBuildMode
{
    Moment = 0,
    Moments = 1,
    Scene = 2,
}
