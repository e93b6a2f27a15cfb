/*
 * Blends the gradient's top and foot colours by each vertex's height in the rectangle and
 * multiplies the result into the vertex colour.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Values;

namespace Engine.Ui;

/// <summary>Multiplies the <see cref="UiImage"/> on the same object by a gradient that spans its rectangle.</summary>
public sealed class UiGradient : ShapeModifier
{
    [Authored]
    private ColorGradient _gradient = new(Tint.White);

    public ColorGradient Gradient
    {
        get => _gradient;
        set
        {
            _gradient = value;
            Changed();
        }
    }

    protected internal override void Modify(DrawShape shape)
    {
        Rect rect = ((UiRect)Transform).Rect;
        foreach (ref DrawVertex vertex in shape.Vertices)
        {
            // 0 at the top edge, 1 at the foot: YMax 50, height 100 and y 25 give 0.25. Zero
            // height skips the division and takes the top colour.
            float share = rect.Height > 0 ? Math.Clamp((rect.YMax - vertex.Position.Y) / rect.Height, 0, 1) : 0;
            vertex.Color = DrawVertex.Multiply(vertex.Color, DrawVertex.Pack(Tint.Lerp(_gradient.Top, _gradient.Foot, share)));
        }
    }
}
