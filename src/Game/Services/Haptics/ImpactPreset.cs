namespace Tilewind.Services.Haptics;

/// <summary>The strength of a haptic pulse.</summary>
public enum ImpactPreset
{
    None = 0,
    LightImpact = 4,
    MediumImpact = 5,
    HeavyImpact = 6,
}
