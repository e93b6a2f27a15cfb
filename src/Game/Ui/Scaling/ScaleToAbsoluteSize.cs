/*
 * On enabling and on every frame, Apply measures the parent and sets scale, size, anchors and
 * position anew, so values set elsewhere do not last.
 */
using System.Numerics;

namespace Tilewind.Ui.Scaling;

/// <summary>Gives its object a fixed design size and scales it to the parent's width or height, up to a maximum.</summary>
public sealed class ScaleToAbsoluteSize : Component
{
    [Authored]
    internal bool _prioritizeHeightScale;

    [Authored]
    internal float _maxWidth = 640;

    [Authored]
    internal float _maxHeight = 100;

    [Authored]
    internal float _expectedWidth = 640;

    [Authored]
    internal float _expectedHeight = 100;

    [Authored]
    internal Vector2 _centerAnchoring = new(0.5f, 0.5f);

    [Authored]
    internal Vector2 _anchoredPosition;

    protected override void OnEnabled() => Apply();

    protected override void OnFrame() => Apply();

    private void Apply()
    {
        float expected = _prioritizeHeightScale ? _expectedHeight : _expectedWidth;
        if (Transform.Parent is not UiRect parent || expected <= 0)
            return;

        // Only the chosen axis is measured, and its scale serves both. With an expected width and
        // maximum of 640, a parent 480 wide gives 0.75 and one 1000 wide gives 1.
        float room = _prioritizeHeightScale ? Math.Min(_maxHeight, parent.Size.Y) : Math.Min(_maxWidth, parent.Size.X);
        var rect = (UiRect)Transform;
        rect.LocalScale = new Vector3(room / expected, room / expected, 1);
        rect.SizeDelta = new Vector2(_expectedWidth, _expectedHeight);
        // With both anchors at one point, SizeDelta is the size itself and does not grow with the
        // parent.
        rect.AnchorMin = rect.AnchorMax = _centerAnchoring;
        rect.AnchoredPosition = _anchoredPosition;
    }
}
