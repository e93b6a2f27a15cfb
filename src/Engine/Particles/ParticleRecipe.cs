using System.Numerics;
using Engine.Drawing;
using Engine.Values;

namespace Engine.Particles;

/// <summary>Describes the particles that an effect emits. Lengths are in the effect's local space.</summary>
public sealed record ParticleRecipe
{
    /// <summary>The sprites from which each particle picks one at random.</summary>
    public IReadOnlyList<Sprite> Pictures { get; init; } = [];

    /// <summary>The colours from which each particle picks one at random.</summary>
    public IReadOnlyList<Tint> Colors { get; init; } = [Tint.White];

    /// <summary>The number of particles that are emitted together when the effect starts.</summary>
    public int Burst { get; init; }

    public float PerSecond { get; init; }

    /// <summary>Seconds until the effect begins to throw.</summary>
    public float Delay { get; init; }

    /// <summary>How long the effect throws particles.</summary>
    public float Seconds { get; init; } = 1;

    public bool Loops { get; init; }

    public Span Life { get; init; } = 0.6f;

    /// <summary>The width; pictures keep their ratio.</summary>
    public Span Size { get; init; } = 20;

    /// <summary>The size over the particle's life, as a share.</summary>
    public Curve SizeOverLife { get; init; } = Curve.Lines((0, 1));

    public Curve AlphaOverLife { get; init; } = Curve.Lines((0, 1), (0.6f, 1), (1, 0));

    /// <summary>The range of start directions in degrees, anticlockwise, with 0 pointing right.</summary>
    public Span Direction { get; init; } = (0, 360);

    public Span Speed { get; init; } = (100, 200);

    public Vector2 Gravity { get; init; }

    /// <summary>The share of speed lost in a second.</summary>
    public float Drag { get; init; }

    public Span Angle { get; init; } = (0, 360);

    /// <summary>Counts the angle from the direction of flight instead of from the right.</summary>
    public bool PointsAlongFlight { get; init; }

    /// <summary>Degrees a second.</summary>
    public Span Spin { get; init; }

    public ParticleArea Area { get; init; }

    public Vector2 AreaSize { get; init; }

    public bool Additive { get; init; }

    /// <summary>Particles stay where they were thrown when the effect moves on.</summary>
    public bool StaysInWorld { get; init; }
}
