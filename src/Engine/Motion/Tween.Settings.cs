using Engine.Loop;
using Engine.Values;

namespace Engine.Motion;

public abstract partial class Tween
{
    private Ease _ease = Ease.OutQuad;
    private Curve? _curve;
    private float _overshoot = Easing.DefaultOvershoot;
    private float _period = Easing.DefaultPeriod;
    private Action? _started;
    private Action? _changed;
    private Action? _looped;
    private Action? _done;
    private Action? _stopped;

    internal bool IsLate { get; private set; }

    public Tween WithEase(Ease ease)
    {
        _ease = ease;
        _curve = null;
        return this;
    }

    /// <summary>For the "back" and "elastic" eases: how far they go too far.</summary>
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

    /// <summary>Repeats the change; below 0 without end.</summary>
    public Tween Repeat(int times, LoopKind kind = LoopKind.Restart)
    {
        Loops = times == 0 ? 1 : times;
        LoopKind = kind;
        return this;
    }

    /// <summary>Runs on when game time is held or slowed.</summary>
    public Tween Unscaled(bool unscaled = true)
    {
        InRealTime = unscaled;
        return this;
    }

    /// <summary>Runs after the late hooks, for what follows something that they move.</summary>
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

    /// <summary>Sets the call right before the first change.</summary>
    public Tween WhenStarted(Action? call)
    {
        _started = call;
        return this;
    }

    /// <summary>Sets the call after every change.</summary>
    public Tween WhenChanged(Action? call)
    {
        _changed = call;
        return this;
    }

    /// <summary>Sets the call at the end of every loop, the last included.</summary>
    public Tween WhenLooped(Action? call)
    {
        _looped = call;
        return this;
    }

    /// <summary>Sets the one completion call, replacing an earlier one.</summary>
    public Tween WhenDone(Action? call)
    {
        _done = call;
        return this;
    }

    /// <summary>Sets the call that runs however the tween ends: after completion, when stopped, when its owner is gone.</summary>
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

    /// <summary>For routines: waits until the tween has ended in any way.</summary>
    public ConditionWait WaitForEnd() => Wait.Until(() => !Playing);

    private protected float Eased(float share) =>
        _curve?.At(share) ?? Easing.At(_ease, share, _overshoot, _period);

    private void Call(Action? call)
    {
        if (call is not null)
            GameLoop.Guard(call, Owner);
    }
}
