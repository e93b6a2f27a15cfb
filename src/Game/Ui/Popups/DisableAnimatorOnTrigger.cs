using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Popups;

/// <summary>Switches an animator off when its clip asks for it, at the latest when the clip has run through.</summary>
public sealed class DisableAnimatorOnTrigger : QzvComponent
{
    [Authored]
    internal Animator? _animator;

    [AnimationTriggered(Animator.MainState)]
    public void DisableAnimator()
    {
        if (_animator.IsAlive())
            _animator.Enabled = false;
    }
}
