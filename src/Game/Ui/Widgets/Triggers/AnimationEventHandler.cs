using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Raises an event when a clip on its object calls <see cref="OnAnimationEvent"/>.</summary>
public sealed class AnimationEventHandler : QzvComponent
{
    public event Action? AnimationEvent;

    public void OnAnimationEvent() => AnimationEvent?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AnimationEvent = null;
    }
}
