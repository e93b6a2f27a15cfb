using Engine.Loop;
using Engine.Scene;
using Engine.Values;

namespace Engine.Motion;

/// <summary>
/// Animates a value over time. It starts by itself and runs until it completes, is stopped, or its owner is destroyed.
/// </summary>
public abstract class Tween
{
    // Sums of frame times miss the round number by a hair; without the slack a tween would end one frame late.
    private const double Slack = 1e-5;

    private double _time;
    private int _loopsDone;
    private bool _begun;

    private Ease _ease = Ease.OutQuad;
    private Curve? _curve;
    private float _overshoot = Easing.DefaultOvershoot;
    private float _period = Easing.DefaultPeriod;
    private Action? _started;
    private Action? _changed;
    private Action? _looped;
    private Action? _done;
    private Action? _stopped;

    /// <summary>The length of one loop, in seconds.</summary>
    public double Duration { get; private protected set; }

    /// <summary>The duration in seconds with the delay and all loops; infinite for an endless tween.</summary>
    public double FullDuration => Loops < 0 ? double.PositiveInfinity : Delay + (Duration * Loops);

    /// <summary>True until it completed or was stopped.</summary>
    public bool Playing { get; private set; } = true;

    public bool Paused { get; set; }

    /// <summary>How much of all loops is done, from 0 to 1.</summary>
    public float Progress => (float)Math.Clamp((_time - Delay) / Math.Max(Duration * Math.Max(Loops, 1), 1e-6), 0, 1);

    /// <summary>The object that the tween belongs to. All tweens of one owner can be stopped together.</summary>
    public object? Owner { get; private set; }

    internal double Delay { get; private set; }

    internal int Loops { get; private set; } = 1;

    internal bool InRealTime { get; private set; }

    internal int MadeInFrame { get; init; }

    private protected LoopKind LoopKind { get; private set; }

    internal bool IsLate { get; private set; }

    /// <summary>Ends the tween where it is. Runs the stopped callback but not the completion callback.</summary>
    public void Stop()
    {
        if (!Playing)
            return;

        Playing = false;
        Call(_stopped);
    }

    /// <summary>Jumps to the end and completes. An endless tween ends its present loop.</summary>
    public void Finish(bool runCalls = true)
    {
        if (!Playing)
            return;

        Begin();
        if (Loops < 0)
            Loops = _loopsDone + 1;

        while (_loopsDone < Loops)
            EndLoop(runCalls);

        Complete(runCalls);
    }

    /// <summary>Advances the tween by that many seconds.</summary>
    internal void Advance(double seconds)
    {
        if (Playing && !Paused)
            MoveTo(_time + seconds);
    }

    /// <summary>Seeks to a time since the start, delay included, and runs all callbacks up to there.</summary>
    internal void MoveTo(double time)
    {
        if (Owner is EngineObject { Destroyed: true })
        {
            Stop();
            return;
        }

        _time = time;
        double running = time - Delay;
        if (running < -Slack)
            return;

        Begin();
        double loops = Duration <= 0 ? Math.Max(Loops, _loopsDone + 1) : (running + Slack) / Duration;
        while (Playing && _loopsDone < (int)loops && _loopsDone != Loops)
            EndLoop(runCalls: true);

        if (!Playing)
            return;

        if (_loopsDone == Loops)
        {
            Complete(runCalls: true);
            return;
        }

        Show(_loopsDone, (float)Math.Max(0, running - (_loopsDone * Duration)));
        Call(_changed);
    }

    /// <summary>Applies the values of a time since the start without any callback; for sequences that run backwards.</summary>
    internal void ShowAt(double time)
    {
        if (!_begun)
            return;

        double running = Math.Clamp(time - Delay, 0, Duration * Loops);
        int loop = Duration <= 0 ? 0 : Math.Min((int)(running / Duration), Loops - 1);
        Show(loop, (float)(running - (loop * Duration)));
    }

