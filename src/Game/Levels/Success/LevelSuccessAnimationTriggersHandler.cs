/*
 * Passes the end of the Hide animation on to the modal's slide-down animation, and does nothing
 * when none is assigned.
 */
using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Success;

/// <summary>Reports the end of the modal's hide animation.</summary>
public sealed class LevelSuccessAnimationTriggersHandler : QzvComponent
{
    [Authored]
    internal ModalsSlideDownAnimation? _modalsAnimation;

    [AnimationTriggered("Hide")]
    public void OnHideAnimationCompleted() => _modalsAnimation.OrNull()?.OnHideAnimationCompleted();
}
