/*
 * Extends the shared behaviour of formable pieces to a bomb's own particles. Layer and alpha go to
 * the sprites through the base class first, then to each particle system, so both change together.
 */
using Engine.Particles;
using Tilewind.Core.Extensions;

namespace Tilewind.Match3.Render.Renderers.Specials;

public sealed class BombRenderer : FormableTileRenderer
{
    [Authored]
    internal ParticleEffect[] _particleSystems = [];

    public override OrderLayer SortingLayer
    {
        set
        {
            base.SortingLayer = value;
            foreach (ParticleEffect particles in _particleSystems)
                particles.Layer = value;
        }
    }

    public override void SetAlpha(float alpha)
    {
        base.SetAlpha(alpha);
        foreach (ParticleEffect particles in _particleSystems)
            particles.SetAlpha(alpha);
    }

    /// <summary>
    /// The base method does nothing; here the animator gets the combo trigger, if there is an
    /// animator.
    /// </summary>
    public override void PlayPreactivate() => _animator?.SetTrigger(ComboTrigger);
}
