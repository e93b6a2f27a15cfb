using Engine.Particles;

namespace Tilewind.Match3.Render.Effects.Simple;

public static class ParticlePainting
{
    /// <summary>
    /// Sets the colour of all particles. A transparent colour means that none was chosen, and leaves them white.
    /// </summary>
    public static void Paint(this IEnumerable<ParticleEffect> particles, Tint color)
    {
        foreach (ParticleEffect effect in particles)
            effect.Color = color.A > 0 ? color : Tint.White;
    }
}
