using Engine.Clips;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Plays one clip of an animator each time it is taken from its pool.</summary>
public class SingleAnimatorEffect : ActivePoolItem, IConfigurableFx
{
    /// <summary>Keeps the animator off until the effect is taken.</summary>
    [Authored]
    internal bool useEnableDisableVersion;

    private Animator? _animator;

    public override void OnInstantiate()
    {
        _animator = SceneObject.Get<Animator>();
        base.OnInstantiate();
        if (useEnableDisableVersion)
            UnregisterComponent(_animator);
    }

    public override void OnSpawn()
    {
        if (Destroyed)
            return;

        if (useEnableDisableVersion && _animator is not null)
            _animator.Enabled = true;

        base.OnSpawn();
    }

    public override void OnRelease()
    {
        if (Destroyed)
            return;

        base.OnRelease();
        _animator?.Rebind();
    }

    /// <summary>Stretches the clip that plays to a length in seconds.</summary>
    public void SetupAnimDuration(float animDuration)
    {
        if (_animator?.Playing is { } run)
            _animator.Speed = run.Seconds / animDuration;
    }

    /// <summary>For the end of a clip.</summary>
    public void DisableEffect()
    {
        if (_animator is not null)
            _animator.Enabled = false;
    }

    public virtual void ApplyParameters(FxOptionalParameters parameters)
    {
    }
}
