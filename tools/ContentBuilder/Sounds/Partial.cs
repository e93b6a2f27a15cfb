namespace Tilewind.ContentBuilder.Sounds;

/// <summary>One of the tones that make up a timbre.</summary>
/// <param name="Ratio">Its frequency in relation to the note.</param>
/// <param name="Level">Its share of the volume.</param>
/// <param name="Fading">How much faster than the note it dies away.</param>
public readonly record struct Partial(float Ratio, float Level, float Fading)
{
    public static IReadOnlyList<Partial> Of(Timbre timbre) => timbre switch
    {
        Timbre.Sine => [new(1, 1, 0)],
        Timbre.Marimba => [new(1, 1, 0), new(3.93f, 0.28f, 5), new(9.2f, 0.08f, 14)],
        Timbre.Bell => [new(1, 1, 0), new(2, 0.5f, 1), new(3.01f, 0.3f, 2), new(4.17f, 0.2f, 4), new(5.43f, 0.12f, 7)],
        Timbre.Pluck => [new(1, 1, 0), new(2, 0.5f, 2), new(3, 0.33f, 4), new(4, 0.2f, 6), new(5, 0.13f, 8), new(6, 0.08f, 10)],
        Timbre.Horn => [new(1, 1, 0), new(2, 0.7f, 0.3f), new(3, 0.5f, 0.6f), new(4, 0.28f, 1), new(5, 0.15f, 1.5f)],
        Timbre.Flute => [new(1, 1, 0), new(2, 0.22f, 0), new(3, 0.08f, 0)],

        // Two reeds a little out of tune, as in an accordion.
        Timbre.Reed =>
            [new(1, 1, 0), new(1.005f, 0.5f, 0), new(2, 0.4f, 0), new(3, 0.4f, 0), new(3.015f, 0.2f, 0), new(5, 0.15f, 0)],
        _ => throw new ArgumentOutOfRangeException(nameof(timbre), timbre, "This timbre has no pitch"),
    };
}
