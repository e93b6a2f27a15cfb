namespace Engine.Loop;

/// <summary>A wait that a time scale of 0 does not hold. It starts when it is first asked.</summary>
public sealed class RealTimeWait(float seconds) : CustomWait
{
    private long? _begin;

    public override bool KeepWaiting
    {
        get
        {
            GameClock clock = GameLoop.Current.Clock;
            _begin ??= clock.GetTimestamp();
            return clock.GetElapsedTime(_begin.Value).TotalSeconds < seconds;
        }
    }

    public override void Reset() => _begin = null;
}
