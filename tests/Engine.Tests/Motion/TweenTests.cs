/*
 * Checks tweens, chains, paths and shakes by letting a test stage's time run and comparing the
 * values and callbacks seen at chosen moments. A test that needs time makes its stage first,
 * starts a tween, advances with stage.Run and then asserts. The Run helper drives _value from 0 to
 * a target, while callbacks append words to _calls, so one list shows both which callbacks ran and
 * in what order. xUnit makes a new instance of the class for each test, so neither field carries
 * anything over.
 */
using System.Numerics;
using Engine.Motion;

namespace Engine.Tests.Motion;

public class TweenTests
{
    private readonly List<string> _calls = [];
    private float _value;

    [Fact]
    public void A_stopped_tween_stays_and_a_finished_one_jumps_to_its_end()
    {
        using var stage = new TestStage();
        Tween tween =
            Run(10, 1).WithEase(Ease.Linear).WhenDone(() => _calls.Add("done")).WhenStopped(() => _calls.Add("stopped"));
        stage.Run(0.5);
        Assert.Equal(5, _value, 0.01);

        tween.Stop();
        stage.Run(1);
        Assert.Equal(5, _value, 0.01);
        Assert.Equal(["stopped"], _calls);

        _calls.Clear();
        // A second WhenDone takes the place of the first, so "replaced" is not heard. Finish sets
        // the end value and calls back at once, with no stage.Run in between.
        tween = Run(10, 1).WhenDone(() => _calls.Add("replaced")).WhenDone(() => _calls.Add("done"));
        tween.Finish();
        Assert.Equal(10, _value);
        Assert.Equal(["done"], _calls);
    }

    [Fact]
    public void Loops_call_out_and_an_endless_chain_keeps_its_beat()
    {
        using var stage = new TestStage();
        Run(1, 0.5).Repeat(3).WhenLooped(() => _calls.Add("loop")).WhenDone(() => _calls.Add("done"));
        // Three rounds of 0.5 s end at 1.5 s, inside this run. The last round counts as a loop
        // too, so "loop" comes three times before "done".
        stage.Run(1.6);
        Assert.Equal(["loop", "loop", "loop", "done"], _calls);

        var beats = new List<int>();
        int start = FrameTime.Frame;
        // One round lasts 0.25 + 0.25 + 1 = 1.5 s, or 90 frames at 60 a second, and 4.6 s hold
        // three of them. Exact multiples of 90 show that no frame is lost between rounds, an error
        // that would add up in an endless chain.
        Tweens.Chain()
            .Then(Tweens.Value(1, 2, 0.25, value => _value = value))
            .Then(Tweens.Value(2, 1, 0.25, value => _value = value))
            .ThenWait(1)
            .Repeat(-1)
            .WhenLooped(() => beats.Add(FrameTime.Frame - start));
        stage.Run(4.6);
        Assert.Equal([90, 180, 270], beats);
    }

    /// <summary>
    /// At 1.25 s the second round is a quarter done: Restart gives 0 + 2.5, BackAndForth 10 - 2.5,
    /// and GoOn adds to the first round's end, 10 + 2.5.
    /// </summary>
    [Theory]
    [InlineData(LoopKind.Restart, 1.25, 2.5)]
    [InlineData(LoopKind.BackAndForth, 1.25, 7.5)]
    [InlineData(LoopKind.GoOn, 1.25, 12.5)]
    public void Each_kind_of_loop_goes_its_way(LoopKind kind, double seconds, float expected)
    {
        using var stage = new TestStage();
        Run(10, 1).WithEase(Ease.Linear).Repeat(2, kind);

        stage.Run(seconds);

        Assert.Equal(expected, _value, 0.01);
    }

