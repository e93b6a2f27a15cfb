using Engine.Motion;

namespace Tilewind.Match3.Model.Settings;

/// <summary>How the tiles drop off the board when the level is lost; times are in seconds, turns in degrees.</summary>
public record struct GridFallAnimSettings()
{
    public float StartDelay { get; set; }

    public float MinX { get; set; }

    public float MaxX { get; set; }

    public float EndY { get; set; }

    public float Duration { get; set; }

    public Ease EaseX { get; set; }

    public Ease EaseY { get; set; }

    public float OvershootX { get; set; }

    public float OvershootYMin { get; set; }

    public float OvershootYMax { get; set; }

    public float RotationMin { get; set; }

    public float RotationMax { get; set; }

    public string StartSoundFxUid { get; set; } = "";
}
