using System.Numerics;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>Spreads an effect that was made for one cell over several.</summary>
public sealed class ParticleSystemEmitterSizeScaler : QzvComponent
{
    /// <summary>Single particles that cover everything.</summary>
    [Authored]
    internal ParticleEffect[] _flashes = [];

    /// <summary>Particles that every cell has its share of.</summary>
    [Authored]
    internal ParticleEffect[] _debris = [];

    // The authored recipes. Every scaling starts from them, not from the result of the last one.
    private ParticleRecipe[]? _defaultFlashes;
    private ParticleRecipe[]? _defaultDebris;

    /// <summary>Sets the effect's size in cells.</summary>
    public void SetParticlesEmitterSize(int x, int y)
    {
        _defaultFlashes ??= [.. _flashes.Select(static effect => effect.Recipe)];
        _defaultDebris ??= [.. _debris.Select(static effect => effect.Recipe)];

        int larger = Math.Max(x, y);
        for (int i = 0; i < _flashes.Length; i++)
        {
            ParticleRecipe recipe = _defaultFlashes[i];
            _flashes[i].Recipe = recipe with { Size = new Span(recipe.Size.From * larger, recipe.Size.To * larger) };
        }

        for (int i = 0; i < _debris.Length; i++)
        {
            ParticleRecipe recipe = _defaultDebris[i];
            _debris[i].Recipe = recipe with
            {
                AreaSize = recipe.AreaSize * new Vector2(x, y),
                Speed = new Span(recipe.Speed.From * larger, recipe.Speed.To * larger),
                Burst = recipe.Burst * x * y,
            };
        }
    }
}
