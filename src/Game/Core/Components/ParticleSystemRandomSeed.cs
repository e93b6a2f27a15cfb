/*
 * Draws one random seed at each enable and gives it to every living effect in the list, so they
 * match each other but vary between enables.
 */
using Engine.Particles;

namespace Tilewind.Core.Components;

/// <summary>Lets a group of effects look alike, but other than the last time.</summary>
public sealed class ParticleSystemRandomSeed : QzvComponent
{
    [Authored]
    internal ParticleEffect?[] _particleSystems = [];

    protected override void OnEnabled()
    {
        base.OnEnabled();
        int seed = ShowRandom.Between(0, int.MaxValue);
        foreach (ParticleEffect? particles in _particleSystems)
        {
            // Skips empty slots and destroyed effects.
            if (particles.IsAlive())
                SetSeed(particles, seed);
        }
    }

    private static void SetSeed(ParticleEffect particles, int seed)
    {
        // A playing effect is stopped and cleared before it is seeded, then started again; an idle
        // one stays idle.
        bool wasPlaying = particles.IsPlaying;
        if (wasPlaying)
            particles.Stop(clear: true);

        particles.SetSeed(seed);
        if (wasPlaying)
            particles.Play();
    }
}
