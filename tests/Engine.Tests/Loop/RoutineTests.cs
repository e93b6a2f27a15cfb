/*
 * Checks routines: iterators that a component starts and the frame loop carries on. StartRoutine
 * runs the iterator up to its first real wait, and Step or Run resumes it when that wait is over.
 * A routine depends on its owner being enabled, and it ends with a stored failure when its code
 * throws. The iterators note their progress in a shared list, which shows both order and timing.
 */
using System.Collections;

namespace Engine.Tests.Loop;

public class RoutineTests
{
    private readonly List<string> _steps = [];

    [Fact]
    public void The_first_step_runs_in_the_start_call_and_nested_routines_cost_no_frame()
    {
        using var stage = new TestStage();
        Owner owner = stage.Canvas.Add<Owner>();

        owner.StartRoutine(Outer());
        // The empty routine ends without a wait, so the outer one goes straight on into the inner
        // one, all before StartRoutine returns.
        Assert.Equal("begin empty middle inner1", string.Join(' ', _steps));

        stage.Step();
        // Only the inner null costs a frame. The outer routine resumes in that same frame and
        // reaches its end too.
        Assert.Equal("begin empty middle inner1 inner2 after end-of-frame", string.Join(' ', _steps));

        IEnumerator Outer()
        {
            _steps.Add("begin");
            yield return Empty();
            _steps.Add("middle");
            yield return Inner();
            _steps.Add("after");
            yield return Wait.EndOfFrame;
            _steps.Add("end-of-frame");
        }

        IEnumerator Empty()
        {
            _steps.Add("empty");
            yield break;
        }

        IEnumerator Inner()
        {
            _steps.Add("inner1");
            yield return null;
            _steps.Add("inner2");
        }
    }

    [Fact]
    public void One_wait_object_serves_many_routines()
    {
        using var stage = new TestStage();
        Owner owner = stage.Canvas.Add<Owner>();
        // Shared by both routines, so it must not hold the progress of either.
        WaitSeconds half = Wait.Seconds(0.5f);

        owner.StartRoutine(WaitThenNote());
        stage.Step(10);
        owner.StartRoutine(WaitThenNote());
        stage.Run(1);

        // Half a second is 30 frames here. The first routine starts at frame 0 and wakes at 30,
        // the second starts at 10 and wakes at 40.
        Assert.Equal(["30", "40"], _steps);

        IEnumerator WaitThenNote()
        {
            yield return half;
            _steps.Add(FrameTime.Frame.ToString());
        }
    }

    [Fact]
    public void Disabling_the_owner_ends_its_routines_and_an_inactive_owner_refuses_new_ones()
    {
        using var stage = new TestStage();
        Owner owner = stage.Canvas.Add<Owner>();
        owner.StartRoutine(Later());

        // Stops the waiting routine for good and without an error.
        owner.Enabled = false;
        stage.Step(3);
        Routine refused = owner.StartRoutine(Later());

        Assert.Empty(_steps);
        Assert.True(refused.Done);
        // The one error comes from the refused start, which hands back a finished routine instead
        // of null.
        Assert.Single(stage.Errors);

        IEnumerator Later()
        {
            yield return null;
            _steps.Add("ran");
        }
    }

    [Fact]
    public void A_time_scale_of_zero_holds_game_time_only()
    {
        using var stage = new TestStage();
        Owner owner = stage.Canvas.Add<Owner>();
        FrameTime.Scale = 0;

        owner.StartRoutine(After(Wait.Seconds(0.1f), "game"));
        owner.StartRoutine(After(Wait.RealSeconds(0.1f), "real"));
        // 0.3 seconds would be enough for both waits, but at scale zero game time stands still.
        stage.Run(0.3);

        Assert.Equal(["real"], _steps);

        IEnumerator After(object wait, string name)
        {
            yield return wait;
            _steps.Add(name);
        }
    }

    [Fact]
    public void A_routine_that_fails_ends_and_says_why()
    {
        using var stage = new TestStage();

        Routine routine = stage.Canvas.Add<Owner>().StartRoutine(Bad());
        // The null is passed first, so the exception comes from the frame loop and not from
        // StartRoutine. It is reported once and kept in Failure.
        stage.Step(2);

        Assert.True(routine.Done);
        Assert.Equal("broken", routine.Failure?.Message);
        Assert.Single(stage.Errors);

        static IEnumerator Bad()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
    }

    private sealed class Owner : Component;
}
