namespace Tilewind.Ui.Views;

/// <summary>Something on its way counts neither as hidden nor as visible.</summary>
public static class IAnimatedShowableHelper
{
    public static bool IsHidden(this IAnimatedShowable showable) => showable.GetVisibility() == VisibilityState.Hidden;

    public static bool IsVisible(this IAnimatedShowable showable) => showable.GetVisibility() == VisibilityState.Visible;
}
