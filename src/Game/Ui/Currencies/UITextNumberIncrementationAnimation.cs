using System.Globalization;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Currencies;

/// <summary>Counts the amount that a player holds towards a goal, at most once for each <see cref="Setup"/>.</summary>
public sealed class UITextNumberIncrementationAnimation : QzvComponent
{
    /// <summary>All of these labels show the same number.</summary>
    [Authored]
    internal UiText[] _textsToAnimate = [];

    /// <summary>The length of a count in seconds; with 0 the result shows at once.</summary>
    [Authored]
    internal float _timeOfAnimation;

    /// <summary>Differences up to this size take a proportional share of the time, so that they tick one by one.</summary>
    [Authored]
    internal int _oneByOneAnimationMaxNumber = 8;

    [Authored]
    internal Animator? _animator;

    private int _startNumber;
    private int _goalNumber;
    private bool _isInsufficient;
    private bool _wasInsufficient;
    private float _delay;
    private bool _animated;
    private bool _isWaitingForEnable;

    public void Setup(float delay, int startNumber, int goalNumber, bool isInsufficient, bool wasInsufficient)
    {
        _delay = delay;
        _startNumber = startNumber;
        _goalNumber = goalNumber;
        _isInsufficient = isInsufficient;
        _wasInsufficient = wasInsufficient;
        _animated = false;
        Write(startNumber);
    }

    /// <summary>On an inactive object the count starts when the component is next enabled.</summary>
    public void Animate()
    {
        if (Destroyed)
            return;

        _isWaitingForEnable = !SceneObject.ActiveInHierarchy;
        if (_isWaitingForEnable || (_isInsufficient && _startNumber == _goalNumber))
            return;

        if (!_isInsufficient && !_wasInsufficient)
        {
            _animator.OrNull()?.SetTrigger("CompletedIdle");
            return;
        }

        if (_animated)
            return;

        this.StopTweens();
        if (_delay > 0)
            Tweens.Delay(_delay, StartCount, this);
        else
            StartCount();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_isWaitingForEnable)
            Animate();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        this.StopTweens();
    }

    private void StartCount()
    {
        _animated = true;
        Write(_startNumber);
        _animator.OrNull()?.SetTrigger("Hit");
        if (_timeOfAnimation <= 0)
        {
            EndCount();
            return;
        }

        AudioProxy.PlaySound("CurrencyIncrementationTick");
        int difference = _goalNumber - _startNumber;
        float share = difference < _oneByOneAnimationMaxNumber ? (float)difference / _oneByOneAnimationMaxNumber : 1;
        if (share <= 0)
        {
            EndCount();
            return;
        }

        Tweens.Value(_startNumber, _goalNumber, _timeOfAnimation * share, number => Write((int)number), this)
            .WithEase(Ease.Linear)
            .WhenDone(EndCount);
    }

    private void EndCount()
    {
        Write(_goalNumber);
        _animator.OrNull()?.SetTrigger(_isInsufficient ? "Stop" : "Completed");
    }

    private void Write(int number)
    {
        string text = number.ToString(CultureInfo.InvariantCulture);
        foreach (UiText label in _textsToAnimate)
            label.Text = text;
    }
}
