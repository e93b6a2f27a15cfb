using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>Spreads the particles of an effect over several cells.</summary>
public sealed class ParticleSystemEmitterSizeScaler : QzvComponent
{
    /// <summary>Effects that begin in a circle.</summary>
    [Authored]
    internal ParticleEffect[] _spheres = [];

    /// <summary>Effects that begin in a rectangle.</summary>
    [Authored]
    internal ParticleEffect[] _rectangles = [];

    // The authored recipes. Every scaling starts from them, not from the result of the last one.
    private ParticleRecipe[]? _defaultSpheres;
    private ParticleRecipe[]? _defaultRectangles;

    /// <summary>Sets the emitter's size in cells.</summary>
    public void SetParticlesEmitterSize(int x, int y)
    {
        _defaultSpheres ??= [.. _spheres.Select(static effect => effect.Recipe)];
        _defaultRectangles ??= [.. _rectangles.Select(static effect => effect.Recipe)];

        int smaller = Math.Min(x, y);
        Scale(_spheres, _defaultSpheres, new Vector2(smaller), (2 * smaller) - 1);
        Scale(_rectangles, _defaultRectangles, new Vector2(x, y), x * y);
    }

    private static void Scale(ParticleEffect[] effects, ParticleRecipe[] recipes, Vector2 size, int count)
    {
        for (int i = 0; i < effects.Length; i++)
        {
            ParticleRecipe recipe = recipes[i];
            effects[i].Recipe = recipe with { AreaSize = recipe.AreaSize * size, Burst = recipe.Burst * count };
        }
    }
}
