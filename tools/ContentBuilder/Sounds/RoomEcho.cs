/*
 * Adds a reverb to samples in place. Four feedback delays read the same dry input and sum into a
 * separate buffer, two diffusers then smear that sum, and only at the end is it mixed in. The
 * array does not grow, so the caller must leave room for the tail.
 */
namespace Tilewind.ContentBuilder.Sounds;

/// <summary>A small-room reverb: four decaying echoes of unequal length, diffused twice.</summary>
public static class RoomEcho
{
    private const float Feedback = 0.72f;
    private const float Damping = 0.35f;
    private const float Blur = 0.5f;

    // Lengths in samples without a common factor, so that the echoes never fall together.
    private static readonly int[] s_echoes = [1116, 1188, 1277, 1356];
    private static readonly int[] s_blurs = [556, 225];

    public static void Add(float[] samples, float share)
    {
        var answer = new float[samples.Length];
        foreach (int length in s_echoes)
            AddEcho(samples, answer, length);
        foreach (int length in s_blurs)
            BlurEcho(answer, length);

        for (int i = 0; i < samples.Length; i++)
            samples[i] += answer[i] * share / s_echoes.Length;
    }

    /// <summary>
    /// The line is a ring: each slot is read one length after it was written. A single 1 returns as
    /// 1, then peaks at 0.65 * 0.72 = 0.468, since damping dulls each round and feedback below 1
    /// lets it die away.
    /// </summary>
    private static void AddEcho(float[] samples, float[] answer, int length)
    {
        var line = new float[length];
        float dull = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            float heard = line[i % length];
            dull = heard + (dull - heard) * Damping;
            line[i % length] = samples[i] + dull * Feedback;
            answer[i] += heard;
        }
    }

    /// <summary>
    /// An all-pass: it spreads a click over time but leaves the balance of frequencies. A single 1
    /// becomes -0.5 at once, 0.75 one length later, then ever less.
    /// </summary>
    private static void BlurEcho(float[] answer, int length)
    {
        var line = new float[length];
        for (int i = 0; i < answer.Length; i++)
        {
            float heard = line[i % length];
            float fed = answer[i] + heard * Blur;
            line[i % length] = fed;
            answer[i] = heard - fed * Blur;
        }
    }
}
