using Engine.Motion;

namespace Engine.Clips;

/// <summary>A clip whose tracks know the numbers of their parts.</summary>
internal sealed class BoundClip(Clip clip, (int Part, ClipTrack Track)[] tracks)
{
    public Clip Clip { get; } = clip;

    public float Seconds { get; } = MathF.Max(clip.Seconds, 1e-3f);

    public bool Answers(IReadOnlyDictionary<string, float>? values)
    {
        if (Clip.When is not { } conditions)
            return true;

        foreach ((string name, float wanted) in conditions)
        {
            if (values is null || !values.TryGetValue(name, out float value) || value != wanted)
                return false;
        }

        return true;
    }

    /// <summary>
    /// Poses the parts that the clip moves for a time within it. Stock motions move by shares of the figure's height.
    /// </summary>
    public void Pose(Span<PartPose> parts, float time, float height)
    {
        float share = Math.Clamp(time / Seconds, 0, 1);
        foreach ((int part, ClipTrack track) in tracks)
        {
            if (track.Motion != StockMotion.None)
                StockMotions.Apply(track.Motion, ref parts[part], share, track.Amount, height);
            else if (track.Keys is { Count: > 0 } keys)
                parts[part].Set(track.Value, Sample(keys, time));
        }
    }

    private static float Sample(IReadOnlyList<ClipKey> keys, float time)
    {
        ClipKey from = keys[0];
        if (time <= from.At)
            return from.Value;

        for (int i = 1; i < keys.Count; i++)
        {
            ClipKey to = keys[i];
            if (time < to.At)
                return float.Lerp(from.Value, to.Value, Easing.At(to.Ease, (time - from.At) / (to.At - from.At)));

            from = to;
        }

        return from.Value;
    }
}
