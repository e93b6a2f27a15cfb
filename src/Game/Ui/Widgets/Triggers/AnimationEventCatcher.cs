using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Passes on what the clip on its object calls out.</summary>
public sealed class AnimationEventCatcher : QzvComponent
{
    public event Action? AnimationEvent;

    /// <summary>Brings the text, the number and the count of the clip's mark.</summary>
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
