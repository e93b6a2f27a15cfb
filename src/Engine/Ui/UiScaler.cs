using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>Lets a canvas be laid out for one size of the screen and be shown on all others.</summary>
public sealed class UiScaler : Component
{
    [Authored]
    private Vector2 _reference = new(1080, 1920);

    [Authored]
    private float _match;

    /// <summary>The size of the screen that the content was made for.</summary>
    public Vector2 Reference
    {
        get => _reference;
        set => _reference = Vector2.Max(value, Vector2.One);
    }

    /// <summary>0 fits the reference's width, 1 its height; values between blend the two.</summary>
    public float Match
    {
        get => _match;
        set => _match = Math.Clamp(value, 0, 1);
    }

    public float ScaleFactor => ScaleFor(_reference, _match);

    /// <summary>The scale of the screen for a reference size. Blended by doublings, so that no side counts more.</summary>
    public static float ScaleFor(Vector2 reference, float match)
    {
        float width = MathF.Log2(GameScreen.Width / reference.X);
        float height = MathF.Log2(GameScreen.Height / reference.Y);
        return MathF.Pow(2, float.Lerp(width, height, match));
    }
}
