using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Starts and stops all particles below it; its object stays as it is.</summary>
public sealed class ParticlesEffect : QzvComponent, IPoolItem
{
    private List<ParticleEffect> _particleSystems = [];

    public void OnInstantiate() => _particleSystems = SceneObject.GetAllInChildren<ParticleEffect>(includeInactive: true);

    public void OnSpawn() => _particleSystems.ForEach(static particles => particles.Play(withChildren: false));

    public void OnRelease() => _particleSystems.ForEach(static particles => particles.Stop(withChildren: false));
}
