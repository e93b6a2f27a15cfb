/*
 * Runs two scale animators on simulated time and checks the scale during the animation and after
 * it. The impact is started by Run, the throbbing by activating its object, and both must give
 * back the scale they found.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Engine.Values;
using Tilewind.Core.Components;

namespace Tilewind.Tests.Core.Components;

public class ScaleAnimatorTests
{
    [Fact]
    public void An_impact_ends_where_it_began()
    {
        using TestStage stage = new();
        SceneObject target = new("Counter");
        target.Transform.LocalScale = new Vector3(3);
        ImpactAnimator animator = target.Add<ImpactAnimator>(added =>
        {
            added._duration = 0.5f;
            added._scaleCurve = Curve.Lines((0, 0), (0.5f, 1), (1, 0.3f));
            added._targetTransform = target.Transform;
        });

        animator.Run();
        stage.Run(0.25);
        // After 0.25 of 0.5 seconds the curve stands at 1, which comes on top of the base: 3 * (1
        // + 1) = 6.
        Assert.Equal(6, target.Transform.LocalScale.X, 1);
        // This call falls into a running impact. It must not take the enlarged scale as the new
        // base, or the target would not come back to 3.
        animator.Run();
        stage.Run(0.3);
        Assert.Equal(new Vector3(3), target.Transform.LocalScale);
    }

    [Fact]
    public void Throbs_come_in_groups()
    {
        using TestStage stage = new();
        SceneObject holder = new("Button");
        holder.SetActive(false);
        ThrobbingAnimator animator = holder.Add<ThrobbingAnimator>(added =>
        {
            added._prePause = 1;
            added._throbsBeforePause = 3;
            added._pause = 1;
        });
        List<int> groups = [];
        animator.SetStepDoneCallback(groups.Add);
        holder.SetActive(true);

        // One second of pause, two groups of 2.5 (three throbs of 0.5 and a pause of 1), then 0.35
        // into the third group, where the scale is raised.
        stage.Run(1 + 2.5 + 2.5 + 0.25 + 0.1);
        Assert.Equal([0, 1], groups);
        Assert.InRange(holder.Transform.LocalScale.X, 1.1f, 2);

        holder.SetActive(false);
        Assert.Equal(Vector3.One, holder.Transform.LocalScale);
        holder.SetActive(true);
        stage.Run(5);
        Assert.Equal([0, 1], groups);
    }
}
