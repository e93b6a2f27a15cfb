namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    public BoardRevealSettings BoardRevealSettings { get; init; } = new();

    public TileFallingSettings TileFallingSettings { get; init; } = new();

    /// <summary>How the whole board falls when the level is lost.</summary>
    public GridFallAnimSettings GridFallAnim { get; init; } = new();

    /// <summary>Swaps a second.</summary>
    public float SwapSpeed { get; init; }

    /// <summary>How high swapped tiles bounce.</summary>
    public float SwapScale { get; init; }

    public float GlowInOutDuration { get; init; } = 0.5f;

    public float GlowMaxValue { get; init; } = 1.2f;

    public float GlowMinValue { get; init; } = 1;

    public string GlowParam { get; init; } = "_Glow";

    public Tint BoardDimColor { get; init; } = Tint.White;

    public float DimTime { get; init; } = 0.5f;

    public float SpawnAnticipationDelay { get; init; } = 0.4f;

    /// <summary>How much longer every further cell waits.</summary>
    public float SpawnAnticipationWaitTime { get; init; } = 0.025f;

    public int SpawnFxReleaseTime { get; init; } = 8;
}
