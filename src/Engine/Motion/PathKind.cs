namespace Engine.Motion;

public enum PathKind
{
    Straight,

    /// <summary>A curve through all points.</summary>
    Smooth,
}
