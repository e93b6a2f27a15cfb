using System.Numerics;

namespace Tilewind.Ui.Look;

/// <summary>Keeps the fill of a bar round: it is never shorter than high, and gone when there is nothing to show.</summary>
public sealed class BarFill : Component
{
    [Authored]
    internal UiImage? _fill;

    protected override void OnEnabled() => Match();

    /// <summary>A share that was set before the first layout is no change of size.</summary>
    protected override void OnStarted() => Match();

    protected override void OnRectChanged() => Match();

    private void Match()
    {
        if (_fill.OrNull() is not { } fill)
            return;

        Vector2 reach = ((UiRect)Transform).Size;
        fill.Enabled = reach.X > 0;
        fill.Rect.SizeDelta = reach with { X = Math.Max(reach.X, reach.Y) };
    }
}
