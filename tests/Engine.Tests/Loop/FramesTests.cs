/*
 * Checks tasks that wait for frames, time or background work, and the clock beneath them. An async
 * method runs at once up to its first wait, and stepping the stage then brings it further. Waits
 * end with their token or their scene, and that is no error, whereas an exception nobody awaits
 * must turn up among the stage's errors.
 */
namespace Engine.Tests.Loop;

public class FramesTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_task_resumes_on_the_main_thread_after_each_wait_and_dies_quietly_with_its_object(bool realWorkers)
    {
        using var stage = new TestStage(realWorkers: realWorkers);
        var thing = new SceneObject("thing");
        Owner owner = thing.Add<Owner>();
        var steps = new List<string>();

        Work().Forget();
        Assert.Equal(["begun"], steps);

        // With real workers the answer takes an unknown number of frames, so the test steps until
        // it is there, up to a limit.
        Assert.True(stage.StepUntil(() => steps.Count == 3, 100_000));
        Assert.Equal(["begun", "next frame 1", "42 on main thread: True"], steps);

        thing.DestroyNow();
        // One second more than the delay of 10, so a wait that outlived its object would show as a
        // fourth step.
        stage.Run(11);
        Assert.Equal(3, steps.Count);
        Assert.Empty(stage.Errors);

        async Task Work()
        {
            steps.Add("begun");
            await Frames.Next(owner.LifeToken);
            steps.Add($"next frame {FrameTime.Frame}");
            int answer = await Background.Run(() => 6 * 7);
            steps.Add($"{answer} on main thread: {stage.Loop.OnMainThread}");
            await Frames.Delay(10, owner.LifeToken);
            steps.Add("never");
        }
    }

    [Fact]
    public void A_failure_nobody_awaits_is_reported()
    {
        using var stage = new TestStage();

        Fail().Forget();
        stage.Step(2);

        Assert.Contains("lost", Assert.Single(stage.Errors));

        static async Task Fail()
        {
            await Frames.Next();
            throw new InvalidOperationException("lost");
        }
    }

    [Fact]
    public void A_wait_ends_with_its_scene_and_a_delay_of_zero_takes_a_frame()
    {
        using var stage = new TestStage();
        Task forever = Frames.Until(() => false);
        Task zero = Frames.Delay(0);
        // Even a zero delay is open when it is returned, so code after it runs in a later frame.
        Assert.False(zero.IsCompleted);

        stage.Loop.LoadScene(() => { });
        stage.Step(2);

        Assert.True(zero.IsCompletedSuccessfully);
        // No token was given: the wait was cancelled because its scene ended.
        Assert.True(forever.IsCanceled);
    }

    [Fact]
    public void Changing_the_device_clock_leaves_stopwatches_alone()
    {
        using var stage = new TestStage();
        long begin = stage.Clock.GetTimestamp();

        stage.Clock.SetCalendar(new DateTimeOffset(1999, 1, 1, 0, 0, 0, TimeSpan.Zero));
        stage.Run(2);

        // The calendar jumps back to 1999, yet the timestamps taken before and after still differ
        // by 2 seconds.
        Assert.Equal(2, stage.Clock.GetElapsedTime(begin).TotalSeconds, 0.05);
        Assert.Equal(1999, stage.Clock.GetUtcNow().Year);
    }

    private sealed class Owner : Component;
}
