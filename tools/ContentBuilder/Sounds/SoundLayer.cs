namespace Tilewind.ContentBuilder.Sounds;

/// <summary>One tone or one burst of noise. Times are in seconds, frequencies in hertz.</summary>
public sealed record SoundLayer
{
    public required Timbre Timbre { get; init; }

    /// <summary>Such as "C5" or "F#4"; noise needs none.</summary>
    public string Note { get; init; } = "A4";

    /// <summary>Semitones that the pitch moves from the start of the layer to its end.</summary>
    public float Slide { get; init; }

    public float At { get; init; }

    public float Attack { get; init; } = 0.004f;

    public float Hold { get; init; }

    /// <summary>The seconds from full volume to silence.</summary>
    public float Decay { get; init; } = 0.3f;

    public float Volume { get; init; } = 1;

    /// <summary>Lets only lower frequencies pass; a second number is where the limit moves to.</summary>
    public float[] LowPass { get; init; } = [];

    /// <summary>Lets only higher frequencies pass; a second number is where the limit moves to.</summary>
    public float[] HighPass { get; init; } = [];

    public float Seconds => Attack + Hold + Decay;
}
