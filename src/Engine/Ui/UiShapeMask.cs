using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>Shows its content only where a picture has pixels. A clear picture still cuts.</summary>
public sealed class UiShapeMask : DrawScope
{
    [Authored]
    private bool _inverse;

    [Authored]
    private UiGraphic? _picture;

    /// <summary>Shows the content only where the picture has none.</summary>
    public bool Inverse
    {
        get => _inverse;
        set => _inverse = value;
    }

    /// <summary>The graphic that defines the mask; null for the one on the same object.</summary>
    public UiGraphic? Picture
    {
        get => _picture.OrNull() ?? SceneObject.Get<UiGraphic>();
        set => _picture = value;
    }

    protected internal override void Begin(IPainter painter) => painter.BeginGroup();

    protected internal override void End(IPainter painter)
    {
        if (Picture is { } picture)
            painter.CutGroup(picture.Shape, picture.Transform.LocalToWorld, _inverse);

        painter.EndGroup();
    }

    protected internal override bool LetsThrough(Vector2 screenPoint) =>
        _inverse || ((UiRect)Transform).ContainsScreenPoint(screenPoint);
}
