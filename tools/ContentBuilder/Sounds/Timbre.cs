namespace Tilewind.ContentBuilder.Sounds;

/// <summary>The character of a layer.</summary>
public enum Timbre
{
    Sine,
    Marimba,
    Bell,
    Pluck,
    Horn,
    Flute,
    Reed,
    Noise,
}
