namespace Tilewind.Match3.Model.Settings;

/// <summary>How the board appears when a level starts; delays are in seconds.</summary>
public sealed class BoardRevealSettings
{
    public float TilesFallingAcceleration { get; init; } = -3750;

    /// <summary>The rotation speed during the reveal, in degrees per second.</summary>
    public float RotationSpeed { get; init; } = -625;

    public float RowsRevealDelay { get; init; } = 0.075f;

    public float ShockwaveMaxDelay { get; init; } = 0.1125f;

    public float ButlerGlobeAppearingDelay { get; init; } = 0.15f;

    public float EquippedBoostersAppearingDelay { get; init; } = 0.1f;

    public BoostersRevealSettings ButlerGlobeBoosters { get; init; } = new();

    public BoostersRevealSettings EquippedBoosters { get; init; } = new();

    public BoostersRevealSettings GetBoostersRevealSettings(bool isFromButlerGlobe) =>
        isFromButlerGlobe ? ButlerGlobeBoosters : EquippedBoosters;
}
