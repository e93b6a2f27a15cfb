namespace Engine.Clips;

/// <summary>What a clip can move of a part. Places are in units of the rig, turns in degrees.</summary>
public enum PartValue
{
    X,
    Y,
    ScaleX,
    ScaleY,
    Angle,
    Alpha,
    Glow,
    Shown,
}
