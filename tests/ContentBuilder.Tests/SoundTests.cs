/*
 * Checks sounds and music at the level of their samples, and the refusal of faulty recipes and
 * tunes. Some tests open the game's own content, others build a small sample with Build and then
 * Open it. SoundsOf reads the audio contexts through DataAssets, so those tests first create a
 * stage and set the shared BuiltInContent.Folder. The sample checks skip the file header and read
 * the rest as 16-bit numbers.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using Engine.Content;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Audio;
using Tilewind.Content;
using Tilewind.ContentBuilder.Sounds;

namespace Tilewind.ContentBuilder.Tests;

public class SoundTests
{
    /// <summary>
    /// Bytes before the first sample in a plain WAV file; a longer header would make the tests read
    /// header data as sound.
    /// </summary>
    private const int HeaderSize = 44;

    [Fact]
    public void No_sound_of_the_game_clicks_clips_or_is_silent()
    {
        using var content = ContentFolder.Open();
        var paths = content.Bundles
            .SelectMany(bundle => bundle.Paths.Select(path => (Bundle: bundle, Path: path)))
            .Where(entry => entry.Path.StartsWith(ContentPaths.Sounds) && !entry.Path.StartsWith(ContentPaths.Sounds + "music/"))
            .ToList();

        // Without this, a wrong path filter would let the check below pass on an empty list.
        Assert.NotEmpty(paths);
        Assert.All(paths, entry =>
        {
            var samples = MemoryMarshal.Cast<byte, short>(entry.Bundle.Read(entry.Path).AsSpan(HeaderSize)).ToArray();
            // The loudest sample must be audible yet stay below the 16-bit limit of 32767. The
            // cast to int is needed because Math.Abs throws for the short -32768.
            Assert.InRange(samples.Max(sample => Math.Abs((int)sample)), 1500, 31000);
            // A wave that starts or stops far from zero is heard as a click; the end is held to a
            // tighter limit than the start.
            Assert.InRange(samples[0], -100, 100);
            Assert.InRange(samples[^1], -10, 10);
        });
    }

    [Fact]
    public void Sounds_music_and_voices_come_in_contexts_of_their_own()
    {
        const string recipe = """{ "layers": [ { "timbre": "sine", "note": "A4", "decay": 0.5 } ] }""";
        using var stage = new TestStage();
        using var sample = new ContentSample();
        sample.Write("bundles.json", """[ { "name": "main", "content": [ "sounds/" ] } ]""");
        sample.Write("sounds/Tap.json", recipe);
        sample.Write("sounds/music/Main.json", TuneOf("C", "E5 - G5 ."));
        sample.Write("sounds/voices/board/Hooray.json", recipe);
        sample.Build();

        using var content = sample.Open();
        // Has to be set before SoundsOf is called, as the contexts find their clips in this
        // folder.
        BuiltInContent.Folder = content;

        Assert.Equal(["Tap"], SoundsOf("GenericSoundsContextSettings"));
        Assert.Equal(["Main"], SoundsOf("GenericMusicContextSettings"));
        // The only voice lies under voices/board/, so it belongs to the Match3 context and the
        // generic one stays empty.
        Assert.Empty(SoundsOf("GenericVoiceoverContextSettings"));
        Assert.Equal(["Hooray"], SoundsOf("Audio/Match3VoiceoverContextSettings"));
    }

    [Fact]
    public void Every_tune_is_long_and_soft_and_loops_without_a_click()
    {
        using var stage = new TestStage();
        using var content = ContentFolder.Open();
        BuiltInContent.Folder = content;

        // The order counts too: capitals come before small letters, as in an ordinal sort.
        Assert.Equal(["Level", "Main", "airport", "aurora", "oasis", "paris"], SoundsOf("GenericMusicContextSettings"));
        Assert.All(SoundsOf("GenericMusicContextSettings"), name =>
        {
            var tune = content.FindSound("music/" + name)!;
            using var file = new MemoryStream();
            tune.Open().CopyTo(file);
            // Dividing by 32768 brings the samples into the range from -1 to just below 1, which
            // the decibel formula below relies on.
            float[] samples =
                [.. MemoryMarshal.Cast<byte, short>(file.ToArray().AsSpan(HeaderSize)).ToArray().Select(x => x / 32768f)];
            // Pairs each of the last samples with its successor; the second list is one shorter,
            // so Zip stops after 199 pairs. The result is the steepest step that the wave takes by
            // itself just before the loop point.
            float largestStepBeforeSeam = samples[^200..].Zip(samples[^199..], (one, next) => Math.Abs(next - one)).Max();

            Assert.InRange(tune.Seconds, 60, 120);
            // In decibels relative to full scale: -27 to -22 means a loudest moment between about
            // 0.045 and 0.079.
            Assert.InRange(20 * MathF.Log10(Synthesizer.LoudestMoment(samples)), -27, -22);
            // The jump from the last sample back to the first may be at most twice the natural
            // step. The extra 0.002 leaves room for tunes that end almost silent, where that step
            // is close to zero.
            Assert.InRange(Math.Abs(samples[0] - samples[^1]), 0, 2 * largestStepBeforeSeam + 0.002f);
        });
    }

    /// <summary>
    /// A bar has four steps, as TuneOf sets stepsPerBar to 4, and a melody line is one bar. So "E5
    /// - G5" is a step short, and two chords do not fit the single bar.
    /// </summary>
    [Theory]
    [InlineData("H7", "E5 - G5 .", "There is no chord H7")]
    [InlineData("C", "E5 - X5 .", "There is no note X5")]
    [InlineData("C", "E5 - G5", "has 3 steps instead of 4")]
    [InlineData("C G", "E5 - G5 .", "2 chords for 1 bars")]
    public void A_wrong_tune_is_refused(string chords, string melody, string message)
    {
        using var sample = new ContentSample();
        sample.Write("sounds/music/Main.json", TuneOf(chords, melody));

        Assert.Contains(message, Assert.Single(sample.Mistakes()));
    }

    /// <summary>
    /// The numbers in "sounds" shift the pitch in semitones: 0 leaves A4 at 440 Hz, and 12 doubles
    /// it to 880 Hz.
    /// </summary>
    [Fact]
    public void A_recipe_gives_a_family_of_sounds_that_differ_in_pitch()
    {
        using var sample = new ContentSample();
        sample.Write("bundles.json", """[ { "name": "main", "content": [ "sounds/" ] } ]""");
        sample.Write("sounds/bell.json", """
            { "sounds": { "Low": 0, "High": 12 }, "layers": [ { "timbre": "sine", "note": "A4", "decay": 0.5 } ] }
            """);
        sample.Build();

        using var content = sample.Open();
        // The recipe says Low, so finding it as low shows that the case of a name does not matter.
        var low = content.FindSound("low");
        Assert.InRange(low!.Seconds, 0.3f, 0.51f);
        // Frequency can only return multiples of 10, so the limits allow one crossing more or less
        // than the expected 44.
        Assert.InRange(Frequency(content, "Low"), 430, 450);
        Assert.InRange(Frequency(content, "High"), 870, 890);
    }

    /// <summary>
    /// Layers are counted from 1 in the message, and an unknown timbre is reported with the file
    /// and line of the recipe.
    /// </summary>
    [Theory]
    [InlineData("""{ "layers": [ { "timbre": "sine", "note": "H4" } ] }""", "Layer 1: there is no note H4")]
    [InlineData("""{ "layers": [ { "timbre": "kazoo" } ] }""", "bell.json(1): error CONTENT: ")]
    public void A_wrong_recipe_is_refused(string recipe, string message)
    {
        using var sample = new ContentSample();
        sample.Write("sounds/bell.json", recipe);

        Assert.Contains(message, Assert.Single(sample.Mistakes()));
    }

    /// <summary>Counts how often the wave rises through zero in its first tenth of a second.</summary>
    private static string TuneOf(string chords, string melody) => $$"""
        {
          "beatsPerMinute": 120, "stepsPerBar": 4, "form": "A", "instruments": { "harp": { "timbre": "pluck" } },
          "parts": { "A": { "chords": "{{chords}}", "lead": "harp", "melody": [ "{{melody}}" ] } }
        }
        """;

    /// <summary>
    /// A context can list clips that have no sound behind them; those with a null clip or a length
    /// of zero are left out.
    /// </summary>
    private static IEnumerable<string> SoundsOf(string context) =>
        DataAssets.Get<AudioContextSettings>(context)!.Clips.Where(clip => clip.Clip is { Seconds: > 0 }).Select(clip => clip.Id);

    /// <summary>
    /// Estimates the pitch in hertz by counting upward zero crossings in the first 4410 samples,
    /// which last a tenth of a second. For 440 Hz that is about 44 crossings, times 10. A shorter
    /// sound makes ReadExactly throw.
    /// </summary>
    private static int Frequency(ContentFolder content, string name)
    {
        using var stream = content.FindSound(name)!.Open();
        var bytes = new byte[HeaderSize + 4410 * 2];
        stream.ReadExactly(bytes);
        // The sample rate stands at byte 24 of the header. At another rate, 4410 samples would not
        // last a tenth of a second and the factor 10 would be wrong.
        Assert.Equal(44100, BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(24)));

        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(HeaderSize));
        int count = 0;
        // Starts at 1 because it looks back one sample. A sample of exactly zero counts as risen,
        // so a crossing that touches zero is counted once.
        for (int i = 1; i < samples.Length; i++)
            count += samples[i - 1] < 0 && samples[i] >= 0 ? 1 : 0;
        return count * 10;
    }
}