    /// <summary>Makes the tween ready to run again inside a chain that repeats.</summary>
    internal void Rewind()
    {
        Playing = true;
        _time = 0;
        _loopsDone = 0;
        RewindParts();
    }

    /// <summary>Reads the start values, right before the first change.</summary>
    private protected abstract void ReadStart();

    /// <summary>Sets the values for a time within a loop.</summary>
    private protected abstract void Show(int loop, float seconds);

    /// <summary>Sets the end values of a loop.</summary>
    private protected virtual void ShowEnd(int loop) => Show(loop, (float)Duration);

    private protected virtual void RewindParts()
    {
    }

    private void Begin()
    {
        if (_begun)
            return;

        _begun = true;
        ReadStart();
        Call(_started);
    }

    private void EndLoop(bool runCalls)
    {
        ShowEnd(_loopsDone);
        _loopsDone++;
        if (runCalls)
            Call(_looped);

        if (_loopsDone != Loops)
            RewindParts();
    }

    private void Complete(bool runCalls)
    {
        Playing = false;
        if (runCalls)
        {
            Call(_changed);
            Call(_done);
        }

        Call(_stopped);
    }

    public Tween WithEase(Ease ease)
    {
        _ease = ease;
        _curve = null;
        return this;
    }

    /// <summary>Sets a back or elastic ease together with its overshoot.</summary>
    public Tween WithEase(Ease ease, float overshoot, float period = Easing.DefaultPeriod)
    {
        _overshoot = overshoot;
        _period = period;
        return WithEase(ease);
    }

    /// <summary>Follows an authored curve, which may leave the range from 0 to 1.</summary>
    public Tween WithEase(Curve curve)
    {
        _curve = curve;
        return this;
    }

    public Tween After(double seconds)
    {
        Delay = seconds;
        return this;
    }

    /// <summary>Sets the number of loops; below 0 repeats forever.</summary>
    public Tween Repeat(int times, LoopKind kind = LoopKind.Restart)
    {
        Loops = times == 0 ? 1 : times;
        LoopKind = kind;
        return this;
    }

    /// <summary>Makes the tween ignore the time scale.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        InRealTime = unscaled;
        return this;
    }

    /// <summary>Runs the tween after the late hooks, to follow something that they move.</summary>
    public Tween Late()
    {
        IsLate = true;
        return this;
    }

    public Tween OwnedBy(object? owner)
    {
        Owner = owner;
        return this;
    }

    /// <summary>Sets the callback that runs right before the first update.</summary>
    public Tween WhenStarted(Action? call)
    {
        _started = call;
        return this;
    }

    /// <summary>Sets the callback that runs after every update.</summary>
    public Tween WhenChanged(Action? call)
    {
        _changed = call;
        return this;
    }

    /// <summary>Sets the callback that runs at the end of every loop, the last included.</summary>
    public Tween WhenLooped(Action? call)
    {
        _looped = call;
        return this;
    }

    /// <summary>Sets the completion callback, replacing an earlier one.</summary>
    public Tween WhenDone(Action? call)
    {
        _done = call;
        return this;
    }

    /// <summary>Sets the callback that runs however the tween ends: completed, stopped, or its owner destroyed.</summary>
    public Tween WhenStopped(Action? call)
    {
        _stopped = call;
        return this;
    }

    /// <summary>Completes when the tween has ended in any way. Cancelling stops the tween.</summary>
    public async Task Ended(CancellationToken cancel = default)
    {
        try
        {
            await Frames.Until(() => !Playing, cancel);
        }
        finally
        {
            Stop();
        }
    }

    /// <summary>Returns a wait for routines that ends when the tween completes or is stopped.</summary>
    public ConditionWait WaitForEnd() => Wait.Until(() => !Playing);

    private protected float Eased(float share) =>
        _curve?.At(share) ?? Easing.At(_ease, share, _overshoot, _period);

    private void Call(Action? call)
    {
        if (call is not null)
            GameLoop.Guard(call, Owner);
    }
}
