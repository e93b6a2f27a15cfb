using System.Numerics;
using Engine.Particles;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Fits particle effects to the size of the object they decorate.</summary>
internal static class FxSizing
{
    /// <summary>The radius of the area in which particles begin, as a share of the object's extent.</summary>
    public const float HeightMultiplier = 0.4f;

    private const float LowerLimit = 100;
    private const float MiddleLimit = 200;
    private const float UpperLimit = 300;
    private const float LowerMultiplier = 0.5f;
    private const float MiddleMultiplier = 0.7f;
    private const float UpperMultiplier = 1;
    private const float DefaultMultiplier = 1.1f;

    /// <summary>Returns the factor for the size of particles that begin within this radius.</summary>
    public static float SizeMultiplier(float radius) => radius switch
    {
        <= LowerLimit => LowerMultiplier,
        < MiddleLimit => MiddleMultiplier,
        < UpperLimit => UpperMultiplier,
        _ => DefaultMultiplier,
    };

    public static void SetStartSize(this ParticleEffect effect, float min, float max, float multiplier) =>
        effect.Recipe = effect.Recipe with { Size = (min * multiplier, max * multiplier) };

    public static void SetAreaSize(this ParticleEffect effect, Vector2 size) =>
        effect.Recipe = effect.Recipe with { AreaSize = size };
}
