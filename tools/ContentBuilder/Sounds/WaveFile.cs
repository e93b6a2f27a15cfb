/*
 * Builds the whole file in memory, with the header first and then the samples, and returns its
 * bytes.
 */
using System.Text;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Writes samples as a WAV file of one channel and 16 bits.</summary>
public static class WaveFile
{
    private const int BytesPerSample = 2;
    /// <summary>
    /// The size field leaves out itself and the "RIFF" before it: 4 bytes for "WAVE", 8 + 16 for
    /// the format chunk and 8 for the head of the data chunk.
    /// </summary>
    private const int HeaderSize = 36;
    private const int FormatSize = 16;
    private const short PlainSamples = 1;

    public static byte[] Write(ReadOnlySpan<float> samples, int sampleRate = Synthesizer.SampleRate)
    {
        int length = samples.Length * BytesPerSample;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize + length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatSize);
        writer.Write(PlainSamples);
        writer.Write((short)1);
        writer.Write(sampleRate);
        writer.Write(sampleRate * BytesPerSample);
        writer.Write((short)BytesPerSample);
        writer.Write((short)(BytesPerSample * 8));
        writer.Write("data"u8);
        writer.Write(length);
        // Louder samples are clipped, as they would otherwise overflow a short; 1 becomes 32767
        // and -1 becomes -32767.
        foreach (float sample in samples)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
        return stream.ToArray();
    }
}
