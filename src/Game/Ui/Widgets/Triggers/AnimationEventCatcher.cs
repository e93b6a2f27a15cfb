using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Raises events for the marks of the clip that plays on its object.</summary>
public sealed class AnimationEventCatcher : QzvComponent
{
    public event Action? AnimationEvent;

    /// <summary>Raised with the mark's text, float and integer parameters.</summary>
    public event Action<string, float, int>? AnimationEventWithParameter;

    public void OnAnimationEvent() => AnimationEvent?.Invoke();

    public void OnAnimationEventWithParameter(ClipMark mark) =>
        AnimationEventWithParameter?.Invoke(mark.Text, mark.Number, mark.Count);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        AnimationEvent = null;
        AnimationEventWithParameter = null;
    }
}
