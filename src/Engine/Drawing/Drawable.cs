using Engine.Scene;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>A component that draws a shape.</summary>
public abstract class Drawable : Component
{
    private readonly DrawShape _shape = new();
    private bool _shapeIsOld = true;

    [Authored]
    private Tint _color = Tint.White;

    [Authored]
    private DrawStyle _style;

    [Authored]
    private OrderLayer _layer;

    [Authored]
    private int _order;

    public virtual Tint Color
    {
        get => _color;
        set => _color = value;
    }

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    public DrawStyle Style
    {
        get => _style;
        set => _style = value;
    }

    /// <summary>The shader effect, or null. Assign a copy before changing it for this drawable alone.</summary>
    [field: Authored]
    public DrawEffect? Effect { get; set; }

    public OrderLayer Layer
    {
        get => _layer;
        set
        {
            if (_layer == value)
                return;

            _layer = value;
            DrawList.NoteOrderChanged();
        }
    }

    /// <summary>The sorting order within a layer. Drawables with equal numbers are drawn in tree order.</summary>
    public int Order
    {
        get => _order;
        set
        {
            if (_order == value)
                return;

            _order = value;
            DrawList.NoteOrderChanged();
        }
    }

    /// <summary>True for UI elements, which take their drawing order from their canvas; false for world objects.</summary>
    public virtual bool FollowsCanvasOrder => false;

    /// <summary>The shape in the object's own space, up to date.</summary>
    protected internal DrawShape Shape
    {
        get
        {
            if (!_shapeIsOld)
                return _shape;

            _shapeIsOld = false;
            _shape.Clear();
            BuildShape(_shape);
            ModifyShape();
            return _shape;
        }
    }

    /// <summary>True for figures with overlapping parts, which must fade as one image.</summary>
    protected virtual bool FadesAsOne => false;

    /// <summary>Multiplies the opacity of the colour.</summary>
    protected virtual float ShapeAlpha => 1;

    /// <summary>Draws the shape. <paramref name="alpha"/> is the opacity of all groups around.</summary>
    protected internal virtual void Draw(IPainter painter, float alpha)
    {
        DrawShape shape = Shape;
        Tint tint = Color;
        alpha *= tint.A * ShapeAlpha;
        if (shape.IsEmpty || alpha <= 0)
            return;

        bool isGroup = FadesAsOne && alpha < 1;
        if (isGroup)
            painter.BeginGroup();

        painter.Draw(shape, Transform.LocalToWorld, new DrawLook(tint.WithAlpha(isGroup ? 1 : alpha), Style, Effect));
        if (isGroup)
            painter.EndGroup(alpha);
    }

    /// <summary>Adds the triangles to an empty shape, white where the drawable's colour shall show.</summary>
    protected virtual void BuildShape(DrawShape shape)
    {
    }

    /// <summary>
    /// Rebuilds the shape before the next draw. Colour, position and size are not part of the shape and need no call.
    /// </summary>
    protected internal void ShapeChanged() => _shapeIsOld = true;

    private void ModifyShape()
    {
        IReadOnlyList<Component> components = SceneObject.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is ShapeModifier { Running: true } modifier)
                modifier.Modify(_shape);
        }
    }
}
