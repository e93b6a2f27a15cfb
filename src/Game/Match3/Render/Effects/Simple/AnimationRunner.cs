/*
 * Ties the animator's running to this component: it is found and switched off on creation, then
 * switched on and sent to its main clip at each enabling.
 */
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>Plays the object's clip while it is enabled.</summary>
public sealed class AnimationRunner : QzvComponent
{
    private Animator? _animation;

    protected override void OnCreated()
    {
        _animation = SceneObject.Get<Animator>();
        Switch(isOn: false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Switch(isOn: true);
        _animation?.Play(Animator.MainState);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Switch(isOn: false);
    }

    private void Switch(bool isOn)
    {
        // The object may have no animator, in which case the component does nothing.
        if (_animation.IsAlive())
            _animation.Enabled = isOn;
    }
}
