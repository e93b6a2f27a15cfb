using System.Collections;
using Engine.Scene;

namespace Engine.Loop;

/// <summary>A method that runs in steps over several frames.</summary>
public sealed class Routine
{
    /// <summary>The finished routine that an inactive component returns instead of starting one.</summary>
    internal static readonly Routine Refused = new(Array.Empty<object>().GetEnumerator(), null) { Done = true };

    private const double Slack = 1e-5;

    private readonly Stack<IEnumerator> _steps = new();
    private readonly Component? _owner;
    private object? _wait;
    private double _waitEnds;
    private int _resumedInFrame;

    internal Routine(IEnumerator steps, Component? owner)
    {
        _steps.Push(steps);
        _owner = owner;
    }

    public bool Done { get; private set; }

    /// <summary>The exception that ended the routine, or null. It has already been logged.</summary>
    public Exception? Failure { get; private set; }

    public void Stop()
    {
        Done = true;
        _wait = null;
        _steps.Clear();
    }

    /// <summary>
    /// Resumes the routine if its wait is over: at most once a frame, and never in the frame that began the wait.
    /// </summary>
    internal void Step(RoutinePhase phase)
    {
        if (Done || PhaseOf(_wait) != phase)
            return;

        if (phase == RoutinePhase.Frame && (_resumedInFrame == GameLoop.Current.Frame || StillWaiting()))
            return;

        Advance();
    }

    internal void Advance()
    {
        _resumedInFrame = GameLoop.Current.Frame;
        _wait = null;
        try
        {
            RunToNextWait();
        }
        catch (Exception failure)
        {
            Failure = failure;
            Stop();
            EngineLog.Exception(failure, _owner);
        }
    }

    private static RoutinePhase PhaseOf(object? wait)
    {
        if (ReferenceEquals(wait, Wait.EndOfFrame))
            return RoutinePhase.EndOfFrame;

        return ReferenceEquals(wait, Wait.FixedStep) ? RoutinePhase.FixedStep : RoutinePhase.Frame;
    }

    private bool StillWaiting() => _wait switch
    {
        WaitSeconds => GameLoop.Current.Now < _waitEnds - Slack,
        Routine other => !other.Done,
        Task task => !task.IsCompleted,
        _ => false,
    };

    private void RunToNextWait()
    {
        while (!Done && _steps.TryPeek(out IEnumerator? top))
        {
            if (!top.MoveNext())
            {
                if (_steps.TryPeek(out IEnumerator? last) && ReferenceEquals(last, top))
                    _steps.Pop();

                continue;
            }

            if (Done || top is CustomWait)
                return;

            if (!BeginWait(top.Current))
                return;
        }

        Done = true;
    }

    /// <summary>True when the routine goes on at once: what it waits for is over, or is itself a routine to run first.</summary>
    private bool BeginWait(object? wait)
    {
        switch (wait)
        {
            case IEnumerator nested:
                _steps.Push(nested);
                return true;
            case Routine { Done: true } or Task { IsCompleted: true }:
                return true;
            case WaitSeconds time:
                _waitEnds = GameLoop.Current.Now + time.Value;
                break;
        }

        _wait = wait;
        return false;
    }
}
