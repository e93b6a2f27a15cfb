namespace Tilewind.ContentBuilder.Sounds;

/// <summary>A piece of music that loops, written as notes.</summary>
/// <remarks>
/// Time runs in steps, and every bar has the same number of them. A line of steps is written with spaces between them:
/// "-" holds what sounds, and "." is a rest.
/// </remarks>
public sealed record Tune
{
    public required float BeatsPerMinute { get; init; }

    public int StepsPerBeat { get; init; } = 2;

    public int StepsPerBar { get; init; } = 8;

    /// <summary>How late every second step comes, as a share of a step.</summary>
    public float Swing { get; init; }

    /// <summary>How loud the loudest moment is, in decibels below full scale. Effects lie around -17.</summary>
    public float Loudness { get; init; } = -23;

    /// <summary>The amount of reverb, from 0 (dry) to 1.</summary>
    public float Room { get; init; } = 0.5f;

    /// <summary>The sounds to play with, by name. The length of a note sets their hold, and its pitch their note.</summary>
    public required Dictionary<string, SoundLayer> Instruments { get; init; }

    public required Dictionary<string, TunePart> Parts { get; init; }

    /// <summary>The parts in the order of playing. "A:bell" gives the melody of A to another instrument.</summary>
    public required string Form { get; init; }
}
