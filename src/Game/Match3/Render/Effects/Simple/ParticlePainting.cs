using Engine.Particles;

namespace Tilewind.Match3.Render.Effects.Simple;

public static class ParticlePainting
{
    /// <summary>Gives everything that they throw one colour. A clear one means that nobody has chosen: they stay white.</summary>
    public static void Paint(this IEnumerable<ParticleEffect> particles, Tint color)
    {
        foreach (ParticleEffect effect in particles)
            effect.Color = color.A > 0 ? color : Tint.White;
    }
}
