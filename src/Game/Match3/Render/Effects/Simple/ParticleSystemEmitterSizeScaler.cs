using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Spreads particles that were authored for one cell over an area of cells.</summary>
public sealed class ParticleSystemEmitterSizeScaler : QzvComponent
{
    /// <summary>Those that begin in a circle grow with the shorter side.</summary>
    [Authored]
    internal ParticleEffect[] _psSpheres = [];

    [Authored]
    internal ParticleEffect[] _psRectangles = [];

    // As authored, so that sizes never add up.
    private ParticleRecipe[]? _defaultSpheres;
    private ParticleRecipe[]? _defaultRectangles;

    public void SetParticlesEmitterSize(int x, int y)
    {
        _defaultSpheres ??= [.. _psSpheres.Select(static particles => particles.Recipe)];
        _defaultRectangles ??= [.. _psRectangles.Select(static particles => particles.Recipe)];
        int shorter = Math.Min(x, y);
        Spread(_psSpheres, _defaultSpheres, new Vector2(shorter), (2 * shorter) - 1);
        Spread(_psRectangles, _defaultRectangles, new Vector2(x, y), x * y);
    }

    private static void Spread(ParticleEffect[] effects, ParticleRecipe[] authored, Vector2 scale, int times)
    {
        for (int i = 0; i < effects.Length; i++)
        {
            effects[i].Recipe = authored[i] with
            {
                AreaSize = authored[i].AreaSize * scale,
                Burst = authored[i].Burst * times,
            };
        }
    }
}
