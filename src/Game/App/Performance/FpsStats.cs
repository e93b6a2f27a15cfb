namespace Tilewind.App.Performance;

/// <summary>Frame rate statistics, in frames per second.</summary>
public sealed class FpsStats
{
    public int AverageFps { get; set; }

    public int MinFps { get; set; }

    public int MaxFps { get; set; }

    /// <summary>The number of seconds in which the frame rate was too low.</summary>
    public int HitchOccurrences { get; set; }
}
