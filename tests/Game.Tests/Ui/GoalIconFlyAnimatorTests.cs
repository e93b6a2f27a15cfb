using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Tilewind.Ui.Effects;

namespace Game.Tests.Ui;

public class GoalIconFlyAnimatorTests
{
    [Fact]
    public void AnIconFliesThroughTheMiddleAndTellsWhenItArrives()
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
        Assert.Equal(Vector3.Zero, icon.Transform.Position);

        stage.Run(0.4f);
        Assert.Equal(10, icon.Transform.Position.X);
        Assert.InRange(icon.Transform.Position.Y, 5, 15);
        Assert.Empty(calls);

        stage.Run(0.4f);
        Assert.Equal(new Vector3(10, 20, 0), icon.Transform.Position);
        Assert.Equal(["arrived 0", "released"], calls);
    }

    [Fact]
    public void WhatHasNothingToShowArrivesToo()
    {
        using TestStage stage = new();
        int arrived = 0;

        GoalIconFlyAnimator.Instance.Launch(new GoalIconFlySettings { onTargetReachedCallback = _ => arrived++ });
        stage.Run(0.2f);

        Assert.Equal(1, arrived);
    }

    [Fact]
    public void WhatIsTakenAwayOnItsFlightArrivesToo()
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
        stage.Run(0.2f);

        Assert.Equal(1, arrived);
    }
}
