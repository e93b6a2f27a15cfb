namespace Engine.Clips;

/// <summary>The properties of a part that a clip can animate. Positions are in rig units, rotations in degrees.</summary>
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
