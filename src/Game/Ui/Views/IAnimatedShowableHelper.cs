namespace Tilewind.Ui.Views;

/// <summary>State checks for animated views. While it animates, a view counts as neither hidden nor visible.</summary>
public static class IAnimatedShowableHelper
{
    public static bool IsHidden(this IAnimatedShowable showable) => showable.GetVisibility() == VisibilityState.Hidden;

    public static bool IsVisible(this IAnimatedShowable showable) => showable.GetVisibility() == VisibilityState.Visible;
}
