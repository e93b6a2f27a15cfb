using System.Numerics;

namespace Tilewind.Ui.Look;

/// <summary>Keeps a bar's fill rounded: it is never narrower than its height, and hidden at zero.</summary>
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
