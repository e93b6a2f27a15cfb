namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Names of notes and the steps between them.</summary>
public static class Notes
{
    private const float ConcertPitch = 440;
    private const int ConcertPitchSteps = 9 + 4 * 12;
    private const string Letters = "C D EF G A B";

    /// <summary>The frequency of a note such as "C5" or "F#4", or null when there is no such note.</summary>
    public static float? Frequency(string note) =>
        Number(note) is { } steps ? ConcertPitch * Ratio(steps - ConcertPitchSteps) : null;

    /// <summary>How many semitones a note lies above C0, or null when there is no such note.</summary>
    public static int? Number(string note)
    {
        int step = note.Length < 2 ? -1 : Letters.IndexOf(note[0]);
        bool isSharp = note.Length == 3 && note[1] == '#';
        if (step < 0 || note[0] == ' ' || !char.IsAsciiDigit(note[^1]) || note.Length != (isSharp ? 3 : 2))
            return null;

        return step + (isSharp ? 1 : 0) + 12 * (note[^1] - '0');
    }

    public static float Ratio(float semitones) => MathF.Pow(2, semitones / 12);
}
