using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>Lets clips switch an effect by its name.</summary>
public sealed class UiParticleEmitterActivator : QzvComponent
{
    [Authored]
    internal ParticleEffect? _uiParticleEmitter;

    public void PlayParticle() => _uiParticleEmitter?.Play();

    public void StopParticle() => _uiParticleEmitter?.Stop();
}
