using Engine.Scene;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>A component that shows something.</summary>
public abstract class Drawable : Component
{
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

    public OrderLayer Layer
    {
        get => _layer;
        set => _layer = value;
    }

    /// <summary>Within a layer; equal numbers are drawn in tree order.</summary>
    public int Order
    {
        get => _order;
        set => _order = value;
    }
}
