/*
 * Offers play and stop of one emitter as methods without parameters, which clips can call; child
 * particles are left alone.
 */
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Lets clips start and stop particles.</summary>
public sealed class UiParticleEmitterActivator : QzvComponent
{
    [Authored]
    internal ParticleEffect uiParticleEmitter = null!;

    public void PlayParticle() => uiParticleEmitter.Play(withChildren: false);

    public void StopParticle() => uiParticleEmitter.Stop(withChildren: false);
}
