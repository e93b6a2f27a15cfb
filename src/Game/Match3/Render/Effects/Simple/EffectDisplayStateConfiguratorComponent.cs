using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Lists the parts of an effect that take a tile's colour.</summary>
public sealed class EffectDisplayStateConfiguratorComponent : QzvComponent
{
    [Authored]
    internal ParticleEffect[] _particles = [];

    [Authored]
    internal Drawable[] _sprites = [];

    public void SetParticlesColor(Tint color) => _particles.Paint(color);

    public void SetSpritesColor(Tint color)
    {
        foreach (Drawable sprite in _sprites)
            sprite.Color = color;
    }
}
