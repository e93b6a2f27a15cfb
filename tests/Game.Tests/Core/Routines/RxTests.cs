/*
 * Checks delayed and repeated calls and the helpers that run routines. Time moves only when a test
 * steps or runs the stage, so each call lands at a known moment. The actions and the routines
 * Steps and Nested write into _calls, whose order is then compared, while failures are looked up
 * in the stage's log or handed to a callback.
 */
using System.Collections;
using Engine.Testing;
using Tilewind.Core.Routines;

namespace Tilewind.Tests.Core.Routines;

public class RxTests
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Calls_once_later_or_in_periods()
    {
        using TestStage stage = new();
        Rx.Invoke(0.5f, _ => Note(stage, "once"));
        Rx.Invoke(0.5f, _ => Note(stage, "never")).Stop();
        Rx.InvokeSeries(0.7f, 2, () => Note(stage, "series"));
        // Starts after 1 second and repeats every 2, so it fires at 1 and 3; the call due at 5 is
        // cut off by Dispose at 4. The series fires at 0.7 and 1.4.
        IDisposable repeating = Rx.InvokeRepeating(1, 2, index => Note(stage, $"repeat {index}"));
        stage.Run(4);
        repeating.Dispose();
        stage.Run(4);

        Assert.Equal("0.5 once, 0.7 series, 1.0 repeat 0, 1.4 series, 3.0 repeat 1", string.Join(", ", _calls));
    }

    [Fact]
    public void Next_frame_can_be_called_off()
    {
        using TestStage stage = new();
        Rx.InvokeNextFrame(() => _calls.Add("a"));
        Rx.InvokeNextFrame(() => _calls.Add("b")).Dispose();
        Assert.Empty(_calls);

        // Two steps instead of one also show that the action doesn't run again.
        stage.Step(2);
        Assert.Equal(["a"], _calls);
    }

    [Fact]
    public void Failing_action_is_logged()
    {
        using TestStage stage = new();
        Rx.Invoke(0.1f, _ => throw new FormatException("broken"));
        // The exception must not come out of Run, or one failing action would stop the loop for
        // the others.
        stage.Run(0.2);

        Assert.Contains("Rx Exception broken StackTrace: ", Assert.Single(stage.Errors));
    }

    [Fact]
    public void Sync_run_stops_at_a_wait_in_game_time()
    {
        using TestStage stage = new();
        // Empty yields are passed over and the nested routine is run to its end. A wait for
        // seconds can't pass within one call, so the run stops there, logs it and leaves the rest
        // undone.
        RoutineUtils.SyncRunRoutine(Steps());

        Assert.Equal(["start", "nested", "after"], _calls);
        Assert.Single(stage.Log);
    }

    [Fact]
    public void Guarded_routine_tells_how_it_ended()
    {
        Exception? told = null;
        IEnumerator guarded = RoutineUtils.RunThrowingIterator(Failing(), failure => told = failure);

        Assert.True(guarded.MoveNext());
        Assert.Equal(1, guarded.Current);
        // The exception becomes a normal end: MoveNext returns false and the callback receives it.
        Assert.False(guarded.MoveNext());
        Assert.IsType<FormatException>(told);
    }

    private static IEnumerator Failing()
    {
        yield return 1;
        throw new FormatException();
    }

    private IEnumerator Steps()
    {
        _calls.Add("start");
        yield return null;
        yield return Nested();
        _calls.Add("after");
        yield return WaitCache.Seconds(1);
        _calls.Add("never");
    }

    private IEnumerator Nested()
    {
        yield return null;
        _calls.Add("nested");
    }

    /// <summary>
    /// The invariant format keeps the decimal point under any culture, and one decimal hides a
    /// small lag between the due time and the frame.
    /// </summary>
    private void Note(TestStage stage, string what) =>
        _calls.Add(FormattableString.Invariant($"{stage.Loop.Now:0.0} {what}"));
}