    [Fact]
    public void A_chain_runs_parts_in_order_side_by_side_and_backwards()
    {
        using var stage = new TestStage();
        float other = 0;
        Tweens.Chain()
            .Then(Run(10, 1).WithEase(Ease.Linear))
            .With(Tweens.Value(0, 1, 0.5, value => other = value).WithEase(Ease.Linear))
            .ThenCall(() => _calls.Add("turn"))
            .Repeat(2, LoopKind.BackAndForth);

        stage.Run(0.25);
        Assert.Equal((2.5f, 0.5f), (MathF.Round(_value, 2), MathF.Round(other, 2)));

        // In total 1.75 s have passed, 0.75 s into the way back. That mirrors 0.25 s on the way
        // out, so the same pair is expected, and the call between the two ways has been made once.
        stage.Run(1.5);
        Assert.Equal((2.5f, 0.5f), (MathF.Round(_value, 2), MathF.Round(other, 2)));
        Assert.Equal(["turn"], _calls);

        stage.Run(0.25);
        Assert.Equal((0f, 0f), (_value, other));
    }

    [Fact]
    public void A_tween_ends_with_its_owner_and_all_of_an_owner_can_be_stopped()
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing", stage.Canvas.Transform);
        thing.Transform.ScaleTo(3, 1).WhenDone(() => _calls.Add("done")).WhenStopped(() => _calls.Add("stopped"));
        stage.Run(0.5);
        Assert.True(thing.Transform.HasTweens());

        // Finishing through the owner jumps to scale 3 and calls both callbacks, WhenDone before
        // WhenStopped.
        thing.Transform.StopTweens(finish: true);
        Assert.Equal(3, thing.Transform.LocalScale.X);
        Assert.Equal(["done", "stopped"], _calls);

        _calls.Clear();
        thing.Transform.ScaleTo(1, 1).WhenDone(() => _calls.Add("done")).WhenStopped(() => _calls.Add("stopped"));
        // The 2 s that follow would be enough to finish the tween, so hearing only "stopped" shows
        // that it ended with its owner.
        thing.DestroyNow();
        stage.Run(2);
        Assert.Equal(["stopped"], _calls);
        Assert.Equal(0, TweenRunner.Current.Count);
    }

    [Theory]
    [InlineData(PathKind.Straight)]
    [InlineData(PathKind.Smooth)]
    public void A_path_leads_through_every_point_and_tells_of_each(PathKind kind)
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing");
        var reached = new List<(int Point, Vector3 Place)>();
        Vector3[] points = [new(100, 0, 0), new(100, 100, 0), new(0, 100, 0)];

        thing.Transform.MoveAlong(points, 3, kind, point => reached.Add((point, thing.Transform.Position))).WithEase(Ease.Linear);
        stage.Run(3);

        Assert.Equal([0, 1, 2], reached.Select(stop => stop.Point));
        // A point is reported on a frame, which may fall slightly past it, so a distance below 3
        // is allowed. Only the last place must match exactly.
        Assert.All(reached, stop => Assert.True(Vector3.Distance(stop.Place, points[stop.Point]) < 3));
        Assert.Equal(points[2], thing.Transform.Position);
    }

    [Fact]
    public void A_shake_moves_and_ends_where_it_began()
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing");
        thing.Transform.LocalPosition = new Vector3(5, 5, 0);

        thing.Transform.ShakePosition(0.5, new Vector3(20, 20, 0));
        stage.Run(0.15);
        Assert.NotEqual(new Vector3(5, 5, 0), thing.Transform.LocalPosition);

        // The shake of 0.5 s is over after 0.65 s, and the comparison is exact: no remainder of
        // the offsets may stay behind.
        stage.Run(0.5);
        Assert.Equal(new Vector3(5, 5, 0), thing.Transform.LocalPosition);
    }

    [Fact]
    public void Every_ease_begins_at_zero_and_ends_at_one()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Easing.At(ease, 0), 0.002);
            Assert.Equal(1, Easing.At(ease, 1), 0.002);
        }
    }

    private Tween Run(float to, double seconds) => Tweens.Value(0, to, seconds, value => _value = value);

    [Fact]
    public void A_way_ends_at_its_last_point_also_when_nobody_hears_of_the_points()
    {
        using var stage = new TestStage();
        var thing = new SceneObject("thing");
        thing.Transform.LocalMoveAlong([new Vector3(1, 0, 0), new Vector3(1, 2, 0)], 0.5);

        stage.Run(0.6f);

        Assert.Equal(new Vector3(1, 2, 0), thing.Transform.LocalPosition);
    }
}
