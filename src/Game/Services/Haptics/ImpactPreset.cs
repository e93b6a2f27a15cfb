namespace Tilewind.Services.Haptics;

/// <summary>How hard a device knocks.</summary>
public enum ImpactPreset
{
    None = 0,
    LightImpact = 4,
    MediumImpact = 5,
    HeavyImpact = 6,
}
