namespace Tilewind.Ui.Look;

/// <summary>
/// Sizes a panel to the height of the content that this component is on. It must follow the component that sizes the content.
/// </summary>
public sealed class PanelHeight : LayoutPart
{
    [Authored]
    internal UiRect _panel = null!;

    [Authored]
    internal float _margin;

    /// <summary>The greatest height of the panel, for content that scrolls beyond it.</summary>
    [Authored]
    internal float _most = float.MaxValue;

    protected override void SizeSelf(Axis axis)
    {
        if (axis == Axis.Vertical)
            _panel.SizeDelta = _panel.SizeDelta with { Y = Math.Min(Rect.Size.Y + _margin, _most) };
    }
}
