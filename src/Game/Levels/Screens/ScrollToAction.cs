using System.Numerics;
using Engine.Motion;

namespace Tilewind.Levels.Screens;

/// <summary>Moves a vertical list until one of its rows stands in the middle.</summary>
/// <param name="viewport">Through which the list is seen.</param>
/// <param name="container">Holds the rows.</param>
public sealed class ScrollToAction(UiRect viewport, UiRect container)
{
    private const float UnitsPerSecond = 2000;
    private const float ShortestSeconds = 0.5f;

    private Tween? _tween;

    /// <param name="from">The row at which the list starts; null for where it is.</param>
    /// <param name="to">The row to go to; without one the call comes at once.</param>
    /// <param name="durationMultiplier">Above 1 it takes longer.</param>
    /// <param name="onComplete">Runs when the row is there.</param>
    public void DoScrollVertical(UiRect? from, UiRect? to, float durationMultiplier, Action? onComplete)
    {
        Reset();
        if (to is null)
        {
            onComplete?.Invoke();
            return;
        }

        if (from is not null)
            container.AnchoredPosition = PlaceFor(from);

        Vector2 target = PlaceFor(to);
        float way = Math.Abs(container.AnchoredPosition.Y - target.Y);
        float seconds = Math.Max(way / UnitsPerSecond, ShortestSeconds) * durationMultiplier;
        _tween = container.AnchoredMoveTo(target, seconds).WithEase(Ease.InOutQuad).WhenDone(() => onComplete?.Invoke());
    }

    public void Reset()
    {
        _tween?.Stop();
        _tween = null;
    }

    private Vector2 PlaceFor(UiRect row) => container.AnchoredPosition with { Y = CalculateY(row) };

    private float CalculateY(UiRect row) =>
        -row.AnchoredPosition.Y - (row.Rect.Height / 2) + (viewport.Rect.Height / 2);
}
