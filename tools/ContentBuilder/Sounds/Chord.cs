namespace Tilewind.ContentBuilder.Sounds;

/// <summary>A chord, read from a name such as "C", "F#m" or "G7".</summary>
/// <param name="Root">Semitones above C.</param>
/// <param name="Intervals">Semitones above the root, upwards.</param>
public sealed record Chord(int Root, int[] Intervals)
{
    private const int Octave = 12;

    private static readonly Dictionary<string, int[]> s_kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
    };

    /// <summary>Null if there is no such chord.</summary>
    public static Chord? Read(string name)
    {
        int rootLength = name.Length > 1 && name[1] == '#' ? 2 : 1;
        return Notes.Number(name[..rootLength] + "0") is { } root && s_kinds.TryGetValue(name[rootLength..], out int[]? intervals)
            ? new Chord(root, intervals)
            : null;
    }

    /// <summary>The number of a note of the chord, counted from 1 at the first root that is not below a given note.</summary>
    public int NoteAt(int position, int lowestNote)
    {
        int root = lowestNote + (Root - lowestNote % Octave + Octave) % Octave;
        (int octaves, int index) = Math.DivRem(position - 1, Intervals.Length);
        return root + octaves * Octave + Intervals[index];
    }
}
