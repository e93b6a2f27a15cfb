namespace Tilewind.App.Performance;

/// <summary>How smoothly the game has run, in frames a second.</summary>
public sealed class FpsStats
{
    public int AverageFps { get; set; }

    public int MinFps { get; set; }

    public int MaxFps { get; set; }

    /// <summary>How many seconds were too slow.</summary>
    public int HitchOccurrences { get; set; }
}
