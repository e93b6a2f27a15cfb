using Engine.Clips;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;

namespace Tilewind.Ui.Widgets.Triggers;

/// <summary>Sets a trigger again and again while it is enabled. The first time is random, so that neighbours differ.</summary>
public sealed class AnimatorTriggerInvoker : QzvComponent
{
    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal string _triggerName = "";

    /// <summary>In seconds, as are the bounds.</summary>
    [Authored]
    internal float _period = 3;

    [Authored]
    internal bool _definePeriodRandomly = true;

    [Authored]
    internal float _minPeriod = 2;

    [Authored]
    internal float _maxPeriod = 4;

    private IDisposable? _triggerInvoker;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_definePeriodRandomly)
            _period = ShowRandom.Between(_minPeriod, _maxPeriod);

        float firstDelay = ShowRandom.Between(0, (_minPeriod + _maxPeriod) / 2);
        _triggerInvoker = Rx.InvokeRepeating(firstDelay, _period, _ => _animator.SetTrigger(_triggerName));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _triggerInvoker?.Dispose();
        _triggerInvoker = null;
    }
}
