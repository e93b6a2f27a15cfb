using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Plays one tune into a file that loops: what still rings at its end is heard at its start.</summary>
public sealed class TuneStep(string file) : BuildStep
{
    public const string Folder = "music";

    /// <summary>Music is long and soft, so it is stored at half the rate of the effects.</summary>
    private const int SampleRate = Synthesizer.SampleRate / 2;

    private readonly string _name = Path.GetFileNameWithoutExtension(file);

    public override string Name => "tune-" + _name;

    public override IReadOnlyCollection<string> Inputs => [file];

    public override void Run(StepOutput output)
    {
        var tune = ContentJson.Read<Tune>(file);
        SoundStep.Check(file, [.. tune.Instruments.Values]);
        float[] samples = HalveRate(AddRoom(Mix(new TuneScore(tune, file)), tune.Room));
        Synthesizer.SetLoudness(samples, tune.Loudness);
        output.Write(ContentFolders.Assets + ContentPaths.Sound($"{Folder}/{_name}"), WaveFile.Write(samples, SampleRate));
    }

    private static float[] Mix(TuneScore score)
    {
        var samples = new float[2 * (int)(score.Seconds * SampleRate)];
        foreach (var equalNotes in score.Played.GroupBy(note => (note.Sound, note.Semitones)))
        {
            float[] sound = Synthesizer.RenderLayer(equalNotes.Key.Sound, equalNotes.Key.Semitones, seed: 1);
            foreach (TuneNote note in equalNotes)
            {
                int start = (int)(note.At * Synthesizer.SampleRate);
                float volume = note.Volume;
                for (int i = 0; i < sound.Length; i++)
                    samples[(start + i) % samples.Length] += sound[i] * volume;
            }
        }

        return samples;
    }

    /// <summary>Adds reverb. It is primed with the last second, so that the tune loops seamlessly.</summary>
    private static float[] AddRoom(float[] samples, float share)
    {
        int leadIn = Math.Min(samples.Length, Synthesizer.SampleRate);
        float[] heard = [.. samples[^leadIn..], .. samples];
        RoomEcho.Add(heard, share);
        return heard[leadIn..];
    }

    private static float[] HalveRate(float[] samples)
    {
        var half = new float[samples.Length / 2];
        for (int i = 0; i < half.Length; i++)
            half[i] = (samples[2 * i] + 2 * samples[2 * i + 1] + samples[(2 * i + 2) % samples.Length]) / 4;

        return half;
    }
}
