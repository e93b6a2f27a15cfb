namespace Tilewind.Match3.Model.Settings;

/// <summary>One kind of shake; times are in seconds.</summary>
public sealed class ShakeSettings
{
    public float Amplitude { get; init; } = 20;

    /// <summary>The number of vibrations in the whole shake.</summary>
    public int Frequency { get; init; } = 20;

    /// <summary>Degrees by which the direction may stray.</summary>
    public float VectorAngleSpread { get; init; } = 90;

    public float Duration { get; init; } = 0.5f;

    public float Delay { get; init; }
}
