namespace Engine.Clips;

/// <summary>A playing or queued clip, with events for the caller that started it.</summary>
public sealed class ClipRun
{
    internal ClipRun(BoundClip clip, bool loops)
    {
        Bound = clip;
        Loops = loops;
    }

    public Clip Clip => Bound.Clip;

    public string Name => Clip.Name;

    public float Seconds => Bound.Seconds;

    public bool Loops { get; set; }

    /// <summary>Seconds since the clip began, all loops included.</summary>
    public float Time { get; internal set; }

    public float Speed { get; set; } = 1;

    public Action<ClipRun>? Started { get; set; }

    /// <summary>Raised after each loop, and at the end of a clip that doesn't loop.</summary>
    public Action<ClipRun>? Completed { get; set; }

    /// <summary>Raised when another clip replaces this one or the player is cleared.</summary>
    public Action<ClipRun>? Ended { get; set; }

    public Action<ClipRun, ClipMark>? Marked { get; set; }

    internal BoundClip Bound { get; }

    /// <summary>The time in the previous clip at which this queued clip takes over; below 0 means at its end.</summary>
    internal float StartAfter { get; init; } = -1;

    internal int PassesTold { get; set; }

    internal int NextMark { get; set; }
}
