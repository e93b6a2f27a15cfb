namespace Tilewind.Ui.Look;

/// <summary>Makes a panel as high as the content that this sits on. It comes after what gives the content its height.</summary>
public sealed class PanelHeight : LayoutPart
{
    [Authored]
    internal UiRect _panel = null!;

    [Authored]
    internal float _margin;

    protected override void SizeSelf(Axis axis)
    {
        if (axis == Axis.Vertical)
            _panel.SizeDelta = _panel.SizeDelta with { Y = Rect.Size.Y + _margin };
    }
}
