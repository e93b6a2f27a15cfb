/*
 * Moves an icon from its current place through a middle point to a target, as a coroutine that
 * Launch hands to FlightCalls.FlyOne. Each stretch has its own duration and progress curve, while
 * the offset curves are read by the share of the whole flight. Missing curves are replaced, so the
 * flight itself needs none of them.
 */
using System.Collections;
using System.Numerics;
using Tilewind.App.Audio;

namespace Tilewind.Ui.Effects;

/// <summary>Flies single icons in two stretches.</summary>
public sealed class GoalIconFlyAnimator : Component
{
    /// <summary>
    /// Zero throughout: as an offset it adds nothing, and as progress it holds the icon at the
    /// start of its stretch.
    /// </summary>
    private static readonly Curve s_resting = Curve.Lines((0, 0), (1, 0));

    private static readonly ProcessValue<GoalIconFlyAnimator?> s_instance = new(null, endsWithScene: true);

    /// <summary>The scene's instance, created on first use.</summary>
    public static GoalIconFlyAnimator Instance => FlightCalls.FindOrMake(s_instance);

    /// <summary>
    /// Null and curves with fewer than two keys both fail, and ValidOr then takes the fallback.
    /// </summary>
    public static bool IsValidCurve(Curve? curve) => curve is { Keys.Count: >= 2 };

    public void Launch(GoalIconFlySettings settings) =>
        StartRoutine(FlightCalls.FlyOne(settings, item => FlyAlongCurves(item, settings)));

    private static Curve ValidOr(Curve? curve, Curve other) => IsValidCurve(curve) ? curve! : other;

    private static IEnumerator FlyAlongCurves(SceneObject item, GoalIconFlySettings settings)
    {
        yield return null;
        FlightCalls.CallSafely(() => FlightCalls.TellStart(settings, AudioProxy.PlaySound));

        // Read only after the first frame's wait, so the path begins where the item is by then;
        // its depth is kept for all three points.
        Vector3 start = item.Transform.Position;
        Vector3 middle = new(settings.midPos, start.Z);
        Vector3 target = new(settings.toPos, start.Z);
        float first = settings.flightDurationFirstSegment;
        float second = settings.flightDurationSecondSegment;
        Curve firstCurve = ValidOr(settings.motionFirstSegment, s_resting);
        Curve secondCurve = ValidOr(settings.motionSecondSegment, Curve.Straight);

        // The vertical offsets are authored crosswise.
        Curve firstX = ValidOr(settings.motionSecondaryX, s_resting);
        Curve firstY = ValidOr(settings.motionSecondSecondaryY, s_resting);
        Curve secondX = ValidOr(settings.motionSecondSecondaryX, s_resting);
        Curve secondY = ValidOr(settings.motionSecondaryY, s_resting);

        float total = 0;
        for (float time = 0; time < first && item.IsAlive(); time += FrameTime.Delta)
        {
            // Runs on across both stretches: with 0.4 and 0.6 seconds, the first ends near 0.4 and
            // the second continues from there. A stretch of zero length skips its loop and so
            // never divides by its duration.
            float share = total / (first + second);
            item.Transform.Position = start + ((middle - start) * firstCurve.At(time / first))
                + new Vector3(firstX.At(share), firstY.At(share), 0);
            yield return null;
            total += FrameTime.Delta;
        }

        for (float time = 0; time < second && item.IsAlive(); time += FrameTime.Delta)
        {
            float share = total / (first + second);
            item.Transform.Position = middle + ((target - middle) * secondCurve.At(time / second))
                + new Vector3(secondX.At(share), secondY.At(share), 0);
            yield return null;
            total += FrameTime.Delta;
        }

        // The last step drawn falls short of the full time, so the item is put exactly on the
        // target.
        if (item.IsAlive())
            item.Transform.Position = target;
    }
}
