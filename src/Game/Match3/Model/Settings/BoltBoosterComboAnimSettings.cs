namespace Tilewind.Match3.Model.Settings;

/// <summary>The lightning of a colour bomb that was combined.</summary>
public sealed class BoltBoosterComboAnimSettings
{
    public float LightningsWidth { get; init; } = 0.5f;

    /// <summary>Seconds for one target; every further one takes the delay between lightnings more.</summary>
    public float MinDuration { get; init; } = 0.9f;
}
