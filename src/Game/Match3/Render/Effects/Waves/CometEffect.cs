using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>A comet from the counter of moves to a cell.</summary>
public sealed class CometEffect : ActivePoolItem
{
    // Far off the screen, so that the trail does not visibly jump when the comet is reused.
    private static readonly Vector3 s_parkingPlace = new(-10000, -10000, 0);

    [Authored]
    internal ParticleEffect[] _particleSystems = [];

    public override void OnInstantiate()
    {
        base.OnInstantiate();
        Transform.Position = s_parkingPlace;
    }

    public override void OnRelease()
    {
        this.StopTweens();
        if (!_initialized)
            Array.ForEach(_particleSystems, static particles => particles.Stop(withChildren: false));

        Transform.Position = s_parkingPlace;
        base.OnRelease();
    }

    /// <summary>Flies between two points of the world.</summary>
    public void Play(Vector2 from, Vector2 to, float time)
    {
        Transform.Position = new Vector3(from, 0);
        Vector3 start = Transform.LocalPosition;
        Transform.LocalPosition = start with { Z = 0 };
        Transform.MoveTo(new Vector3(to, 0), time).WithEase(Ease.InCubic).OwnedBy(this);
        Array.ForEach(_particleSystems, static particles => particles.Play(withChildren: false));
    }
}
