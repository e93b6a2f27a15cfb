using Engine.Clips;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Plays the first clip of its animator each time it is taken from its pool.</summary>
public abstract class SingleClipEffect : ActivePoolItem, IConfigurableFx
{
    /// <summary>Keeps the animator off until the effect is taken.</summary>
    [Authored]
    internal bool useEnableDisableVersion;

    protected Animator? Animator { get; private set; }

    public override void OnInstantiate()
    {
        Animator = SceneObject.Get<Animator>();
        base.OnInstantiate();
        if (useEnableDisableVersion)
            UnregisterComponent(Animator);
    }

    public override void OnSpawn()
    {
        if (Destroyed)
            return;

        if (useEnableDisableVersion && Animator is not null)
            Animator.Enabled = true;

        base.OnSpawn();
    }

    public override void OnRelease()
    {
        if (Destroyed)
            return;

        base.OnRelease();
        Animator?.Rebind();
    }

    /// <summary>Called by the clip when it ends.</summary>
    public void DisableEffect()
    {
        if (Animator is not null)
            Animator.Enabled = false;
    }

    public virtual void ApplyParameters(FxOptionalParameters parameters)
    {
    }
}
