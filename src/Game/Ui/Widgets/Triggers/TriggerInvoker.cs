using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Sets one trigger of an animator on demand.</summary>
public sealed class TriggerInvoker : QzvComponent
{
    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal string _triggerName = "";

    public void Trigger() => _animator.SetTrigger(_triggerName);
}
