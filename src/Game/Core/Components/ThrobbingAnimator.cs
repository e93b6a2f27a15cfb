using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;

namespace Tilewind.Core.Components;

/// <summary>Lets its object throb, in groups with a rest between them, as long as it is enabled.</summary>
public sealed class ThrobbingAnimator : QzvComponent
{
    /// <summary>Seconds before the first throb.</summary>
    [Authored]
    internal float _prePause = 1.1f;

    [Authored]
    internal float _scale = 2;

    /// <summary>Seconds of one throb.</summary>
    [Authored]
    internal float _duration = 0.5f;

    /// <summary>Seconds of rest after a group.</summary>
    [Authored]
    internal float _pause;

    [Authored]
    internal int _throbsBeforePause = 1;

    private float _initialScale;
    private Tween? _tween;
    private int _counter;
    private Action<int>? _stepDoneCallback;

    /// <summary>
    /// Sets a callback that receives the index of each group when it ends. It is cleared when the component is disabled.
    /// </summary>
    public void SetStepDoneCallback(Action<int>? callback) => _stepDoneCallback = callback;

    protected override void OnCreated() => _initialScale = Transform.LocalScale.X;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _tween?.Stop();
        _tween = Rx.Invoke(_prePause, _ => StartLoop());
    }

    protected override void OnDisabled()
    {
        _tween?.Stop();
        _tween = null;
        _stepDoneCallback = null;
        Transform.LocalScale = new Vector3(_initialScale);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _stepDoneCallback = null;
    }

    private void StartLoop()
    {
        _counter = 0;
        TweenChain loop = Tweens.Chain(Transform);
        for (int i = 0; i < _throbsBeforePause; i++)
        {
            loop.Then(Transform.ScaleTo(_scale, _duration / 2).WithEase(Ease.InOutQuad));
            loop.Then(Transform.ScaleTo(_initialScale, _duration / 2).WithEase(Ease.InOutQuad));
        }

        _tween = loop.ThenWait(_pause).Repeat(-1).WhenLooped(OnStepComplete);
    }

    private void OnStepComplete()
    {
        _stepDoneCallback.SafeInvoke(_counter);
        _counter++;
    }
}
