namespace Engine.Particles;

/// <summary>The shape of the area in which particles spawn.</summary>
public enum ParticleArea
{
    Point,

    /// <summary>Anywhere in a circle; they fly outwards.</summary>
    Circle,

    /// <summary>Anywhere in a rectangle.</summary>
    Box,

    /// <summary>Anywhere on an outline that the game sets.</summary>
    Outline,
}
