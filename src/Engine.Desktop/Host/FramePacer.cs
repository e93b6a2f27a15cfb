using System.Diagnostics;

namespace Engine.Desktop.Host;

/// <summary>
/// Keeps frames from coming as fast as the processor allows where no display paces them, and slower where that is wanted.
/// </summary>
internal sealed class FramePacer
{
    private const double ShortestFrameMilliseconds = 4;
    private const int UsualFrameRate = 60;

    private long _last;

    /// <summary>Ends a frame. The display itself paces the usual rate and all higher ones.</summary>
    public void Pace(int frameRate, bool hasDisplay)
    {
        bool isPacedByDisplay = hasDisplay && frameRate >= UsualFrameRate;
        double shortest = isPacedByDisplay ? ShortestFrameMilliseconds : 1000.0 / Math.Max(1, frameRate);
        double left = shortest - Stopwatch.GetElapsedTime(_last).TotalMilliseconds;
        if (_last != 0 && left >= 1)
            Thread.Sleep((int)left);

        _last = Stopwatch.GetTimestamp();
    }

    /// <summary>Sleeps between frames while the window is not visible.</summary>
    public void Rest() => Thread.Sleep(50);
}
