/*
 * Runs a flight of several items as a routine. Each step takes an item from the factory and sends
 * it along its own path, then waits only for the step delay, so flights can overlap. Finished
 * flights and steps without an item both go through Arrive, which counts them to find the end of
 * the whole flight.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Match3.Model;

namespace Tilewind.Ui.Effects;

/// <summary>Flies icons one after the other, each on a bend of its own.</summary>
public sealed class DoFlyAnimator : QzvComponent
{
    private static readonly ProcessValue<DoFlyAnimator?> s_instance = new(null, endsWithScene: true);

    /// <summary>The scene's instance, created on first use.</summary>
    public static DoFlyAnimator Instance => FlightCalls.FindOrMake(s_instance);

    public FlyCoroutineData Launch(DoFlySettings settings, Action<string>? playSound)
    {
        // The routine adds its tweens to this object, so it has to exist before the routine
        // starts.
        var flight = new FlyCoroutineData();
        flight.Routine = StartRoutine(Fly(settings, playSound, flight));
        return flight;
    }

    private static IEnumerator Fly(DoFlySettings settings, Action<string>? playSound, FlyCoroutineData flight)
    {
        if (settings.startDelay > 0)
            yield return Wait.Seconds(settings.startDelay);

        settings.onStartCallback?.Invoke();
        int arrived = 0;
        float side = 1;
        for (int step = 0; step < settings.stepsCount; step++)
        {
            if (settings.factoryMethod?.Invoke() is not { } item)
            {
                // The caller waits for the arrival, even if there is nothing to show.
                Arrive(null);
                continue;
            }

            // The item is moved before it is activated, so that activation doesn't show it at its
            // former place.
            item.Transform.Position = new Vector3(settings.fromPos, item.Transform.Position.Z);
            item.SetActive(true);
            flight.PathTweeners.Add(item.Transform.MoveAlong(FindPath(settings, side, item), settings.flightDuration)
                .WithEase(settings.easeType)
                .WhenStarted(() => FlightCalls.TellStart(settings, playSound))
                .WhenDone(() => Arrive(item)));
            // The side alternates as 1, -1, 1; a step without an item leaves it as it is.
            side = -side;
            if (settings.stepDelay > 0)
                yield return Wait.Seconds(settings.stepDelay);
        }

        void Arrive(SceneObject? item)
        {
            // The index counts arrivals, not launches. With 3 steps the callback gets 0, 1 and 2,
            // and the end is reported right after 2, before that item is released.
            settings.onTargetReachedCallback?.Invoke(arrived++);
            if (arrived == settings.stepsCount)
                settings.onEndCallback?.Invoke();

            if (item is null)
                return;

            if (settings.releaseMethod is { } release)
                release(item);
            else
                item.Destroy();
        }
    }

    private static Vector3[] FindPath(DoFlySettings settings, float side, SceneObject item)
    {
        Vector3[] path = PathFactory.GetThreePointsRandomPathWithAnticipation(
            settings.fromPos,
            settings.toPos,
            settings.minPrepOffset,
            settings.maxPrepOffset,
            settings.AnticipationMultipliers,
            side);
        // The settings hold only X and Y, so every point takes the item's depth.
        float depth = item.Transform.Position.Z;
        return Array.ConvertAll(path, point => point with { Z = depth });
    }
}
