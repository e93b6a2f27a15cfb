using Engine.Particles;

namespace Tilewind.Core.Extensions;

public static class ParticleSystemExtensions
{
    /// <summary>New particles take one colour, the first of the recipe, with this opacity.</summary>
    public static void SetAlpha(this ParticleEffect particleSystem, float alpha)
    {
        Tint color = particleSystem.Recipe.Colors.Count > 0 ? particleSystem.Recipe.Colors[0] : Tint.White;
        particleSystem.Recipe = particleSystem.Recipe with { Colors = [color.WithAlpha(alpha)] };
    }
}
