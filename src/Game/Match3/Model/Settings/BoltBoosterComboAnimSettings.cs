namespace Tilewind.Match3.Model.Settings;

/// <summary>The lightning of a colour bomb; plain tiles and boosters have settings of their own.</summary>
public sealed class BoltBoosterComboAnimSettings
{
    public float LightningsWidth { get; init; } = 0.5f;

    /// <summary>Seconds for one colour. Every further colour of a boosted bomb adds a delay.</summary>
    public float MinDuration { get; init; } = 0.9f;
}
