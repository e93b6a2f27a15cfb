namespace Tilewind.Ui.Scaling;

/// <summary>Stretches its object over the parent's width; beyond the limits it is centred at the nearest limit.</summary>
public sealed class WidthStretchAnchoringWithLimit : Component
{
    [Authored]
    internal float _minWidth;

    [Authored]
    internal float _maxWidth = 640;

    protected override void OnEnabled() => Apply();

    protected override void OnFrame() => Apply();

    private void Apply()
    {
        if (Transform.Parent is not UiRect { Size.X: var width })
            return;

        float? limit = width > _maxWidth ? _maxWidth : width < _minWidth ? _minWidth : null;
        var rect = (UiRect)Transform;
        rect.AnchorMin = rect.AnchorMin with { X = limit is null ? 0 : 0.5f };
        rect.AnchorMax = rect.AnchorMax with { X = limit is null ? 1 : 0.5f };
        rect.SizeDelta = rect.SizeDelta with { X = limit ?? 0 };
    }
}
