/*
 * Gives all listed particle systems the same seed, a random one at the start. Refresh can draw a
 * new seed or, with false, apply the present one again and so repeat a show.
 */
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Lets several particle systems play alike, from one seed.</summary>
public sealed class ParticleSystemSeed : QzvComponent
{
    [Authored]
    internal ParticleEffect[] _particleSystems = [];

    [Authored]
    internal int _seed;

    public void Refresh(bool randomSeed)
    {
        if (randomSeed)
            _seed = ShowRandom.Between(0, int.MaxValue);

        foreach (ParticleEffect particles in _particleSystems)
        {
            bool wasPlaying = particles.IsPlaying;
            if (wasPlaying)
                particles.Stop(withChildren: false, clear: true);

            // Set between stop and play, so running systems restart together; idle ones stay idle.
            particles.SetSeed(_seed);
            if (wasPlaying)
                particles.Play(withChildren: false);
        }
    }

    protected override void OnStarted() => Refresh(randomSeed: true);
}
