using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>Passes on what the clip on its object calls out.</summary>
public sealed class AnimationEventCatcher : QzvComponent
{
    public event Action? AnimationEvent;

    public void OnAnimationEvent() => AnimationEvent?.Invoke();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AnimationEvent = null;
    }
}
