namespace Tilewind.ContentBuilder.Sounds;

/// <summary>A short sound, or a family of sounds that differ in pitch, written down as layers.</summary>
public sealed record SoundRecipe
{
    public required List<SoundLayer> Layers { get; init; }

    /// <summary>The sounds made of these layers, each with its shift in semitones. None: one, named like the file.</summary>
    public Dictionary<string, float> Sounds { get; init; } = [];

    /// <summary>How loud the loudest moment is, in decibels below full scale.</summary>
    public float Loudness { get; init; } = -17;

    /// <summary>The amount of reverb, from 0 (dry) to 1.</summary>
    public float Room { get; init; }
}
