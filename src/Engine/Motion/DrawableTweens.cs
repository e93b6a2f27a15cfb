using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Engine.Values;

namespace Engine.Motion;

/// <summary>Tweens for the colour of a drawable and the position of a rectangle. The animated object owns the tween.</summary>
public static class DrawableTweens
{
    public static Tween FadeTo(this Drawable what, float alpha, double seconds) =>
        Tweens.Change(() => what.Alpha, value => what.Alpha = value, alpha, seconds, what);

    public static Tween ColorTo(this Drawable what, Tint color, double seconds) =>
        Tweens.Change(() => what.Color, value => what.Color = value, color, seconds, what);

    public static Tween AnchoredMoveTo(this UiRect what, Vector2 to, double seconds) =>
        Tweens.Change(() => what.AnchoredPosition, value => what.AnchoredPosition = value, to, seconds, Vector2.Lerp, what);
}
