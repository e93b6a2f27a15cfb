using Engine.Clips;

namespace Tilewind.Core.Components;

/// <summary>Makes the animator on its object start from the beginning each time the object becomes active.</summary>
public sealed class RebindAnimatorOnStart : QzvComponent
{
    private Animator? _animator;

    protected override void OnCreated() => _animator = SceneObject.Get<Animator>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _animator?.Enabled = true;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _animator.OrNull()?.Rebind();
        _animator.OrNull()?.Enabled = false;
    }
}
