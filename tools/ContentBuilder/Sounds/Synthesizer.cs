/*
 * Render adds up all layers in one buffer, then applies reverb, loudness and a soft ending, in
 * that order: the reverb changes the loudness, and the threshold for silence is meant for the
 * final level. Each layer is a tone made of partials or seeded noise, which is filtered and then
 * shaped by its envelope. Layers must have been checked before, as there must be at least one and
 * its note must exist.
 */
namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Turns a recipe into samples. The same recipe always gives the same sound.</summary>
public static class Synthesizer
{
    public const int SampleRate = 44100;

    private const float RoomSeconds = 0.6f;
    private const float Silence = 0.0005f;
    private const float LargestPeak = 0.89f;
    private const float FadeSeconds = 0.008f;
    private const float LoudnessSeconds = 0.05f;

    // A decay ends 60 decibels down: that is e to this power.
    private const float DecayDepth = 6.9f;

    public static float[] Render(SoundRecipe recipe, float semitones)
    {
        float seconds = recipe.Layers.Max(layer => layer.At + layer.Seconds) + (recipe.Room > 0 ? RoomSeconds : 0);
        // The extra sample leaves room for rounding when start and length of a layer are cut to
        // whole samples separately.
        var samples = new float[(int)(seconds * SampleRate) + 1];
        for (int i = 0; i < recipe.Layers.Count; i++)
            AddLayer(samples, recipe.Layers[i], semitones, seed: i + 1);

        if (recipe.Room > 0)
            RoomEcho.Add(samples, recipe.Room);

        SetLoudness(samples, recipe.Loudness);
        return EndSoftly(samples);
    }

    /// <summary>The average power of the loudest moment, as a share of full scale.</summary>
    public static float LoudestMoment(ReadOnlySpan<float> samples)
    {
        // A window of 2205 samples slides along: each step adds the newest square and drops the
        // one that leaves, so the cost does not depend on the window's length.
        int length = Math.Min(samples.Length, (int)(LoudnessSeconds * SampleRate));
        double power = 0;
        double loudest = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            power += samples[i] * samples[i];
            if (i >= length)
                power -= samples[i - length] * samples[i - length];
            loudest = Math.Max(loudest, power);
        }
        return (float)Math.Sqrt(loudest / length);
    }

    /// <summary>The samples of one layer on its own, from its start.</summary>
    public static float[] RenderLayer(SoundLayer layer, float semitones, int seed)
    {
        var sound = new float[(int)(layer.Seconds * SampleRate)];
        if (layer.Timbre == Timbre.Noise)
            FillWithNoise(sound, seed);
        else
            FillWithTones(sound, layer, semitones);

        // Filtering comes before the envelope, so that whatever the filter does at the edges is
        // still faded in and out. Empty limits leave the sound as it is.
        SweptFilter.Apply(sound, layer.LowPass, keepsLow: true);
        SweptFilter.Apply(sound, layer.HighPass, keepsLow: false);

        for (int i = 0; i < sound.Length; i++)
            sound[i] *= layer.Volume * Envelope(layer, (float)i / SampleRate);

        return sound;
    }

    private static void AddLayer(float[] samples, SoundLayer layer, float semitones, int seed)
    {
        float[] sound = RenderLayer(layer, semitones, seed);
        int start = (int)(layer.At * SampleRate);
        for (int i = 0; i < sound.Length; i++)
            samples[start + i] += sound[i];
    }

    /// <summary>
    /// A xorshift generator, scaled to -1 to 1. A state of 0 would stay 0 forever, so the seed must
    /// not be 0; Render counts from 1, which also gives each layer its own noise.
    /// </summary>
    private static void FillWithNoise(float[] sound, int seed)
    {
        // Not System.Random: its numbers may change with the framework.
        uint state = (uint)seed * 0x9e3779b9;
        for (int i = 0; i < sound.Length; i++)
        {
            state ^= state << 13;
            state ^= state >> 17;
            state ^= state << 5;
            sound[i] = state / (float)uint.MaxValue * 2 - 1;
        }
    }

    private static void FillWithTones(float[] sound, SoundLayer layer, float semitones)
    {
        float note = Notes.Frequency(layer.Note)!.Value * Notes.Ratio(semitones);
        foreach (var partial in Partial.Of(layer.Timbre))
        {
            double turn = 0;
            for (int i = 0; i < sound.Length; i++)
            {
                float progress = (float)i / sound.Length;
                float frequency = note * partial.Ratio * Notes.Ratio(layer.Slide * progress);
                // Stops the partial for the rest of the layer above about 20 kHz, short of half
                // the sample rate, where it would fold back as a false lower tone.
                if (frequency > SampleRate / 2.2f)
                    break;

                // The phase is summed up sample by sample, so that a sliding pitch bends without
                // jumps in the wave.
                turn += frequency / SampleRate;
                // The floor of 0.1 seconds keeps a very short decay from swallowing the upper
                // partials at once.
                float fading = MathF.Exp(-partial.Fading * i / SampleRate / Math.Max(0.1f, layer.Decay));
                sound[i] += (float)Math.Sin(turn * Math.Tau) * partial.Level * fading;
            }
        }
    }

    /// <summary>
    /// Rises along a quarter sine, holds 1, then decays. The last factor brings the exponential to
    /// exactly 0 at the end; halfway it gives 0.032 * 0.75, about 0.024.
    /// </summary>
    private static float Envelope(SoundLayer layer, float time)
    {
        if (time < layer.Attack)
            return MathF.Sin(time / layer.Attack * MathF.PI / 2);

        float decayed = (time - layer.Attack - layer.Hold) / layer.Decay;
        return decayed <= 0 ? 1 : MathF.Exp(-DecayDepth * decayed) * (1 - decayed * decayed);
    }

    /// <summary>
    /// Normalises the loudest moment to <paramref name="decibels"/> below full scale, as far as that clips no peak.
    /// </summary>
    public static void SetLoudness(float[] samples, float decibels)
    {
        float peak = samples.Max(Math.Abs);
        if (peak <= 0)
            return;

        float wanted = MathF.Pow(10, decibels / 20) / LoudestMoment(samples);
        // At -17 decibels the target is 0.141. A loudest moment of 0.05 asks for a gain of 2.8,
        // but a peak of 0.5 allows only 1.78, so the sound stays quieter than wanted.
        float gain = Math.Min(wanted, LargestPeak / peak);
        for (int i = 0; i < samples.Length; i++)
            samples[i] *= gain;
    }

    /// <summary>
    /// Cuts the quiet tail but keeps at least one sample, then fades the last 352 or fewer. The
    /// final sample is multiplied by 0, so playback ends without a click.
    /// </summary>
    private static float[] EndSoftly(float[] samples)
    {
        int end = samples.Length;
        while (end > 1 && Math.Abs(samples[end - 1]) < Silence)
            end--;

        int fade = Math.Min(end, (int)(FadeSeconds * SampleRate));
        for (int i = 0; i < fade; i++)
            samples[end - 1 - i] *= (float)i / fade;
        return samples[..end];
    }
}
