namespace Engine.Clips;

/// <summary>Plays a queue of clips on one set of parts. Animators and skeletons are thin wrappers around it.</summary>
public sealed class ClipPlayer(ClipSet clips)
{
    private const float Slack = 1e-5f;

    private readonly List<ClipRun> _queue = [];

    public float Speed { get; set; } = 1;

    /// <summary>Called for the marks of every clip, before the run's own listener.</summary>
    public Action<ClipRun, ClipMark>? Marked { get; set; }

    public ClipRun? Current => _queue.Count > 0 ? _queue[0] : null;

    /// <summary>Plays a clip at once, in place of whatever plays or waits; null when nothing answers the name.</summary>
    public ClipRun? Play(string name, bool? loops = null, IReadOnlyDictionary<string, float>? values = null) =>
        clips.Find(name, values) is { } clip ? Play(clip, loops ?? clip.Clip.Loops) : null;

    /// <summary>Plays a clip without tracks, which belongs to no set.</summary>
    public ClipRun Play(Clip clip) => Play(new BoundClip(clip, []), clip.Loops);


    /// <summary>
    /// Plays a clip after the ones that wait already, or <paramref name="delay"/> seconds after the last one began.
    /// </summary>
    public ClipRun? Queue(string name, bool? loops = null, float delay = 0)
    {
        if (_queue.Count == 0)
            return Play(name, loops);

        if (clips.Find(name) is not { } clip)
            return null;

        var run = new ClipRun(clip, loops ?? clip.Clip.Loops) { StartAfter = delay > 0 ? delay : -1 };
        _queue.Add(run);
        return run;
    }

    public void Clear()
    {
        if (_queue.Count == 0)
            return;

        ClipRun playing = _queue[0];
        _queue.Clear();
        playing.Ended?.Invoke(playing);
    }

    /// <summary>
    /// Advances playback by one frame. Marks, completions and clip changes are raised in order at any step size.
    /// </summary>
    public void Advance(float seconds)
    {
        float left = seconds * Speed;
        while (Current is { } run)
        {
            float target = run.Time + (left * run.Speed);
            float switchTime = SwitchTime(run);
            float end = MathF.Min(target, run.Loops || _queue.Count > 1 ? switchTime : run.Seconds);
            MoveTo(run, end);
            if (!ReferenceEquals(Current, run) || _queue.Count < 2 || target < switchTime - Slack)
                return;

            left = MathF.Max(0, (target - switchTime) / MathF.Max(run.Speed, 1e-4f));
            _queue.RemoveAt(0);
            run.Ended?.Invoke(run);
            Current?.Started?.Invoke(Current);
        }
    }

    /// <summary>Adds the present moment of the playing clip to parts at rest.</summary>
    public void Pose(Span<PartPose> parts, float height)
    {
        if (Current is not { } run)
            return;

        float time = run.Loops ? run.Time % run.Seconds : MathF.Min(run.Time, run.Seconds);
        run.Bound.Pose(parts, time, height);
    }

    private ClipRun Play(BoundClip clip, bool loops)
    {
        var run = new ClipRun(clip, loops);
        Clear();
        _queue.Add(run);
        return run;
    }

    /// <summary>Returns the time in the playing clip at which the next one takes over.</summary>
    private float SwitchTime(ClipRun run)
    {
        if (_queue.Count < 2)
            return float.PositiveInfinity;

        if (_queue[1].StartAfter > 0)
            return _queue[1].StartAfter;

        return run.Loops ? (MathF.Floor((run.Time / run.Seconds) + Slack) + 1) * run.Seconds : run.Seconds;
    }

    private void MoveTo(ClipRun run, float time)
    {
        run.Time = MathF.Max(time, run.Time);
        while (ReferenceEquals(Current, run))
        {
            float loopStart = run.PassesTold * run.Seconds;
            if (run.NextMark < run.Clip.Marks.Count)
            {
                ClipMark mark = run.Clip.Marks[run.NextMark];
                if (loopStart + MathF.Min(mark.At, run.Seconds) > run.Time + Slack)
                    return;

                run.NextMark++;
                Marked?.Invoke(run, mark);
                run.Marked?.Invoke(run, mark);
                continue;
            }

            bool passed = loopStart + run.Seconds <= run.Time + Slack;
            if (!passed || (run.PassesTold > 0 && !run.Loops))
                return;

            run.PassesTold++;
            run.NextMark = run.Loops ? 0 : run.NextMark;
            run.Completed?.Invoke(run);
        }
    }
}
