using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Success;

/// <summary>Tells the modal's motion that the clip with which it hides is over.</summary>
public sealed class LevelSuccessAnimationTriggersHandler : QzvComponent
{
    [Authored]
    internal ModalsSlideDownAnimation? _modalsAnimation;

    [AnimationTriggered("Hide")]
    public void OnHideAnimationCompleted() => _modalsAnimation.OrNull()?.OnHideAnimationCompleted();
}
