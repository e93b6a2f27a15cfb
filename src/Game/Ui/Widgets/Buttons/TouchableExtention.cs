using System.Numerics;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>A touch area that answers only within a horizontal band of the screen, such as between two pinned rows.</summary>
public sealed class TouchableExtention : Touchable
{
    private float _top;
    private float _bottom;

    /// <summary>Sets the edges of the band as screen heights in pixels.</summary>
    public void SetAnchors(float top, float bottom) => (_top, _bottom) = (top, bottom);

    public override bool IsHit(Vector2 screenPoint) =>
        screenPoint.Y >= _bottom && screenPoint.Y <= _top && base.IsHit(screenPoint);
}
