using System.Numerics;
using Engine.Particles;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>
/// The ways in which materials break. Each takes the sketch, the material, and a force that is 1 for a whole cell.
/// </summary>
internal static class Fractures
{
    /// <summary>A flash, dust and crumbs.</summary>
    public static void Crumble(FxSketch fx, Material material, float force)
    {
        float scale = MathF.Sqrt(force);
        fx.Puffs(material.Dust, Times(4, force), size: 0.6f * scale, speed: 1.2f * scale);
        fx.Flash(material.Dust, size: 1.3f * scale, seconds: 0.2f);
        fx.Bits(material.Bits, Times(material.Count, force), speed: 3 * scale, color: material.Color);
        if (material.Shine)
            fx.Sparkles(material.Dust, Times(4, force), speed: 1.6f * scale);
    }

    /// <summary>Boards are thrown up and tumble down, with splinters between them.</summary>
    public static void Splinter(FxSketch fx, Material material, float force)
    {
        fx.Throw(
            "Boards",
            Debris(3, force, size: 0.62f, speed: 4.2f) with { Direction = (35, 145), Gravity = new(0, -16), Spin = (-420, 420) },
            "plank");
        fx.Bits(material.Bits, Times(material.Count, force), size: 0.3f, speed: 3.6f);
    }

    /// <summary>A cold ring; needles shoot straight out and stop, and snow sinks after them.</summary>
    public static void Frost(FxSketch fx, Material material, float force)
    {
        fx.Ring(material.Dust, size: 1.7f * MathF.Sqrt(force), seconds: 0.3f);
        fx.Throw(
            "Needles",
            Debris(9, force, size: 0.5f, speed: 6) with { Life = (0.3f, 0.42f), Drag = 6, Angle = 0, PointsAlongFlight = true },
            "icicle");
        fx.Throw(
            "Snow",
            Debris(6, force, size: 0.26f, speed: 2) with { Drag = 4, Gravity = new(0, -2), Spin = (-90, 90) },
            "snowflake",
            material.Bits);
    }

    /// <summary>Slivers drop where they stood, and glint as they fall.</summary>
    public static void Shatter(FxSketch fx, Material material, float force)
    {
        fx.Throw(
            "Slivers",
            Debris(10, force, size: 0.42f, speed: 1) with
            {
                AreaSize = new Vector2(0.8f * MathF.Sqrt(force)),
                Gravity = new(0, -11),
                Angle = (-30, 30),
                Spin = (-120, 120),
            },
            "sliver");
        fx.Sparkles(material.Dust, Times(5, force), size: 0.4f, speed: 0.8f, after: 0.08f);
    }

    /// <summary>Lifts leaves and blows them off to one side instead of dropping them.</summary>
    public static void Flutter(FxSketch fx, Material material, float force)
    {
        fx.Gusts(count: Times(2, force), size: 0.55f);
        fx.Throw(
            "Leaves",
            Debris(material.Count, force, size: 0.4f, speed: 2.8f) with { Drag = 4, Gravity = new(5, 3), Spin = (-260, 260) },
            material.Bits);
    }

    /// <summary>A hot glow and a spray of sparks; a few heavy nuts drop.</summary>
    public static void Spark(FxSketch fx, Material material, float force)
    {
        fx.Glow("ffb84a", size: 1.1f * MathF.Sqrt(force), seconds: 0.16f);
        fx.Throw(
            "Sparks",
            Debris(12, force, size: 0.5f, speed: 5.5f) with
            {
                Life = (0.2f, 0.4f),
                Gravity = new(0, -9),
                Angle = 0,
                PointsAlongFlight = true,
            },
            "streak");
        fx.Throw(
            "Nuts",
            Debris(3, force, size: 0.28f, speed: 3) with { Direction = (50, 130), Gravity = new(0, -20), Spin = (-700, 700) },
            material.Bits);
    }

    private static ParticleRecipe Debris(int count, float force, float size, float speed) => new()
    {
        Burst = Times(count, force),
        Life = (0.55f, 0.75f),
        Size = (size * 0.7f, size * 1.2f),
        Speed = (speed * 0.6f * MathF.Sqrt(force), speed * 1.2f * MathF.Sqrt(force)),
        Area = ParticleArea.Circle,
        AreaSize = new Vector2(0.35f * MathF.Sqrt(force)),
    };

    private static int Times(int count, float force) => (int)MathF.Ceiling(count * force);
}
