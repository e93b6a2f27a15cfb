using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Lets the marks of a clip set the triggers of other animators.</summary>
public sealed class AnimationToTriggerInvoker : QzvComponent
{
    [Authored]
    internal TriggerInvoker?[] _triggerInvoker = [];

    /// <summary>An index without an invoker is ignored.</summary>
    public void Invoke(int index) => _triggerInvoker.ElementAtOrDefault(index).OrNull()?.Trigger();
}
