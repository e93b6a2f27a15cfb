using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>Shows its content only inside its own rectangle, which may have round or soft edges.</summary>
public sealed class UiClip : DrawScope
{
    [Authored]
    private float _radius;

    [Authored]
    private float _softness;

    /// <summary>Of the corners.</summary>
    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    /// <summary>Over this distance from the edge the content fades in.</summary>
    public float Softness
    {
        get => _softness;
        set => _softness = value;
    }

    private UiRect Rect => (UiRect)Transform;

    protected internal override void Begin(IPainter painter) =>
        painter.PushMask(new DrawMask(Transform.LocalToWorld, Rect.Rect, _radius, _softness));

    protected internal override void End(IPainter painter) => painter.PopMask();

    protected internal override bool LetsThrough(Vector2 screenPoint) => Rect.ContainsScreenPoint(screenPoint);
}
