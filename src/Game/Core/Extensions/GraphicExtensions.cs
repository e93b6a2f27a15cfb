using Engine.Motion;

namespace Tilewind.Core.Extensions;

public static class GraphicExtensions
{
    public static void SetAlpha(this Drawable graphic, float alpha) => graphic.Alpha = alpha;

    /// <summary>Fades at a constant speed: going from transparent to opaque takes the given time.</summary>
    public static Tween DoAlpha(this Drawable graphic, float targetAlpha, float durationPerUnit) =>
        graphic.ColorTo(graphic.Color.WithAlpha(targetAlpha), MathF.Abs(targetAlpha - graphic.Alpha) * durationPerUnit);
}
