using Engine.Particles;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Throws particles in the colour of what it belongs to.</summary>
public sealed class SingleAnimatorEffectWithColoredParticles : SingleAnimatorEffect
{
    [Authored]
    internal List<ParticleEffect> _particleSystems = [];

    public override void ApplyParameters(FxOptionalParameters parameters) => _particleSystems.Paint(parameters.col);
}
