using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Holds an animator off for a while each time its object is enabled.</summary>
public sealed class DelayedAnimatorEnabled : QzvComponent
{
    [Authored]
    internal Animator? _animator;

    [Authored]
    internal float _delay;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _animator.OrNull()?.Enabled = false;
        Rx.Invoke(_delay, _ => _animator.OrNull()?.Enabled = true);
    }
}
