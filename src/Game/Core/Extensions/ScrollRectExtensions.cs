using Engine.Motion;

namespace Tilewind.Core.Extensions;

/// <summary>Scrolls by itself; 0 is the lower end of the content and 1 the upper one.</summary>
public static class ScrollRectExtensions
{
    /// <param name="scrollRect">What is scrolled.</param>
    /// <param name="speed">How many seconds it takes.</param>
    /// <param name="onFinished">Called at the end.</param>
    public static void ScrollVerticalToTheEnd(this UiScrollView scrollRect, float speed, Action? onFinished) =>
        Scroll(scrollRect, 0, speed, onFinished).WithEase(Ease.InOutQuad);

    /// <inheritdoc cref="ScrollVerticalToTheEnd"/>
    public static Tween ScrollVerticalToNormalizedPosition(
        this UiScrollView scrollRect,
        float endValue,
        float speed,
        Action? onFinished,
        Ease ease,
        float delay) =>
        Scroll(scrollRect, Math.Clamp(endValue, 0, 1), speed, onFinished).WithEase(ease).After(delay);

    private static Tween Scroll(UiScrollView view, float to, float seconds, Action? onFinished) =>
        Tweens.Change(() => view.VerticalPosition, value => view.VerticalPosition = value, to, seconds, view)
            .WhenDone(onFinished.SafeInvoke);
}
