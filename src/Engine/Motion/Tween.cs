using Engine.Scene;

namespace Engine.Motion;

/// <summary>A change over time. It starts by itself and runs until it is done, stopped, or its owner is gone.</summary>
public abstract partial class Tween
{
    // Sums of frame times miss the round number by a hair; without the slack a tween would end one frame late.
    private const double Slack = 1e-5;

    private double _time;
    private int _loopsDone;
    private bool _begun;

    /// <summary>The length of one loop, in seconds.</summary>
    public double Duration { get; private protected set; }

    /// <summary>With delay and all loops.</summary>
    public double FullDuration => Loops < 0 ? double.PositiveInfinity : Delay + (Duration * Loops);

    /// <summary>True until it completed or was stopped.</summary>
    public bool Playing { get; private set; } = true;

    public bool Paused { get; set; }

    /// <summary>How much of all loops is done, from 0 to 1.</summary>
    public float Progress => (float)Math.Clamp((_time - Delay) / Math.Max(Duration * Math.Max(Loops, 1), 1e-6), 0, 1);

    /// <summary>What the tween moves or belongs to; all tweens of an owner can be stopped together.</summary>
    public object? Owner { get; private set; }

    internal double Delay { get; private set; }

    internal int Loops { get; private set; } = 1;

    internal bool InRealTime { get; private set; }

    internal int MadeInFrame { get; init; }

    private protected LoopKind LoopKind { get; private set; }

    /// <summary>Ends the tween where it is. The completion call doesn't run, the stopped call does.</summary>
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

    /// <summary>Goes on by that much time.</summary>
    internal void Advance(double seconds)
    {
        if (Playing && !Paused)
            MoveTo(_time + seconds);
    }

    /// <summary>Moves to a time since the start, delay included, and makes all calls on the way.</summary>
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

    /// <summary>Shows what stands at a time since the start, without any call; for chains that run backwards.</summary>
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
}
