/*
 * Flies an icon to its target by way of optional waypoints. Launch hands FlyAlongPoints to
 * FlightCalls.FlyOne and runs the result as a routine. That flight waits for its delay, reports
 * the start, and only then builds the path, from where the icon stands at that moment. After the
 * tween it sets the icon exactly on the target, whatever the ease curve ended at.
 */
using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Effects;

/// <summary>Flies single icons along waypoints that are relative to their start.</summary>
public sealed class WaypointFlyAnimator : QzvComponent
{
    /// <summary>
    /// Stays at 0, so without a valid curve the icon makes no progress along the path and is put on
    /// the target when the time is up.
    /// </summary>
    private static readonly Curve s_resting = Curve.Lines((0, 0), (1, 0));

    // For boards that don't know the size of their cells.
    private static readonly Vector2 s_usualCellSize = new(50);

    private static readonly ProcessValue<WaypointFlyAnimator?> s_instance = new(null, endsWithScene: true);

    /// <summary>The scene's animator, created on first use.</summary>
    public static WaypointFlyAnimator Instance => FlightCalls.FindOrMake(s_instance);

    public static bool IsValidCurve(Curve? curve) => GoalIconFlyAnimator.IsValidCurve(curve);

    /// <param name="settings">The flight.</param>
    /// <param name="matchIndex">The icon's index in its match, which sets its delay; -1 for none.</param>
    /// <param name="centerPosition">Icons left of it fly the other way round.</param>
    /// <param name="cellSize">The unit of the waypoints.</param>
    public void Launch(GoalIconFlySettings settings, int matchIndex, Vector2 centerPosition, Vector2 cellSize) =>
        StartRoutine(FlightCalls.FlyOne(
            settings, item => FlyAlongPoints(item, settings, matchIndex, centerPosition, cellSize)));

    private static IEnumerator FlyAlongPoints(
        SceneObject item, GoalIconFlySettings settings, int matchIndex, Vector2 centerPosition, Vector2 cellSize)
    {
        float delay = DelayOf(settings, matchIndex);
        for (float time = 0; time < delay; time += FrameTime.Delta)
            yield return null;

        FlightCalls.CallSafely(() => FlightCalls.TellStart(settings, AudioProxy.PlaySound));
        // The icon may be destroyed during the delay or the flight, so it is tested after each
        // wait; the start is reported even if it is gone.
        if (item.IsAlive())
        {
            List<Vector3> path = FindPath(settings, item, centerPosition, cellSize);
            Curve? ease = settings.motionFirstSegment;
            yield return item.Transform.MoveAlong(path, settings.flightDurationFirstSegment)
                .WithEase(IsValidCurve(ease) ? ease! : s_resting)
                .WaitForEnd();
        }

        if (item.IsAlive())
            item.Transform.Position = new Vector3(settings.toPos, item.Transform.Position.Z);
    }

    private static float DelayOf(GoalIconFlySettings settings, int matchIndex)
    {
        Vector2 limits = settings.randomTileDelayLimits;
        // With a step of 0.05, index 3 waits 0.15 and index -1 waits 0. With the override, limits
        // of 1 and 2 give a random wait from 0.05 to 0.1.
        float share = settings.overridePerTileDelay ? ShowRandom.Between(limits.X, limits.Y) : Math.Max(matchIndex, 0);
        return settings.additionalPerTileDelay * share;
    }

    private static List<Vector3> FindPath(GoalIconFlySettings settings, SceneObject item, Vector2 center, Vector2 cellSize)
    {
        Vector3 start = item.Transform.Position;
        Vector3 target = new(settings.toPos, start.Z);
        List<Vector3> path = [];
        if (settings.relativeWaypointsPrefab.OrNull() is { Transform.Children.Count: > 0 } marks)
        {
            // An icon exactly at the centre is mirrored too. From X 100 with the centre at 300, a
            // mark at X 20 gives a waypoint at 80.
            float side = settings.disableXMirroring || start.X > center.X ? 1 : -1;
            path.AddRange(marks.Transform.Children.Select(mark => start + (mark.LocalPosition * new Vector3(side, 1, 1))));
        }
        else if (settings.relativeWaypoints.Count > 0)
        {
            // Only the cell's width scales the points, on both axes: with 50, the point (1, 2)
            // lies 50 and 100 from the start. A cell size of almost zero falls back to 50.
            float cell = (cellSize.LengthSquared() < 1e-10f ? s_usualCellSize : cellSize).X;
            path.AddRange(settings.relativeWaypoints.Select(point => start + (point * cell)));
            // Adds a point a quarter of the way on to the target: from X 100 to a target at 500 it
            // lies at 200.
            path.Add(Vector3.Lerp(path[^1], target, 0.25f));
        }

        path.Add(target);
        // Marks can bring a depth of their own, so every point gets the icon's Z.
        return path.ConvertAll(point => point with { Z = start.Z });
    }
}
