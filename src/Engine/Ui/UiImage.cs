using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Ui;

/// <summary>A picture that fills its rectangle; without a picture a plain rectangle of its colour.</summary>
public class UiImage : UiGraphic, IHasNeeds
{
    [Authored]
    private Sprite? _sprite;

    [Authored]
    private ImageMode _mode;

    [Authored]
    private ImageFill _fill;

    [Authored]
    private float _fillAmount = 1;

    [Authored]
    private float _fillStart;

    [Authored]
    private float _borderScale = 1;

    [Authored]
    private bool _keepsRatio;

    [Authored]
    private Rect _window = new(0, 0, 1, 1);

    public virtual Sprite? Sprite
    {
        get => _sprite;
        set => Set(ref _sprite, value);
    }

    public ImageMode Mode
    {
        get => _mode;
        set => Set(ref _mode, value);
    }

    public ImageFill Fill
    {
        get => _fill;
        set => Set(ref _fill, value);
    }

    /// <summary>The share that a filled picture shows, 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => Set(ref _fillAmount, Math.Clamp(value, 0, 1));
    }

    /// <summary>The start of a radial fill, as a fraction of a clockwise turn from the top: 0.5 is the bottom.</summary>
    public float FillStart
    {
        get => _fillStart;
        set => Set(ref _fillStart, value);
    }

    /// <summary>Makes the borders of a sliced picture, and the pieces of a tiled one, larger or smaller.</summary>
    public float BorderScale
    {
        get => _borderScale;
        set => Set(ref _borderScale, value);
    }

    /// <summary>Fits the picture into the rectangle instead of stretching it.</summary>
    public bool KeepsRatio
    {
        get => _keepsRatio;
        set => Set(ref _keepsRatio, value);
    }

    /// <summary>
    /// The part of a simple picture that shows, as shares of it; beyond its edges it repeats, so it can scroll forever.
    /// </summary>
    public Rect Window
    {
        get => _window;
        set => Set(ref _window, value);
    }

    /// <summary>A picture wants its own size; one that stretches only room for its borders.</summary>
    public Needs NeedsAlong(Axis axis)
    {
        if (Sprite is not { } sprite)
            return default;

        float size = Mode is ImageMode.Sliced or ImageMode.Tiled
            ? sprite.Border.Sum(axis) * BorderScale
            : sprite.Size.Along(axis);
        return new Needs(0, size, 0);
    }

    protected override void BuildShape(DrawShape shape)
    {
        Rect rect = Rect.Rect;
        if (Sprite is not { } sprite)
        {
            shape.AddRect(Filled(rect), Tint.White);
            return;
        }

        if (Mode == ImageMode.Sliced)
            Slices.AddSliced(shape, sprite, rect, BorderScale);
        else if (Mode == ImageMode.Tiled)
            Slices.AddTiled(shape, sprite, rect, sprite.Size * BorderScale, Vector2.Zero);
        else if (Mode == ImageMode.Filled)
            Slices.AddFilled(shape, sprite, KeepsRatio ? Fit(rect, sprite.Size) : rect, Fill, FillAmount, FillStart);
        else if (Window != new Rect(0, 0, 1, 1))
            Slices.AddTiled(shape, sprite, rect, rect.Size / Window.Size, Window.Min);
        else
            shape.AddSprite(sprite, KeepsRatio ? Fit(rect, sprite.Size) : rect);
    }

    private static Rect Fit(Rect rect, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0)
            return rect;

        float scale = Math.Min(rect.Width / size.X, rect.Height / size.Y);
        Vector2 fitted = size * scale;
        return Values.Rect.Between(rect.Center - (fitted / 2), rect.Center + (fitted / 2));
    }

    private Rect Filled(Rect rect) => Mode != ImageMode.Filled ? rect : Slices.Part(rect, Fill, FillAmount);

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        ShapeChanged();
        if (Running)
            Rect.NoteNeedsChanged();
    }
}
