using System.Numerics;
using Engine.Scene;
using Engine.Ui;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>
/// A picture in the world, around its object's place. It keeps a layer and an order of its own, also within a canvas.
/// </summary>
public class WorldSprite : Drawable
{
    [Authored]
    private Sprite? _sprite;

    [Authored]
    private Vector2? _size;

    [Authored]
    private ImageMode _mode;

    public virtual Sprite? Sprite
    {
        get => _sprite;
        set => Set(ref _sprite, value);
    }

    /// <summary>The size in local units; null uses the sprite's own size.</summary>
    public Vector2? Size
    {
        get => _size;
        set => Set(ref _size, value);
    }

    /// <summary>Simple, sliced or tiled.</summary>
    public ImageMode Mode
    {
        get => _mode;
        set => Set(ref _mode, value);
    }

    /// <summary>The picture's rectangle in the object's own space.</summary>
    public Rect Bounds
    {
        get
        {
            Vector2 size = _size ?? Sprite?.Size ?? Vector2.One;
            Vector2 pivot = Sprite?.Pivot ?? new Vector2(0.5f, 0.5f);
            return new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    protected override void BuildShape(DrawShape shape)
    {
        if (Sprite is not { } sprite)
            return;

        if (_mode == ImageMode.Sliced)
            Slices.AddSliced(shape, sprite, Bounds, scale: 1);
        else if (_mode == ImageMode.Tiled)
            Slices.AddTiled(shape, sprite, Bounds, sprite.Size, Vector2.Zero);
        else
            shape.AddSprite(sprite, Bounds);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        ShapeChanged();
    }
}
