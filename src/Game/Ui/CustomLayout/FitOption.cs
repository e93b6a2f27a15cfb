namespace Tilewind.Ui.CustomLayout;

/// <summary>Whether a <see cref="CustomContentSizeFitter"/> resizes one axis of its container.</summary>
public enum FitOption
{
    None = 0,
    SizeDelta = 1,
}
