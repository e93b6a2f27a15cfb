using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Values;

namespace Engine.Ui;

/// <summary>Shows its content only inside its own rectangle, which may have round or soft edges.</summary>
public sealed class UiClip : DrawScope
{
    [Authored]
    private float _radius;

    [Authored]
    private float _softness;

    /// <summary>The corner radius of the clipping rectangle.</summary>
    public float Radius
    {
        get => _radius;
        set => _radius = value;
    }

    /// <summary>The distance from the edge over which the content fades in.</summary>
    public float Softness
    {
        get => _softness;
        set => _softness = value;
    }

    /// <summary>Moves each edge of the shown area inwards; a negative inset reaches beyond the rectangle.</summary>
    [Authored]
    public Edges Insets { get; set; }

    public UiRect Rect => (UiRect)Transform;

    private Rect Area
    {
        get
        {
            Rect whole = Rect.Rect;
            float width = MathF.Max(whole.Width - Insets.Left - Insets.Right, 0);
            float height = MathF.Max(whole.Height - Insets.Bottom - Insets.Top, 0);
            return new Rect(whole.X + Insets.Left, whole.Y + Insets.Bottom, width, height);
        }
    }

    protected internal override void Begin(IPainter painter) =>
        painter.PushMask(new DrawMask(Transform.LocalToWorld, Area, _radius, _softness));

    protected internal override void End(IPainter painter) => painter.PopMask();

    protected internal override bool LetsThrough(Vector2 screenPoint) =>
        Rect.TryToLocal(screenPoint, out Vector2 local) && Area.Contains(local);
}
