/*
 * Changes a pose in place for one moment of a stock motion. Apply multiplies scale and alpha and
 * adds to position and angle, so several motions can act on one pose. The time t is a share from 0
 * to 1, and height scales moves to the figure. Burst and Fade end at zero alpha.
 */
using Engine.Motion;

namespace Engine.Clips;

/// <summary>Applies a stock motion to a part at a share of the clip's time.</summary>
internal static class StockMotions
{
    public static void Apply(StockMotion motion, ref PartPose pose, float t, float amount, float height)
    {
        switch (motion)
        {
            case StockMotion.Breathe:
                // At a quarter of the time the part is 3 percent taller and narrower; at three
                // quarters it is the reverse.
                Stretch(ref pose, Wave(t, 1) * 0.03f * amount);
                break;
            case StockMotion.Pop:
                // Growth is done at t = 0.7 and then holds. OutBack runs past full size before it
                // settles.
                float size = Easing.At(Ease.OutBack, MathF.Min(1, t / 0.7f));
                // An amount of 0.5 starts at half size; the cap at 1 keeps larger amounts from
                // starting below zero.
                Resize(ref pose, 1 - ((1 - size) * MathF.Min(1, amount)));
                pose.Alpha *= MathF.Min(1, t * 5);
                break;
            case StockMotion.Squash:
                // The minus makes it flatten first, and 1 - t lets the swing die out by the end.
                Stretch(ref pose, -Wave(t, 1.5f) * (1 - t) * 0.2f * amount);
                break;
            case StockMotion.Wobble:
                pose.Angle += Wave(t, 3) * (1 - t) * 12 * amount;
                break;
            case StockMotion.Hop:
                // Half a turn is a single arc that peaks at a quarter of the height and lands at t
                // = 1.
                pose.Y += Wave(t, 0.5f) * 0.25f * amount * height;
                break;
            case StockMotion.Fly:
                pose.Angle += Wave(t, 1) * 10 * amount;
                pose.Y += Wave(t, 2) * 0.05f * amount * height;
                break;
            case StockMotion.Spin:
                pose.Angle -= 360 * t * amount;
                break;
            case StockMotion.Burst:
                Resize(ref pose, 1 + (0.3f * t * amount));
                // The square delays the fade: halfway through, alpha is still 0.75.
                pose.Alpha *= 1 - (t * t);
                break;
            case StockMotion.Fade:
                pose.Alpha *= 1 - t;
                break;
            case StockMotion.Shake:
                pose.X += Wave(t, 6) * (1 - t) * 0.06f * amount * height;
                break;
            case StockMotion.Blink:
                // Shut for the middle tenth of the time.
                pose.ScaleY *= MathF.Abs(t - 0.5f) < 0.05f ? 0.1f : 1;
                break;
        }
    }

    private static float Wave(float t, float turns) => MathF.Sin(t * MathF.Tau * turns);

    /// <summary>
    /// Width and height change in opposite ways, so the area stays close: 0.2 gives 0.8 * 1.2 =
    /// 0.96.
    /// </summary>
    private static void Stretch(ref PartPose pose, float by)
    {
        pose.ScaleX *= 1 - by;
        pose.ScaleY *= 1 + by;
    }

    private static void Resize(ref PartPose pose, float size)
    {
        pose.ScaleX *= size;
        pose.ScaleY *= size;
    }
}
