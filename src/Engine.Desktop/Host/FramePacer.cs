using System.Diagnostics;

namespace Engine.Desktop.Host;

/// <summary>Keeps frames from coming as fast as the processor allows where no display paces them.</summary>
internal sealed class FramePacer
{
    private const double ShortestFrameMilliseconds = 4;
    private const double OffscreenFrameMilliseconds = 1000 / 60.0;

    private long _last;

    public void Pace(bool isSlow)
    {
        double shortest = isSlow ? OffscreenFrameMilliseconds : ShortestFrameMilliseconds;
        double left = shortest - Stopwatch.GetElapsedTime(_last).TotalMilliseconds;
        if (_last != 0 && left >= 1)
            Thread.Sleep((int)left);

        _last = Stopwatch.GetTimestamp();
    }

    /// <summary>While nothing is seen the program hardly runs.</summary>
    public void Rest() => Thread.Sleep(50);
}
