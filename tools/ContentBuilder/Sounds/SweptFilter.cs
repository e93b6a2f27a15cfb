namespace Tilewind.ContentBuilder.Sounds;

/// <summary>A low or high pass whose limit moves while the layer sounds.</summary>
public static class SweptFilter
{
    // Twice this is the damping: a little below the flattest curve, which gives noise some colour.
    private const float Resonance = 0.6f;

    public static void Apply(Span<float> samples, float[] limits, bool keepsLow)
    {
        if (limits.Length == 0)
            return;

        float low = 0;
        float band = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            float progress = (float)i / samples.Length;
            float limit = limits[0] * MathF.Pow(limits[^1] / limits[0], progress);
            float speed = 2 * MathF.Sin(MathF.PI * Math.Min(limit, Synthesizer.SampleRate / 7f) / Synthesizer.SampleRate);

            low += speed * band;
            float high = samples[i] - low - 2 * Resonance * band;
            band += speed * high;
            samples[i] = keepsLow ? low : high;
        }
    }
}
