/*
 * Listens to the animator on the same object while enabled and calls the subclass's OnStateEnter
 * when the entered state has the authored name.
 */
using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Components;

/// <summary>Acts when the animator on its object enters one state.</summary>
public abstract class AnimatorStateBehaviour : QzvComponent
{
    [Authored]
    internal string _state = "";

    private Animator? _animator;

    protected abstract void OnStateEnter(Animator animator);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Looked up at each enabling; without an animator the component does nothing.
        _animator = SceneObject.Get<Animator>();
        if (_animator is not null)
            _animator.StateEntered += OnStateEntered;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_animator is not null)
            _animator.StateEntered -= OnStateEntered;
    }

    private void OnStateEntered(string state)
    {
        // The names must match exactly, including case.
        if (state == _state)
            OnStateEnter(_animator!);
    }
}
