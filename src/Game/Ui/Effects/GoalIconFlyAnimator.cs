using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;

namespace Tilewind.Ui.Effects;

/// <summary>Flies single icons in two stretches.</summary>
public sealed class GoalIconFlyAnimator : Component
{
    private static readonly Curve Resting = Curve.Lines((0, 0), (1, 0));

    private static readonly ProcessValue<GoalIconFlyAnimator?> s_instance = new(null, endsWithScene: true);

    /// <summary>The one of this scene, made when it is first asked for.</summary>
    public static GoalIconFlyAnimator Instance
    {
        get
        {
            if (!s_instance.Value.IsAlive())
                s_instance.Value = new SceneObject(nameof(GoalIconFlyAnimator)).Add<GoalIconFlyAnimator>();

            return s_instance.Value!;
        }
    }

    public static bool IsValidCurve(Curve? curve) => curve is { Keys.Count: >= 2 };

    public void Launch(GoalIconFlySettings settings) => StartRoutine(Fly(settings));

    private static Curve ValidOr(Curve? curve, Curve other) => IsValidCurve(curve) ? curve! : other;

    private static IEnumerator Fly(GoalIconFlySettings settings)
    {
        if (settings.startDelay > 0)
            yield return Wait.Seconds(settings.startDelay);

        FlightCalls.CallSafely(settings.onStartCallback);

        // Somebody waits for the arrival, also when there is nothing to show.
        if (settings.factoryMethod?.Invoke() is not { } item)
        {
            settings.onTargetReachedCallback?.Invoke(0);
            yield break;
        }

        item.Transform.Position = new Vector3(settings.fromPos, item.Transform.Position.Z);
        item.SetActive(true);

        if (settings.rocketRelatedDelay > 0)
            yield return Wait.Seconds(settings.rocketRelatedDelay);

        yield return null;
        FlightCalls.CallSafely(() => FlightCalls.TellStart(settings, AudioProxy.PlaySound));
        yield return FlyAlongCurves(item, settings);

        // What was taken away on its way has been collected all the same.
        settings.onTargetReachedCallback?.Invoke(0);
        if (item.IsAlive())
            settings.releaseMethod?.Invoke(item);
    }

    private static IEnumerator FlyAlongCurves(SceneObject item, GoalIconFlySettings settings)
    {
        Vector3 start = item.Transform.Position;
        Vector3 middle = new(settings.midPos, start.Z);
        Vector3 target = new(settings.toPos, start.Z);
        float first = settings.flightDurationFirstSegment;
        float second = settings.flightDurationSecondSegment;
        Curve firstCurve = ValidOr(settings.motionFirstSegment, Resting);
        Curve secondCurve = ValidOr(settings.motionSecondSegment, Curve.Straight);

        // The vertical offsets are authored crosswise.
        Curve firstX = ValidOr(settings.motionSecondaryX, Resting);
        Curve firstY = ValidOr(settings.motionSecondSecondaryY, Resting);
        Curve secondX = ValidOr(settings.motionSecondSecondaryX, Resting);
        Curve secondY = ValidOr(settings.motionSecondaryY, Resting);

        float total = 0;
        for (float time = 0; time < first && item.IsAlive(); time += FrameTime.Delta)
        {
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

        if (item.IsAlive())
            item.Transform.Position = target;
    }
}
