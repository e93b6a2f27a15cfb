using Engine.Particles;

namespace Tilewind.Match3.Render.Effects.Simple;

public static class ParticlePainting
{
    /// <summary>Gives everything that they throw one colour; a clear one means that nobody has chosen, and shows them white.</summary>
    public static void Paint(this IEnumerable<ParticleEffect> particles, Tint color)
    {
        foreach (ParticleEffect effect in particles)
            effect.Color = color.A > 0 ? color : Tint.White;
    }
}
