/*
 * Checks the animators that fly goal icons to their target. A test launches a settings object on a
 * shared animator, runs the stage for part of the flight and compares the icon's position and the
 * callbacks so far. The arrival callback has to come exactly once, also when there is no icon or
 * when it is destroyed on the way, so that a caller counting arrivals is not left waiting.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Engine.Values;
using Tilewind.Ui.Effects;

namespace Tilewind.Tests.Ui;

public class GoalIconFlyAnimatorTests
{
    [Fact]
    public void An_icon_flies_through_the_middle_and_tells_when_it_arrives()
    {
        using TestStage stage = new();
        SceneObject icon = new("icon");
        List<string> calls = [];
        GoalIconFlyAnimator.Instance.Launch(new GoalIconFlySettings
        {
            startDelay = 0.1f,
            fromPos = new Vector2(0, 0),
            midPos = new Vector2(10, 0),
            toPos = new Vector2(10, 20),
            flightDurationFirstSegment = 0.4f,
            flightDurationSecondSegment = 0.6f,
            factoryMethod = () => icon,
            onTargetReachedCallback = index => calls.Add($"arrived {index}"),
            releaseMethod = _ => calls.Add("released"),
        });

        // Without a curve it waits at its start for the first stretch.
        stage.Run(0.45f);
        // At 0.45 seconds the delay of 0.1 and the first stretch of 0.4 are not quite over.
        Assert.Equal(Vector3.Zero, icon.Transform.Position);

        stage.Run(0.4f);
        Assert.Equal(10, icon.Transform.Position.X);
        // At 0.85 seconds the second stretch has run for 0.35 of its 0.6 seconds. An even pace
        // would put Y at about 11.7 of 20; the range leaves room for easing.
        Assert.InRange(icon.Transform.Position.Y, 5, 15);
        Assert.Empty(calls);

        stage.Run(0.4f);
        Assert.Equal(new Vector3(10, 20, 0), icon.Transform.Position);
        // The flight ends at 0.1 + 0.4 + 0.6 = 1.1 seconds. Arrival is told before the icon is
        // released, so the callback still comes while the icon is in use.
        Assert.Equal(["arrived 0", "released"], calls);
    }

    [Fact]
    public void What_has_nothing_to_show_arrives_too()
    {
        using TestStage stage = new();
        int arrived = 0;

        // Without a factory method there is no icon to fly.
        GoalIconFlyAnimator.Instance.Launch(new GoalIconFlySettings { onTargetReachedCallback = _ => arrived++ });
        stage.Run(0.2f);

        Assert.Equal(1, arrived);
    }

    [Fact]
    public void What_is_taken_away_on_its_flight_arrives_too()
    {
        using TestStage stage = new();
        SceneObject icon = new("icon");
        int arrived = 0;
        GoalIconFlyAnimator.Instance.Launch(new GoalIconFlySettings
        {
            flightDurationFirstSegment = 0.4f,
            flightDurationSecondSegment = 0.4f,
            factoryMethod = () => icon,
            onTargetReachedCallback = _ => arrived++,
        });
        stage.Run(0.3f);
        icon.Destroy();
        // Only 0.5 seconds have passed of a flight of 0.8, so the arrival comes from the loss of
        // the icon and not from the end of the flight.
        stage.Run(0.2f);

        Assert.Equal(1, arrived);
    }

    /// <summary>
    /// Each piece waits 0.05 seconds times its index, so index 3 starts after 0.15. An index of -1
    /// adds no wait.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(3, 0.15f)]
    public void The_pieces_of_a_match_go_one_after_the_other(int matchIndex, float wait)
    {
        using TestStage stage = new();
        SceneObject icon = new("icon");
        int arrived = 0;
        WaypointFlyAnimator.Instance.Launch(
            new GoalIconFlySettings
            {
                startDelay = 0,
                toPos = new Vector2(0, 300),
                relativeWaypoints = [new Vector3(1, 0, 0)],
                additionalPerTileDelay = 0.05f,
                flightDurationFirstSegment = 0.5f,
                motionFirstSegment = Curve.Straight,
                factoryMethod = () => icon,
                onTargetReachedCallback = _ => arrived++,
            },
            matchIndex,
            centerPosition: default,
            cellSize: default);
        stage.Run(wait);
        Assert.InRange(icon.Transform.Position.Length(), 0, 30);
        stage.Run(0.2f);
        // Start and target both have X = 0, so this sideways distance comes from the waypoint. Its
        // X is only 1, which shows that relative waypoints are scaled and not taken as plain
        // units.
        Assert.InRange(icon.Transform.Position.X, 20, 80);
        Assert.Equal(0, arrived);
        stage.Run(0.4f);
        Assert.Equal((new Vector3(0, 300, 0), 1), (icon.Transform.Position, arrived));
    }
}
