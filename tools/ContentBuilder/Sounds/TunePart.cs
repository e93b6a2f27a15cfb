namespace Tilewind.ContentBuilder.Sounds;

/// <summary>Some bars of a <see cref="Tune"/>.</summary>
public sealed record TunePart
{
    /// <summary>One for each bar, such as "C Am F G7".</summary>
    public required string Chords { get; init; }

    /// <summary>The instrument of the melody.</summary>
    public required string Lead { get; init; }

    /// <summary>One line of notes for each bar, such as "E5 - G5 . C6 - - -".</summary>
    public required List<string> Melody { get; init; }

    /// <summary>The backing line of each further instrument, by its name. It repeats in every bar.</summary>
    /// <remarks>
    /// A step is "x" for the instrument's own note, as for a drum, or digits for notes of the chord: 1 is its root in the
    /// octave above the instrument's note, 2 and 3 its next notes, and so on upwards. "123" strikes three together.
    /// </remarks>
    public Dictionary<string, string> Backing { get; init; } = [];
}
