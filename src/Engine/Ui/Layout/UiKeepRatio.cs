using System.Numerics;
using Engine.Scene;

namespace Engine.Ui.Layout;

/// <summary>Keeps the width of its object in one ratio to the height.</summary>
public sealed class UiKeepRatio : LayoutPart
{
    [Authored]
    private RatioMode _mode;

    [Authored]
    private float _ratio = 1;

    public RatioMode Mode
    {
        get => _mode;
        set => Set(ref _mode, value);
    }

    /// <summary>Width divided by height.</summary>
    public float Ratio
    {
        get => _ratio;
        set => Set(ref _ratio, MathF.Max(value, 0.001f));
    }

    protected internal override void SizeSelf(Axis axis)
    {
        Vector2 size = Rect.Size;
        if (_mode == RatioMode.WidthSetsHeight && axis == Axis.Vertical)
            Rect.SetSize(size with { Y = size.X / _ratio });
        else if (_mode == RatioMode.HeightSetsWidth && axis == Axis.Horizontal)
            Rect.SetSize(size with { X = size.Y * _ratio });
        else if (_mode is RatioMode.FitsParent or RatioMode.CoversParent && Rect.Parent is UiRect parent)
            MatchParent(parent.Size);
    }

    private void MatchParent(Vector2 room)
    {
        // When anchored to all edges, the object is notified of every change of its parent's size.
        Rect.AnchorMin = Vector2.Zero;
        Rect.AnchorMax = Vector2.One;
        Rect.AnchoredPosition = Vector2.Zero;
        bool isWide = room.X > room.Y * _ratio;
        bool heightLeads = isWide == (_mode == RatioMode.FitsParent);
        Rect.SetSize(heightLeads ? new Vector2(room.Y * _ratio, room.Y) : new Vector2(room.X, room.X / _ratio));
    }
}
