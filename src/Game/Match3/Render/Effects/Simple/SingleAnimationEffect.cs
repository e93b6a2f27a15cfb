using Engine.Clips;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Plays its one clip each time it is taken from its pool.</summary>
public class SingleAnimationEffect : ActivePoolItem, IConfigurableFx
{
    /// <summary>Keeps the clip off until the effect is taken.</summary>
    [Authored]
    internal bool useEnableDisableVersion;

    private Animator? _animation;

    public override void OnInstantiate()
    {
        base.OnInstantiate();
        if (useEnableDisableVersion)
            UnregisterComponent(_animation);
    }

    public override void OnSpawn()
    {
        if (Destroyed)
            return;

        if (useEnableDisableVersion && _animation is not null)
            _animation.Enabled = true;

        base.OnSpawn();
    }

    public override void OnRelease()
    {
        if (Destroyed)
            return;

        base.OnRelease();
        _animation?.Rebind();
    }

    /// <summary>For the end of the clip.</summary>
    public void DisableEffect()
    {
        if (_animation is not null)
            _animation.Enabled = false;
    }

    public virtual void ApplyParameters(FxOptionalParameters parameters)
    {
    }

    protected override void OnCreated() => _animation = SceneObject.Get<Animator>();
}
