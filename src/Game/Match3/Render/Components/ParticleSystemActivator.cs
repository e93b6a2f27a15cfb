using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>Plays particles whenever its object is shown.</summary>
public sealed class ParticleSystemActivator : QzvComponent
{
    [Authored]
    internal ParticleEffect _particleSystem = null!;

    [Authored]
    internal bool _includeChildren;

    /// <summary>Seconds after which they stop; never, unless it is above 0.</summary>
    [Authored]
    internal float _duration = -1;

    public void StopParticleSystem()
    {
        if (_particleSystem.IsAlive())
            _particleSystem.Stop(_includeChildren);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // Stop the timer of the last activation, which would end this one too early.
        this.StopTweens();
        _particleSystem.SceneObject.SetActive(true);
        _particleSystem.Play(_includeChildren);
        if (_duration > 0)
            Tweens.Delay(_duration, StopParticleSystem, owner: this);
    }
}
